/*
 * Checks how components follow the level phases, which reach them in two forms: flags on a shared
 * blackboard for phases already past, and signal channels for phases as they happen. The
 * constructor registers the blackboard under a global key, creates the flags on it and initializes
 * a controller wired to both. Pass sets flags to stage a late start, while raising a channel plays
 * a phase live. Connect wires the same keys and channels into a component by field name;
 * components made without it are given none of them and rely on the controller.
 */
namespace Tests;

/// <summary>Tests the components that react to level phases, driven through the real channels and flags.</summary>
public sealed class PhaseComponentTests : EngineTest
{
    /// <summary>
    /// The spelling matters, since Connect builds field names from these: Injected becomes
    /// _isGameModeInjectedCVK, and the channel injected becomes _injectedGameModeEvent.
    /// </summary>
    private static readonly string[] Flags = ["Injected", "Initialized", "Greet", "Running", "Ended"];
    private static readonly string[] Channels = ["injected", "initialize", "greet", "start", "end", "finalize"];

    private readonly Dictionary<string, boolCVK> _flags = Flags.ToDictionary(name => name, _ => Keys.Make<boolCVK>());
    private readonly Dictionary<string, EventSignalContainer> _channels = Channels.ToDictionary(
        name => name,
        _ => new EventSignalContainer()
    );
    private readonly BlackboardKey _blackboardKey = new();
    private readonly ConfigurableBlackboard _blackboard;

    public PhaseComponentTests()
    {
        _blackboard = Authored.Make<ConfigurableBlackboard>();
        GlobalBlackboardKeeper.Add(_blackboardKey, _blackboard);
        var (neverSet, outcome) = (Keys.Make<boolCVK>(), Keys.Make<GenericKeyCVK>());
        // Pass and the components look the flags up on this blackboard, so each key needs its
        // variable there before the controller is initialized.
        foreach (var key in (CustomVariableKey[])[.. _flags.Values, neverSet, outcome])
            _blackboard.CreateAdd(key);
        var controller = Authored.Make<DirezizGameModeBehaviourController>(
            ("_isGameModeStoppedCVK", neverSet),
            ("_isGameModeEndingCVK", neverSet),
            ("_outcomeCVK", outcome)
        );
        Connect(controller).Initialize();
    }

    // After each of initialize, greet, start, end and finalize: R is running, i only initialized, - neither.
    [Theory]
    [InlineData(
        GameModeEventType.GameModePrepare,
        GameModeEventType.GameModeStart,
        GameModeEventType.GameModeEnded,
        "iiRii"
    )]
    [InlineData(
        GameModeEventType.GameModeGreet,
        GameModeEventType.GameModeGreet,
        GameModeEventType.GameModeFinalize,
        "-RRRi"
    )]
    [InlineData(
        GameModeEventType.GameModeStart,
        GameModeEventType.GameModeStart,
        GameModeEventType.GameModeStart,
        "--iii"
    )]
    [InlineData(GameModeEventType.GameModePrepare, GameModeEventType.GameModeFinalize, GameModeEventType.None, "iiiii")]
    public void Actor_initializes_begins_and_stops_at_its_configured_phases(
        GameModeEventType initialize,
        GameModeEventType begin,
        GameModeEventType stop,
        string expected
    )
    {
        var actor = Authored.Make<GameModeActor>(
            ("_vantorVariableBlackboard", Authored.Make<VariableBlackboard>()),
            ("_initMode", initialize),
            ("_beginMode", begin),
            ("_stopMode", stop)
        );
        Frames(1);

        var actual = "";
        // The slice leaves out injected, so five raises give five letters. With prepare, start and
        // ended configured, the actor is initialized by the first raise, runs after the third and
        // is stopped by the fourth: iiRii.
        foreach (var phase in Channels[1..])
        {
            _channels[phase].Raise();
            actual +=
                actor.IsRunning ? 'R'
                : actor.IsInitialized ? 'i'
                : '-';
        }

        Assert.Equal(expected, actual);
    }

    [Fact]
    public void Behavior_that_throws_in_a_replayed_phase_is_still_unregistered_when_destroyed()
    {
        // Setting the flag without raising the channel makes injection a past phase, which the
        // behavior is told about as it starts; that call throws.
        Pass("Injected");
        var behavior = Authored.Make<FailingBehavior>();
        Frames(1);
        ExpectError("NotSupportedException");
        DestroyNow(behavior.SceneObject);
        // This raise would be counted if the failed start-up had left a subscription behind.
        _channels["start"].Raise();
        Assert.Equal(0, behavior.Starts);
    }

