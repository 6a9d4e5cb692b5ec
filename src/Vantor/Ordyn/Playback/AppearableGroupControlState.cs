namespace Vantor;

/// <summary>Resolves an actor group when it is entered.</summary>
public sealed class AppearableGroupControlState : MonoStateComponent
{
    [Serialized]
    private ActorGroupCVK _groupCVK;

    public IVariable<ActorGroup>? Group { get; private set; }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        Group = _groupCVK.Get(VariableBlackboard!);
    }
}
