/*
 * Tests playing animations through play data, layers and states, on a character built from the
 * JSON in Content. The constructor loads that text, instantiates the Main template and begins its
 * actor, so the tests start from a running character. They fetch play data with Data or a state of
 * the template with State, play it, advance time with Run and compare keys, speeds and recorded
 * events. Expected times follow from the clip lengths and speeds in Content.
 */
namespace Tests;

public sealed class PlayDataTests : EngineTest
{
    /// <summary>
    /// Timings the tests rely on: Swing lasts 0.4 seconds with its moment at half; Punch plays it
    /// at speed 2, so 0.2 seconds, and Kick at normal speed. Step loops after 1 second while its
    /// root advances 2 units and turns 90 degrees at a constant rate. Kick and Lean have no key on
    /// purpose. Changing a length, speed or key here shifts the numbers in the tests.
    /// </summary>
    private const string Content = """
        { "assets": {
            "Swing": { "type": "AnimationClip", "_length": 0.4, "_moment": 0.5, "_curves": { "Arm:at.x": [[0, 0], [0.4, 1]] } },
            "Step": { "type": "AnimationClip", "_loops": true, "_movesRoot": true, "_curves": {
                ":at.z": [[0, 0, 2, 2], [1, 2, 2, 2]], ":turn.y": [[0, 0, 90, 90], [1, 90, 90, 90]] } },
            "Punch": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "ClipTransition", "_key": "punch", "_clip": "Test/Hero/Swing", "_fadeDuration": 0.05 }, "_speed": 2 } },
            "Kick": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "ClipTransition", "_clip": "Test/Hero/Swing" } } },
            "Lean": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "Vector2MixerTransition", "_clips": [{ "_clip": "Test/Hero/Swing" }] } } },
            "Player": "ClipsterComponentCVK", "Layer": "ClipsterLayerPlayerStateCVK",
            "PunchData": "ClipsterPlayDataCVK", "LeanData": "ClipsterPlayDataCVK", "Busy": "boolCVK", "SwingClip": "AnimationClipCVK"
          },
          "templates": { "Main": {
            "components": {
                "ConfigurableBlackboard": { "_overriderLocation": "." },
                "ClipsterComponentVBO": { "_clipster": { "key": "Test/Hero/Player", "default": "./Figure" } },
                "ClipsterLayerPlayerStateVBO": { "_playerState": { "key": "Test/Hero/Layer", "default": "./Layer" } },
                "ClipsterPlayDataVBOList": { "_setupList": [["Test/Hero/PunchData", "Test/Hero/Punch"], ["Test/Hero/LeanData", "Test/Hero/Lean"]] },
                "BoolVBOList": { "_variables": [["Test/Hero/Busy", false]] },
                "MonoActor": { "_initializeOnAwake": true, "_vantorVariableBlackboard": ".", "_runningStates": ["./Layer"] }
            },
            "children": {
                "Figure": { "components": { "Animator": {}, "AnimatorMotion": {} }, "children": { "Arm": {} } },
                "Layer": { "components": { "ClipsterLayerPlayerState": { "_layer": 1, "_clipster": "Test/Hero/Player", "_layerSetups": [[1, null], [2, null]] } } },
                "Hit": { "components": { "BeginPlayDataOnEnterState": {
                    "_clipsterPlayerState": "Test/Hero/Layer", "_playData": "Test/Hero/PunchData", "_useSwap": true, "_finishOnAnimationEnd": true } } },
                "Pushed": { "components": { "BeginDirectionalPlayDataOnEnterState": {
                    "_clipsterPlayerState": "Test/Hero/Layer", "_playData": "Test/Hero/LeanData", "_relativeToFacingDefiner": true,
                    "_direction": { "options": "Direct", "default": [1, 0, 0] }, "_facingDefiner": { "options": "Direct", "default": "/Figure" } } } },
                "Clip": { "components": { "GenericAnimationPlayerState": {
                    "_isBusyAnimatingCVK": "Test/Hero/Busy", "_clipsterCVK": "Test/Hero/Player", "_finishStateOnAnimationEnd": true,
                    "_clip": { "options": "Direct", "default": "Test/Hero/Swing" } } } },
                "Whole": { "components": { "PlayClipsterAnimationState": {
                    "_clipsterComponent": "Test/Hero/Player", "_animation": "Test/Hero/PunchData", "_isAnimationPlaying": "Test/Hero/Busy" } } }
            }
          } }
        }
        """;

