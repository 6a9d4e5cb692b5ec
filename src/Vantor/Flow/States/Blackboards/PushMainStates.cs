namespace Vantor;

/// <summary>
/// Stores a main in a global blackboard on enter, without raising the variable's events. Never finishes.
/// </summary>
public abstract class BasePushToGlobalBlackboardState : MonoStateComponent
{
    [Serialized]
    private IMainBehaviourCVK? _mainBehaviourCVK;

    [Serialized]
    private BlackboardKey? _bbKey;

    protected abstract IMainBehaviour? PushedMain { get; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = GlobalBlackboardKeeper.Get(_bbKey);
        var main = PushedMain;
        if (Alive(blackboard) && Alive(main) && Alive(_mainBehaviourCVK))
            blackboard.SetValueOrCreateNewAndSet(_mainBehaviourCVK, main);
        else
            Log.Error($"{this} has no main, key or blackboard to push to", this);
    }
}

/// <summary>Stores the state's own main.</summary>
public sealed class PushMainToGlobalBlackboardState : BasePushToGlobalBlackboardState
{
    protected override IMainBehaviour? PushedMain => Main;
}

/// <summary>Stores the main of one of the actor's relatives.</summary>
public sealed class PushRelativeToGlobalBlackboardState : BasePushToGlobalBlackboardState
{
    [Serialized]
    private RelationKey? _relationKey;

    protected override IMainBehaviour? PushedMain =>
        Alive(_relationKey) ? Actor.GetRelation(_relationKey)?.OwnerMain : null;
}
