/*
 * Subscribes to a variable's change event on request and calls "Out Changed" each time it is
 * raised. StartListen and StopListen return whether the state really switched, and CallIf calls
 * the matching output only then. A graph stop that ends a subscription is noted in _wasRegistered,
 * from which the next graph start subscribes again without calling "Out Start Listen".
 */
namespace Vantor.Flowix;

/// <summary>Starts a flow on each change of a variable. Stopping the graph suspends the subscription until the next start.</summary>
[GraphInfo("On IVariable Changed", "Vantor/Variables", Description = "Tracks variable change")]
public sealed class OnIVariableChanged<T> : FlowNode
{
    private ValueInput<IVariable<T>> _variable;
    private FlowOutput _outStart;
    private FlowOutput _outStop;
    private FlowOutput _outChanged;

    // Cached, because the input may return another variable by the time the node unsubscribes.
    private IVariable<T>? _subscribed;
    /// <summary>
    /// Also true when the input gave no variable, so a second start does not try again until a stop
    /// has come between.
    /// </summary>
    private bool _isRegistered;
    private bool _wasRegistered;

    protected override void RegisterPorts()
    {
        _variable = AddValueInput<IVariable<T>>("IVariable");
        AddValueOutput("IVariable Value", () => _variable.Value.ValueOrDefault());
        // The outputs are assigned further down; the lambdas read the fields only when a flow
        // arrives.
        AddFlowInput("Start Listen", flow => CallIf(StartListen(), _outStart, flow));
        AddFlowInput("Stop Listen", flow => CallIf(StopListen(), _outStop, flow));
        _outStart = AddFlowOutput("Out Start Listen");
        _outStop = AddFlowOutput("Out Stop Listen");
        _outChanged = AddFlowOutput("Out Changed");
    }

    protected override void OnGraphStarted()
    {
        if (_wasRegistered)
            StartListen();
        _wasRegistered = false;
    }

    /// <summary>
    /// The |= keeps an earlier true: a second stop in a row gets false from StopListen, and a plain
    /// assignment would then lose the pending restart.
    /// </summary>
    protected override void OnGraphStopped() => _wasRegistered |= StopListen();

    private static void CallIf(bool hasChanged, FlowOutput output, FlowContext flow)
    {
        if (hasChanged)
            output.Call(flow);
    }

    private bool StartListen()
    {
        if (_isRegistered)
            return false;
        _isRegistered = true;
        if ((_subscribed = _variable.Value) is not null)
            _subscribed.onVariableValueChanged += OnVariableChanged;
        return true;
    }

    private bool StopListen()
    {
        if (!_isRegistered)
            return false;
        _isRegistered = false;
        if (_subscribed is not null)
            _subscribed.onVariableValueChanged -= OnVariableChanged;
        _subscribed = null;
        return true;
    }

    private void OnVariableChanged(T value) => _outChanged.Call();
}