    private readonly MonoActor _actor;
    private readonly Animator _player;
    /// <summary>
    /// Collects what the event handlers of a test report, in order, so that both the number and the
    /// sequence of events can be checked.
    /// </summary>
    private readonly List<string> _recorded = [];

    public PlayDataTests()
    {
        // The text must be registered before Main can be loaded from it. The error check at the
        // end makes a mistake in the JSON fail here, and not as a puzzling result inside a test.
        Resources.AddText("Test/Hero", Content);
        _actor = Instantiate(Resources.Load<SceneObject>("Test/Hero/Main")!).GetComponent<MonoActor>()!;
        _player = _actor.GetComponentInChildren<Animator>()!;
        _actor.BeginIfNot();
        Assert.Empty(Resources.Errors);
    }

    /// <summary>
    /// Plays punch three times, 0.1 seconds apart, alternating between the state and its twin. When
    /// the third play is 0.1 seconds old, the second has had its full 0.2 seconds, yet no end may
    /// be recorded, because it has been superseded. A further 0.2 seconds completes the latest play
    /// and gives exactly one end.
    /// </summary>
    [Fact]
    public void Animation_fades_into_its_twin_and_raises_the_end_of_its_latest_play_only()
    {
        var punch = Data("Punch");
        punch.onEnd += _ => _recorded.Add("end");
        List<object?> keys = [];
        for (var play = 0; play < 3; play++)
        {
            punch.PlayOnClipster(0, _player, true, play % 2 == 1);
            keys.Add(punch.PrimeState!.Key);
            Run(0.1f);
        }
        Assert.Equal(["punch", "punchSwapBased", "punch"], keys);
        Assert.Empty(_recorded);
        Run(0.2f);
        Assert.Equal(["end"], _recorded);

        // A plain play after the end has to restart from 0 and raise its own end again, so the
        // handler added at the start still counts.
        punch.PlayOnClipster(_player);
        Assert.Equal(0, punch.PrimeState!.NormalizedTime);
        Run(0.3f);
        Assert.Equal(["end", "end"], _recorded);
    }

    /// <summary>
    /// The handler starts the animation again while its end is being raised. At the first end left
    /// drops to 1, which allows one replay, on the twin; at the second it drops to 0 and the chain
    /// stops. Both plays take 0.4 of the second that is run; without the counter the replays would
    /// go on.
    /// </summary>
    [Fact]
    public void An_animation_may_be_played_again_from_its_own_end()
    {
        var punch = Data("Punch");
        var left = 2;
        punch.onEnd += _ =>
        {
            _recorded.Add("end");
            if (--left > 0)
                punch.PlayOnClipster(0, _player, true, left == 1);
        };
        punch.PlayOnClipster(_player);
        Run(1);

        Assert.Equal(["end", "end"], _recorded);
    }

    /// <summary>
    /// Twin states are told apart by key, as with punchSwapBased. Two animations without a key must
    /// still not meet in one shared twin, or playing the second would take over the state of the
    /// first.
    /// </summary>
    [Fact]
    public void Animations_without_a_key_have_twins_of_their_own()
    {
        var (kick, other) = (Data("Kick"), Data("Lean"));
        kick.PlayOnClipster(0, _player, true, true);
        other.PlayOnClipster(0, _player, true, true);

        Assert.NotSame(kick.PrimeState, other.PrimeState);
    }

    [Fact]
    public void Layer_relays_only_the_events_of_the_current_entry()
    {
        var layer = _actor.GetComponentInChildren<ClipsterLayerPlayerState>()!;
        layer.onClipsterEvent += _recorded.Add;
        var (punch, kick) = (Data("Punch"), Data("Kick"));
        // Slow motion set before the play applies to it: 2 × 0.5 = 1. After 0.3 seconds the clip
        // is at 0.75 and has passed its moment at 0.5 once.
        layer.ApplySlowMo(0.5f);
        layer.Play(punch, false, false);
        Assert.Equal(1, punch.PrimeState!.Speed);
        Assert.Same(_player.Layers[1], punch.PrimeState.Layer);
        Run(0.3f);
        Assert.Equal(["Moment"], _recorded);

        // The twin of punch and then kick start at the same time, so kick is the current entry.
        // After 0.15 seconds kick is at 0.375, before its moment; after 0.25 it is at 0.625. Punch
        // also passes its moment by then, but only one more event may arrive.
        layer.Play(punch, true, true);
        layer.CancelSlowMo();
        layer.Play(kick, false, false);
        Run(0.15f);
        Assert.Single(_recorded);
        Run(0.1f);
        Assert.Equal(2, _recorded.Count);
        Assert.Equal((1, 1), (punch.PrimeState.Speed, kick.PrimeState!.Speed));
        // The base layer and the two entries of _layerSetups make three.
        Assert.Equal(3, _player.Layers.Count);
    }

