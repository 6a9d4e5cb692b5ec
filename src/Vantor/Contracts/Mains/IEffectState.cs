namespace Vantor;

/// <summary>A state that one main applies to another. The caller sets source and target before entering it.</summary>
public interface IEffectState : IActorState
{
    HashSet<GenericKey> Tags { get; }

    IMainBehaviour? Source { get; set; }

    IMainBehaviour? Target { get; set; }

    IVariableBlackboard? SourceBlackboard { get; set; }

    IActor? SourceActor { get; set; }

    IVariableBlackboard? TargetBlackboard { get; set; }

    IActor? TargetActor { get; set; }
}
