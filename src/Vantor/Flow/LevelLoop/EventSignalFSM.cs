namespace Vantor;

/// <summary>Enters the state that is paired with a channel once the channel has been raised.</summary>
public sealed class EventSignalFSM : StateMachineComponent
{
    [Serialized]
    private StateField emptyState = new();

    [Serialized]
    private SignalStateField[] signalStateFields = [];

    /// <summary>Target states whose channel was raised since they were entered last.</summary>
    private readonly HashSet<IActorState> _raised = [];

    private readonly Dictionary<EventSignalContainer, IActorState> _targets = [];
    private readonly ChannelSubscriptions _signals = new();

    public override void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        var isFirst = !IsInitialized;
        base.Initialize(scriptableObjectPool);
        if (!isFirst)
            return;
        emptyState.InitializeIfNeedsInitialize(scriptableObjectPool);
        foreach (var pair in signalStateFields)
        {
            pair.StateField.InitializeIfNeedsInitialize(scriptableObjectPool);
            var target = pair.StateField.State;
            AddCallbackTransition(null, target, () => ShouldBeInState(target));
        }
    }

    public void SetStateCalculationTrue(EventSignalContainer signal) => _raised.Add(_targets[signal]);

    /// <summary>Uses the raise up: several raises between two evaluations count once.</summary>
    public bool ShouldBeInState(IActorState state) => _raised.Remove(state);

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        data.Bindings = [];
        data.InitialState = emptyState.State;
        foreach (var pair in signalStateFields)
        {
            if (!_targets.TryAdd(pair.EventSignal, pair.StateField.State))
                Log.Error($"{Name} names the channel {pair.EventSignal.Name} twice; the first state holds", this);
            else
                _signals.Subscribe(pair.EventSignal, () => SetStateCalculationTrue(pair.EventSignal));
        }
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _signals.UnsubscribeAll();
    }
}

/// <summary>A channel and the state that it leads to.</summary>
public sealed class SignalStateField
{
    [Serialized]
    public EventSignalContainer EventSignal;

    [Serialized]
    public StateField StateField = new();
}