    /// <summary>
    /// The first value assigned after the play leaves the mixer at zero, and the second reaches it.
    /// Setting a float on this two-dimensional mixer logs an error; the check for an empty log just
    /// before ties the message to that assignment.
    /// </summary>
    [Fact]
    public void A_mixer_follows_its_parameter_from_the_second_value_on()
    {
        var lean = Data("Lean");
        lean.PlayOnClipster(_player);
        var mixer = (MixerState<Vector2>)lean.PrimeState!;
        lean.Vector2Parameter = Vector2.One;
        Assert.Equal(Vector2.Zero, mixer.Parameter);
        lean.Vector2Parameter = Vector2.UnitX;
        Assert.Equal(Vector2.UnitX, mixer.Parameter);

        Assert.Empty(Log.Errors);
        lean.FloatParameter = 1;
        Assert.Equal(["AnimPlayData is not MixerState<Float>!"], ExpectedErrors());
    }

    /// <summary>
    /// The Hit state uses the swap, so entering it repeatedly alternates between punch and its
    /// twin. It lasts 0.2 seconds: unfinished after 0.1, finished after 0.3. Clip and Whole must
    /// hold the busy flag while playing and release it at the end; 0.5 seconds outlasts both Swing
    /// and Punch.
    /// </summary>
    [Fact]
    public void States_play_animations_and_finish_with_them()
    {
        var hit = State<BeginPlayDataOnEnterState>("Hit");
        var busy = Resources.Load<boolCVK>("Test/Hero/Busy")!.Get(_actor.VariableBlackboard)!;
        foreach (var key in (string[])["punch", "punchSwapBased", "punch"])
        {
            hit.CheckoutEnter(_actor);
            Assert.Equal(key, State<ClipsterLayerPlayerState>("Layer").CurrentPrimeState!.Key);
            Run(0.1f);
            Assert.False(hit.IsFinished);
            Run(0.2f);
            Assert.True(hit.IsFinished);
            hit.CheckoutExit();
        }
        foreach (var name in (string[])["Clip", "Whole"])
        {
            var state = State<MonoStateComponent>(name);
            state.CheckoutEnter(_actor);
            Assert.True(busy.Value);
            Run(0.5f);
            Assert.True(state.IsFinished && !busy.Value);
        }
    }

    /// <summary>
    /// The figure is turned to face +X and the configured direction is world +X. In the figure's
    /// own space that is straight ahead, so the mixer gets 0 for sideways and 1 for forward.
    /// </summary>
    [Fact]
    public void Direction_is_blended_in_the_local_space_of_the_facing_transform()
    {
        _player.Transform.Rotation = MathUtil.Euler(new Vector3(0, 90, 0));
        State<MonoStateComponent>("Pushed").CheckoutEnter(_actor);

        var mixer = (MixerState<Vector2>)State<ClipsterLayerPlayerState>("Layer").CurrentPrimeState!;
        Assert.Equal(0, mixer.Parameter.X, 4);
        Assert.Equal(1, mixer.Parameter.Y, 4);
    }

    /// <summary>
    /// With the figure turned by 90 degrees, the clip's 2 units per second forward become +X, and
    /// 90 degrees per second are 1.57 radians. The 2.1 seconds cross the loop twice; a jump back to
    /// the clip's start would add a second distinct entry. The position stays zero because the
    /// motion is reported to the listener and not applied.
    /// </summary>
    [Fact]
    public void Root_motion_velocity_is_constant_across_loops()
    {
        _player.Transform.Rotation = MathUtil.Euler(new Vector3(0, 90, 0));
        var motion = _player.GetComponent<AnimatorMotion>()!;
        motion.onAnimatorMove += moved => _recorded.Add($"{moved.Velocity.X:0.00} {moved.AngularVelocity.Y:0.00}");
        _player.Play(Resources.Load<AnimationClip>("Test/Hero/Step")!, 0);
        Run(2.1f);

        Assert.Equal("2.00 1.57", Assert.Single(_recorded.Distinct()));
        Assert.Equal(Vector3.Zero, _player.Transform.LocalPosition);
    }

