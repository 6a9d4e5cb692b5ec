/*
 * Checks signal channels and the helpers built on them: triggers, listeners, handlers, a state and
 * a particle listener. A channel passes Register and Raise on to the signal it holds, and that
 * signal can be swapped or missing. Most tests raise a channel and compare the shared call list,
 * which shows both who was called and in what order. Misuse is expected to log an error rather
 * than throw.
 */
namespace Tests;

public sealed class EventSignalTests : EngineTest
{
    private readonly List<string> _calls = [];

    /// <summary>
    /// Second is registered twice and removed once, so one registration is left. ChangeList removes
    /// it and adds Added during the raise, but that raise still calls Second and not Added; the
    /// changes show in the next raise.
    /// </summary>
    [Fact]
    public void Raise_invokes_a_snapshot_of_the_callbacks_in_order()
    {
        var channel = new EventSignalContainer();
        channel.Register(ChangeList);
        channel.Register(Second);
        channel.Register(Second);
        channel.Unregister(Second);

        channel.Raise();
        Assert.Equal(["change", "second"], _calls);

        _calls.Clear();
        channel.Unregister(ChangeList);
        channel.Raise();
        Assert.Equal(["added"], _calls);

        void ChangeList()
        {
            _calls.Add("change");
            channel.Unregister(Second);
            channel.Register(Added);
        }
    }

    /// <summary>
    /// Callbacks survive clearing on the untyped channel but not on the typed one, so raising 3
    /// adds nothing. A listener object survives if it was registered with DoNotClear, and it is
    /// called after the callbacks.
    /// </summary>
    [Fact]
    public void Clearing_listeners_keeps_callbacks_only_on_a_channel_without_arguments()
    {
        var signal = new EventSignal();
        var untyped = new EventSignalContainer();
        untyped.SetEventSignal(signal);
        signal.Register(new Listener(() => _calls.Add("kept")), new(DoNotClear: true));
        signal.Register(new Listener(() => _calls.Add("cleared")), new(DoNotClear: false));
        untyped.Register(Second);
        var typed = new NumberChannel();
        typed.Register(number => _calls.Add(number.ToString()));

        BaseEventSignalContainer[] channels = [untyped, typed];
        foreach (var channel in channels)
            channel.ClearAllListeners();
        untyped.Raise();
        typed.Raise(3);
        Assert.Equal(["second", "kept"], _calls);

        // After the swap, neither the old signal nor the channel calls what was registered before,
        // so the count stays at 2.
        untyped.SetEventSignal(new());
        signal.Raise();
        untyped.Raise();
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void Channel_without_a_signal_ignores_all_calls()
    {
        var channel = new NumberChannel();
        channel.SetEventSignal(null);
        channel.Register(_ => _calls.Add("called"));
        channel.Raise(1);
        channel.ClearAllListeners();
        Assert.Empty(_calls);
    }

    /// <summary>
    /// Unregistering first does no harm, and registering twice counts as one subscription.
    /// Triggered is already true when onInvoked runs, and GetAndUseTrigger resets it, so the second
    /// call returns false.
    /// </summary>
    [Fact]
    public void Trigger_subscribes_once_and_latches_before_calling_its_owner()
    {
        var channel = new EventSignalContainer();
        var trigger = Authored.With(new EventSignalTrigger(), "_event", channel);
        trigger.onInvoked = () => _calls.Add($"latched {trigger.Triggered}");

        trigger.Unregister();
        trigger.Register();
        trigger.Register();
        channel.Raise();
        trigger.Unregister();
        channel.Raise();

        Assert.Equal(["latched True"], _calls);
        Assert.True(trigger.Triggered);
        Assert.True(trigger.GetAndUseTrigger());
        Assert.False(trigger.GetAndUseTrigger());
    }

    /// <summary>
    /// Both calls together may log one error, so undoing a registration that failed stays silent.
    /// </summary>
    [Fact]
    public void Listener_without_a_channel_logs_an_error_and_stays_unregistered()
    {
        var listener = new EventSignalListener<int, EventSignal<int>, NumberChannel>();
        listener.RegisterTry();
        listener.UnregisterTry();
        Assert.Single(ExpectedErrors());
    }

    /// <summary>
    /// The local handlers leave the channel alone, which leaves one global listener and one global
    /// raise, hence a single "added". The last handler is global but has no channel, and that gives
    /// the error.
    /// </summary>
    [Fact]
    public void Handlers_use_their_channel_only_when_global()
    {
        var channel = new EventSignalContainer();
        new EventListenHandler(isLocal: true, isGlobal: false) { Event = channel }.Register(Second);
        channel.Raise();
        new EventListenHandler(isLocal: false, isGlobal: true) { Event = channel }.Register(Added);
        new EventRaiseHandler(isLocal: true, isGlobal: false) { Event = channel }.Raise();
        new EventRaiseHandler(isLocal: false, isGlobal: true) { Event = channel }.Raise();
        new EventRaiseHandler(isLocal: false, isGlobal: true).Raise();
        Assert.Equal(["added"], _calls);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Panel_channels_log_only_while_panel_debugging_is_enabled()
    {
        var channel = new PanelRequestSignalContainer { Name = "Open" };
        channel.Register(request => _calls.Add(request.ToString()));
        channel.Raise(new(new UIPanelKey { Name = "Shop" }, false, true));
        Assert.Empty(Log.Lines);

        DebugOptions.CanPanelSignalsDebug = true;
        // A default request has no panel key: its text is "Arg", and the log line shows an empty
        // key name.
        channel.Raise(default);
        Assert.Equal(["Shop", "Arg"], _calls);
        Assert.Equal(
            "PANEL REQUEST : Open - Panel Key =  - WaitForOtherPanelDisappear = False - OtherClosesImmediately = False",
            Assert.Single(Log.Lines).Text
        );
    }

    /// <summary>
    /// Entering twice shows that exit leaves the state ready to raise again. It needs no owner, so
    /// null is passed.
    /// </summary>
    [Fact]
    public void Raise_signal_state_finishes_during_its_enter()
    {
        var channel = new EventSignalContainer();
        channel.Register(Second);
        var state = new SceneObject("State").AddComponent<OnEnterRaiseEventSignalState>();
        Authored.With(state, "_event", channel);
        for (var i = 0; i < 2; i++)
        {
            state.CheckoutEnter(null);
            Assert.True(state.IsFinished);
            state.CheckoutExit();
        }
        Assert.Equal(["second", "second"], _calls);
    }

    [Fact]
    public void Particle_listener_raises_its_event_when_the_particles_stop()
    {
        var particles = new SceneObject("Sparks").AddComponent<ParticleSystem>();
        var listener = particles.SceneObject.AddComponent<ParticleListener>();
        listener.onParticleStopped += stopped => _calls.Add(stopped.Name);
        particles.Play();
        Runtime.Frame(0.1f);
        Assert.Empty(_calls);
        // Clearing removes the live particles as well, so the stop can be noticed in the next
        // frame.
        particles.Stop(clear: true);
        Runtime.Frame(0.1f);
        Assert.Equal(["Sparks"], _calls);
    }

    private void Second() => _calls.Add("second");

    private void Added() => _calls.Add("added");

    /// <summary>
    /// Fixes the argument type to int, for tests that need a channel with an argument.
    /// </summary>
    private sealed class NumberChannel : EventSignalContainer<int, EventSignal<int>>;

    private sealed class Listener(Action onInvoked) : IEventSignalListener
    {
        public void OnInvoked() => onInvoked();
    }
}
