/*
 * A generic node that raises a channel with one argument, and subclasses that only fix its types
 * and menu entry. When a flow enters, In reads "Arg1", raises the channel with it and continues on
 * "Out".
 */
namespace Vantor.Flowix;

/// <summary>Raises a typed channel with the value of "Arg1".</summary>
[GraphInfo(Color = "ffff00")]
public abstract class RaiseEventSignalNode<T1, TEventSignal, TContainer> : InOutFlowNode
    where TEventSignal : EventSignal<T1>, new()
    where TContainer : EventSignalContainer<T1, TEventSignal>
{
    [Serialized]
    private BoundParameter<TContainer> _eventSignal = new();

    private ValueInput<T1> _arg1;

    /// <summary>
    /// The second line shows the argument as it is when the title is read; with an unset parameter
    /// it isn't read at all.
    /// </summary>
    public override string Title => _eventSignal.IsUnset ? "Raise [NULL]" : $"Raise {_eventSignal}\n{_arg1.Value}";

    protected override void RegisterPorts()
    {
        // Registered before the base adds "Out" and "In", so swapping these two lines changes the
        // port order.
        _arg1 = AddValueInput<T1>("Arg1");
        base.RegisterPorts();
    }

    protected override void In(FlowContext flow)
    {
        // Without a channel, ?. skips the argument too, so "Arg1" isn't evaluated. The ! has no
        // effect at run time: a null argument is passed on.
        _eventSignal.Value?.Raise(_arg1.Value!);
        _out.Call(flow);
    }
}

[GraphInfo("Raise Panel Command Signal", "Vantor/Events/Raise", Color = "ffff00")]
public sealed class RaisePanelCommandSignalNode
    : RaiseEventSignalNode<PanelCommandArg, PanelCommandSignal, PanelCommandSignalContainer>;

[GraphInfo("Raise Panel Request Signal", "Vantor/Events/Raise", Color = "ffff00")]
public sealed class RaisePanelRequestSignalNode
    : RaiseEventSignalNode<PanelRequestArg, PanelRequestSignal, PanelRequestSignalContainer>;

[GraphInfo("Raise UI Panel Event Signal", "Vantor/Events/Raise", Color = "ffff00")]
public sealed class RaiseUIPanelEventSignalNode
    : RaiseEventSignalNode<UIPanelKey, UIPanelEventSignal, UIPanelEventSignalContainer>;
