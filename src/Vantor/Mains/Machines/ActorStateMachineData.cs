namespace Vantor;

public class ActorStateMachineData
{
    [Serialized]
    public List<ActorStateBinding> Bindings = [];

    [Serialized]
    public IActorState? InitialState;
}
