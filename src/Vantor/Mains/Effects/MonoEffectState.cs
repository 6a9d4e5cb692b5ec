/*
 * Stores an effect's tags, source and target on a component, with the main, actor and blackboard
 * of each party held in one EffectParty.
 */
namespace Vantor;

/// <summary>An effect component.</summary>
public class MonoEffectState : MonoStateComponent, IEffectState
{
    /// <summary>
    /// Read when Tags is first used; later edits to this list do not reach the set.
    /// </summary>
    [Serialized]
    private List<GenericKey> _tags = [];

    private HashSet<GenericKey>? _tagSet;
    private EffectParty _source;
    private EffectParty _target;

    /// <summary>Cached, so tags added at run time persist.</summary>
    public HashSet<GenericKey> Tags => _tagSet ??= [.. _tags];

    public IMainBehaviour? Source
    {
        get => _source.Main;
        // Assigning an actor here also overwrites SourceActor and SourceBlackboard, so a different
        // blackboard must be set afterwards.
        set => _source.Main = value;
    }

    public IActor? SourceActor
    {
        get => _source.Actor;
        set => _source.Actor = value;
    }

    public IVariableBlackboard? SourceBlackboard
    {
        get => _source.Blackboard;
        set => _source.Blackboard = value;
    }

    public IMainBehaviour? Target
    {
        get => _target.Main;
        set => _target.Main = value;
    }

    public IActor? TargetActor
    {
        get => _target.Actor;
        set => _target.Actor = value;
    }

    public IVariableBlackboard? TargetBlackboard
    {
        get => _target.Blackboard;
        set => _target.Blackboard = value;
    }
}