    [Fact]
    public void Repeated_plays_do_not_allocate()
    {
        var layer = State<ClipsterLayerPlayerState>("Layer");
        var punch = Data("Punch");
        var isSwap = false;
        // Warm-up plays come first, so that states and buffers created on first use do not count
        // in the measurement. Play flips isSwap on each call, which covers both the state and its
        // twin.
        for (var i = 0; i < 20; i++)
            Play();
        Assert.Equal(0, Memory.AllocatedBy(100, Play));

        void Play()
        {
            layer.Play(punch, true, isSwap = !isSwap);
            Runtime.Frame(0.05f);
        }
    }

    [Fact]
    public void Measured_root_curves_reach_the_copies_with_their_factor()
    {
        var setup = Resources.Load<ClipsterPlayDataSetup>("Test/Hero/Kick")!;
        // Three constant curves of 1 are added, but only the first two carry a prefix named below.
        // RootT.y is doubled by its magnitude, giving (0, 2, 0); RootQ.w alone gives the identity
        // rotation; Other.y must not show up in either.
        foreach (var id in (string[])["RootT.y", "RootQ.w", "Other.y"])
            setup.RootMotionCurveData.Curves.Add(new() { ID = id, Curve = AnimationCurve.Linear(0, 1, 1, 1) });
        setup.Magnitudes.Add(new() { ID = "RootT.y", Magnitude = 2 });
        setup.PlayDataUsesCustomRootMotion = true;
        setup.SetCurvesToPlayData("RootT", "RootQ");
        // The copy is taken after the curves were set, since it has to carry them. The last check
        // requires it to own its curve object and not share the one in the setup.
        var kick = setup.GetPooledInstance();
        kick.PlayOnClipster(_player);
        Run(0.1f);

        Assert.Equal(new Vector3(0, 2, 0), kick.CustomRootT.LastEvaluation);
        Assert.Equal(Quaternion.Identity, kick.CustomRootQ.LastEvaluation);
        Assert.NotSame(setup.PlayData.CustomRootT.Y, kick.CustomRootT.Y);
    }

    // The window spans 0.2 to 0.5.
    [Theory]
    [InlineData("0.1 0.3 0.4 0.6 0.7", "+0.3 -0.6", "+0.3 -0.6")]
    [InlineData("0.3 0.1 0.3", "+0.3 -0.1 +0.3", "+0.3")]
    [InlineData("0.1 0.5 0.5 0.5", "+0.5 -0.5", "")]
    public void Window_raises_start_and_end_as_the_animation_passes_it(
        string times,
        string recorded,
        string reportedByTracker
    )
    {
        // In the second row the jump back to 0.1 makes the window raise its end and later a new
        // start, while the tracker reports only the first start. In the third the time goes from
        // 0.1 straight to the upper bound: the window raises its start, ends on the next update
        // and then stays quiet, and the tracker raises nothing.
        var window = Authored.With(new AnimationEventWindow(), "_eventWindow", new Vector2(0.2f, 0.5f));
        // Captured by both handlers and assigned inside the Parse argument, before UpdateTracking
        // runs, so an event is labelled with the time that caused it.
        var time = "";
        window.RegisterEventStart(_ => _recorded.Add("+" + time));
        window.RegisterEventEnd(_ => _recorded.Add("-" + time));
        foreach (var next in times.Split(' '))
            window.UpdateTracking(float.Parse(time = next));
        Assert.Equal(recorded, string.Join(" ", _recorded));

        // The same window and handlers are reused with the tracker, so the earlier entries have to
        // go first.
        _recorded.Clear();
        var tracker = new AnimationEventWindowTracker();
        foreach (var next in times.Split(' '))
            tracker.UpdateTracking(float.Parse(time = next), window);
        Assert.Equal(reportedByTracker, string.Join(" ", _recorded));
    }

    private static ClipsterPlayData Data(string name) =>
        Resources.Load<ClipsterPlayDataSetup>("Test/Hero/" + name)!.CreatePlayDataInstance();

    /// <summary>
    /// Finds a child of Main by the name it has in Content. T may be a base type, which lets the
    /// tests drive different states through MonoStateComponent.
    /// </summary>
    private T State<T>(string name)
        where T : class => _actor.Transform.Find(name)!.GetComponent<T>()!;
}
