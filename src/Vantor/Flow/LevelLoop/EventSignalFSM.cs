namespace Vantor;

/// <summary>Enters the state paired with a channel after that channel is raised.</summary>
public sealed class EventSignalFSM : StateMachineComponent
{
    /// <summary>The initial state.</summary>
    [Serialized]
    private StateField emptyState = new();

    [Serialized]
    private SignalStateField[] signalStateFields = [];

    /// <summary>Target states with a pending raise.</summary>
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

    /// <summary>Consumes the pending raise. Several raises between two evaluations count as one.</summary>
    public bool ShouldBeInState(IActorState state) => _raised.Remove(state);

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        data.Bindings = [];
        data.InitialState = emptyState.State;
        foreach (var pair in signalStateFields)
        {
            if (!_targets.TryAdd(pair.EventSignal, pair.StateField.State))
                Log.Error($"{Name} lists the channel {pair.EventSignal.Name} twice; the first state is used", this);
            else
                _signals.Subscribe(pair.EventSignal, () => SetStateCalculationTrue(pair.EventSignal));
        }
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _signals.UnsubscribeAll();
    }

    /// <summary>A state machine can be initialized while its object is inactive.</summary>
    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        _signals.UnsubscribeAll();
    }
}

/// <summary>A channel and its target state.</summary>
public sealed class SignalStateField
{
    [Serialized]
    public EventSignalContainer EventSignal;

    [Serialized]
    public StateField StateField = new();
}
