namespace Vantor;

/// <summary>
/// The source or target of an effect. Assigning an actor also sets its blackboard; any other main leaves the previous
/// actor and blackboard unchanged.
/// </summary>
internal struct EffectParty
{
    private IMainBehaviour? _main;

    public IActor? Actor;
    public IVariableBlackboard? Blackboard;

    public IMainBehaviour? Main
    {
        readonly get => _main;
        set
        {
            _main = value;
            if (value is IActor actor)
                (Actor, Blackboard) = (actor, actor.VariableBlackboard);
        }
    }
}
