/*
 * A generic listener for channels with one argument, and subclasses that only fix its types. A
 * raise reaches OnRaised, which stores the argument and then fires "Invoked"; the flow started
 * there reads the argument through "Arg1".
 */
namespace Vantor.Flowix;

/// <summary>Starts a flow on each raise of a typed channel, and outputs the latest argument as "Arg1".</summary>
public abstract class EventSignalListenerNode<T1, TEventSignal, TContainer> : EventNode<TContainer>
    where TEventSignal : EventSignal<T1>, new()
    where TContainer : EventSignalContainer<T1, TEventSignal>
{
    [Serialized]
    private GraphParameter<TContainer> _eventSignal = new();

    private FlowOutput _invoked;
    /// <summary>
    /// Keeps the last argument between raises; before the first one it is the default of T1.
    /// </summary>
    private T1? _arg1;

    public override string Title => $"On {_eventSignal.TitleText()} Raised";

    protected override TContainer? Source => _eventSignal.Value;

    protected override void RegisterPorts()
    {
        _invoked = AddFlowOutput("Invoked");
        // A lambda, so each read gets the field's current value and not the one at registration.
        AddValueOutput("Arg1", () => _arg1);
    }

    protected override void Subscribe(TContainer source) => source.Register(OnRaised);

    protected override void Unsubscribe(TContainer source) => source.Unregister(OnRaised);

    private void OnRaised(T1 arg)
    {
        // Stored before the call, or the flow it starts would read the argument of the previous
        // raise.
        _arg1 = arg;
        _invoked.Call();
    }
}

[GraphInfo("On SceneObject Event Signal Raised", "Vantor/Events/Listener")]
public sealed class SceneObjectEventSignalListenerNode
    : EventSignalListenerNode<SceneObject, SceneObjectEventSignal, SceneObjectEventSignalContainer>;

[GraphInfo("On UI Panel Event Signal Raised", "Vantor/Events/Listener")]
public sealed class UIPanelEventSignalListenerNode
    : EventSignalListenerNode<UIPanelKey, UIPanelEventSignal, UIPanelEventSignalContainer>;
