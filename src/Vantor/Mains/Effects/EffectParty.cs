namespace Vantor;

/// <summary>One side of an effect. An actor brings its blackboard along; any other main leaves the actor before it.</summary>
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
