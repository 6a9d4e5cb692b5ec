namespace Vantor.Flowix;

/// <summary>Lets a graph take part in a delegation: it works on "Out Begin" and reports through "Update Delegation".</summary>
[GraphInfo("Event Delegator", Color = "ff22dd")]
public sealed class EventDelegatorNode : FlowNode, IEventDelegator
{
    [Serialized]
    private BoundParameter<EventDelegationContainer> _eventDelegation = new();

    private ValueInput<bool> _isDone;
    private FlowOutput _outUpdated;
    private FlowOutput _outBegin;
    private FlowOutput _outComplete;
    private FlowOutput _outCancelled;

    // What the graph requested, which persists across a stop; the actual registration does not.
    private bool _isRegistered;
    private EventDelegation? _registeredWith;

    public override string Title => $"{_eventDelegation.TitleText()} Delegator";

    public void OnDelegationBegin() => _outBegin.Call();

    public void OnDelegationCompleted() => _outComplete.Call();

    public void OnDelegationCancelled() => _outCancelled.Call();

    protected override void RegisterPorts()
    {
        _isDone = AddValueInput<bool>("Delegation Input");
        AddFlowInput("Register", _ => Register());
        AddFlowInput("Unregister", _ => Unregister());
        AddFlowInput("Update Delegation", UpdateDelegation);
        _outUpdated = AddFlowOutput("Out Updated");
        _outBegin = AddFlowOutput("Out Begin");
        _outComplete = AddFlowOutput("Out Complete");
        _outCancelled = AddFlowOutput("Out Cancelled");
    }

    protected override void OnGraphStarted()
    {
        if (_isRegistered)
            Register();
    }

    protected override void OnGraphStopped() => Leave();

    private void Register()
    {
        _isRegistered = true;
        _registeredWith ??= _eventDelegation.Value?.EventDelegation;
        _registeredWith?.Register(this);
    }

    private void Unregister()
    {
        _isRegistered = false;
        Leave();
    }

    private void Leave()
    {
        _registeredWith?.Unregister(this);
        _registeredWith = null;
    }

    private void UpdateDelegation(FlowContext flow)
    {
        if ((_registeredWith ?? _eventDelegation.Value?.EventDelegation) is { IsDelegating: true } delegation)
        {
            // Reporting registers a delegator implicitly, so mark the node as registered, or it could never unregister.
            Register();
            delegation.UpdateDelegation(this, _isDone.Value);
        }
        _outUpdated.Call(flow);
    }
}