    [Fact]
    public void Standalone_behavior_replays_past_phases_and_then_follows_the_channels_until_destroyed()
    {
        Pass("Injected", "Initialized", "Greet");
        var behavior = Connect(Authored.Make<PhaseRecorder>());
        Frames(1);

        // True in the recorded calls marks a replayed phase, False one that came over a channel.
        // The Injected flag leaves no entry because PhaseRecorder does not override that call.
        _channels["start"].Raise();
        _channels["end"].Raise();
        DestroyNow(behavior.SceneObject);
        _channels["start"].Raise();

        Assert.Equal(["initialize True", "greet True", "start False", "end False"], behavior.Calls);
    }

    [Fact]
    public void Blackboard_pusher_that_starts_late_pushes_on_the_replayed_initialize_phase()
    {
        var gravity = Keys.Make<floatCVK>();
        var source = Authored.Make<VariableBlackboard>();
        source.Install(gravity, 4f);
        var pusher = Authored.Make<VariableBlackboardPusher>(
            ("_blackboardKey", _blackboardKey),
            ("_baseVariableBlackboard", source)
        );
        // Has to come before the GameModeVBPusher exists, so that the phase can reach it only by
        // replay. A count of 1 then shows a single push, and 4 shows that the value came from the
        // source.
        Pass("Initialized");

        Authored.Make<GameModeVBPusher>(("_pusher", pusher));
        Frames(1);

        Assert.Equal((1, 4f), (pusher.PushedCount, gravity.Get(_blackboard)!.Value));
    }

    [Fact]
    public void Event_based_mode_finishes_on_its_event_only_while_entered()
    {
        var finish = Authored.With(new OrdynEventField(), "_eventKey", new OrdynEventKey { ID = "Done" });
        var state = Authored.Make<EventBasedCustomSceneMode>(("_finishEvent", finish));
        var actor = Actors.Make("Root");

        state.CheckoutInstant(actor);
        // An instant checkout is over when it returns, so this raise must not finish the state;
        // only the one after the lasting enter below does.
        finish.Raise(actor);
        Assert.False(state.IsFinished);

        state.CheckoutEnter(actor);
        finish.Raise(actor);
        Assert.True(state.IsFinished);
    }

    [Theory]
    [InlineData(false, 20, 0)]
    [InlineData(true, 4.9f, 0)]
    [InlineData(true, 5, 0.5f)]
    [InlineData(true, 20, 1)]
    public void Impact_sound_scales_with_speed_above_the_threshold_once_the_level_has_started(
        bool isStarted,
        float speed,
        float volume
    )
    {
        var player = Authored.Make<AudioPlayerState>(
            ("_audioSource", Authored.Make<AudioSource>()),
            ("_clips", new List<AudioClip> { new("thud", 1) })
        );
        player.CheckoutEnter(null);
        var key = Keys.Make<AudioPlayerStateCVK>();
        _blackboard.Install(key, player);
        var field = new VariableField<AudioPlayerStateCVK, AudioPlayerState>(forceGlobal: true)
        {
            Key = key,
            BlackboardKey = _blackboardKey,
        };
        field.GetGlobal();
        var crate = Authored.Make<SimplePhysicsObjectBehaviour>(("_audioPlayer", field));
        Frames(1);
        if (isStarted)
            _channels["start"].Raise();

        // With the component's other settings left as they are, 5 is the lowest tested speed that
        // sounds, at half volume, and 20 gives full volume. A silent case has either no voice or
        // only mute ones, and both sum to 0.
        crate.CollisionEnter(new Contact { RelativeVelocity = new(0, speed, 0) });
        Frames(1);

        Assert.Equal(volume, Sounds.Voices.Sum(voice => voice.Volume));
    }

    private void Pass(params string[] flags)
    {
        foreach (var flag in flags)
            _flags[flag].Get(_blackboard)!.Value = true;
    }

    private T Connect<T>(T component)
        where T : Component
    {
        foreach (var (name, key) in _flags)
            Authored.With(component, $"_isGameMode{name}CVK", key);
        foreach (var (name, channel) in _channels)
            Authored.With(component, $"_{name}GameModeEvent", channel);
        // Returned so that a call can wrap Make or go straight on to Initialize.
        return Authored.With(component, "_gameModeBBKey", _blackboardKey);
    }

    private sealed class PhaseRecorder : GameModeBehaviour
    {
        public List<string> Calls { get; } = [];

        protected override void OnGameModeInitialize(bool wasInitialized) => Calls.Add($"initialize {wasInitialized}");

        protected override void OnGameModeGreet(bool wasGreet) => Calls.Add($"greet {wasGreet}");

        protected override void OnGameModeStart(bool wasRunning) => Calls.Add($"start {wasRunning}");

        protected override void OnGameModeEnd(bool wasEnded) => Calls.Add($"end {wasEnded}");
    }
}

internal sealed class FailingBehavior : DirezizGameModeBehaviour
{
    public int Starts { get; private set; }

    public override void OnGameModeInjected(bool wasInjected) => throw new NotSupportedException();

    public override void OnGameModeStart(bool wasRunning) => Starts++;
}
