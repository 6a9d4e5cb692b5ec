/*
 * Tests states that play animations or react to them, from layer weights and mixer parameters to
 * root motion, particle windows and stopping an actor. The constructor registers a small set of
 * clips and play data, which the tests refer to by path. Enter spawns a character with a main that
 * runs the state under test, and sets _main and _player for the test to use. SpawnActor instead
 * begins an actor whose own running state is the layer player, and the test then enters the state
 * under test itself.
 */
namespace Tests;

public sealed class AnimationPlaybackTests : EngineTest
{
    /// <summary>
    /// The expected numbers of the tests come from these clips. Swing lasts one second. Step loops
    /// and moves the root 2 along z and 1 along x between its keys at 0 and 1. Move and Turn wrap
    /// the same clip in different mixer types, so the type of the playing state tells which of them
    /// was chosen.
    /// </summary>
    private const string Assets = """
        { "assets": {
            "Swing": { "type": "AnimationClip", "_length": 1, "_curves": { "Arm:at.x": [[0, 0], [1, 1]] } },
            "Step": { "type": "AnimationClip", "_loops": true, "_movesRoot": true, "_curves": {
                ":at.z": [[0, 0, 2, 2], [1, 2, 2, 2]], ":at.x": [[0, 0, 1, 1], [1, 1, 1, 1]] } },
            "Attack": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "ClipTransition", "_clip": "Test/Anim/Swing" } } },
            "Move": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "Vector2MixerTransition", "_clips": [{ "_clip": "Test/Anim/Swing" }] } } },
            "Turn": { "type": "ClipsterPlayDataSetup", "_clipsterPlayData": {
                "_clipsterTransition": { "type": "LinearMixerTransition", "_clips": [{ "_clip": "Test/Anim/Swing" }] } } },
            "MoveData": "ClipsterPlayDataCVK", "TurnData": "ClipsterPlayDataCVK", "AttackData": "ClipsterPlayDataCVK"
        } }
        """;

    /// <summary>
    /// JSON text that is spliced into the raw strings of the tests as the value of a field.
    /// </summary>
    private const string Update = """{ "_updateKey": "Galleries/Parts/Keys/AnimationUpdate" }""";

    private IMainBehaviour _main;
    private Animator _player;

    public AnimationPlaybackTests() => Resources.AddText("Test/Anim", Assets);

    /// <summary>
    /// Looked up through _main, so Enter has to be called first.
    /// </summary>
    private OrdynMovementDataSet Movement => _main.GetDataSet<OrdynMovementDataSet>();

    [Theory]
    [InlineData(""" "OrdynPlayAnimationState": { """, false)]
    [InlineData(""" "OrdynPlayAnimationStateV2": { "_finishOnEnd": true, """, true)]
    public void Play_state_drives_its_layer_weight_and_clears_it_on_exit(string state, bool finishes)
    {
        // The inline data leaves the JSON object of the component open, and the text added here
        // supplies the last fields and closes it.
        var played = Enter(state + """ "_layer": 1, "_animateWeightCurve": true }""", "Attack");
        Clock.Run(0.5f, 0.02f);
        Assert.Equal(0.5f, _player.Layers[1].Weight, 0.05);

        // This makes 1.2 seconds in all, which is past the end of the clip. Only the variant with
        // _finishOnEnd is finished by then; the other one keeps running until the exit below,
        // which clears the weight for both.
        Clock.Run(0.7f, 0.02f);
        Assert.Equal(finishes, played.IsFinished);
        played.CheckoutExit();
        Assert.Equal(0, _player.Layers[1].Weight);
    }

    [Fact]
    public void Animation_that_is_played_in_quick_succession_starts_over_every_time()
    {
        var played = Enter(""" "OrdynPlayAnimationState": { "_layer": 1 }""", "Attack");
        for (var entry = 0; entry < 4; entry++)
        {
            Clock.Run(0.1f, 0.02f);
            played.CheckoutExit();
            played.CheckoutEnter(_main);
            // Read straight after the entry, with no time run in between, so a clip that carried
            // on from the previous entry would show a value above zero here.
            Assert.Equal(0, _player.Layers[1].Current!.NormalizedTime);
        }
    }

    /// <summary>An ability outlives its use, so the next use of the same ability may begin before it exits.</summary>
    [Fact]
    public void Layer_stays_visible_when_an_earlier_user_of_the_same_animation_exits()
    {
        var first = Enter(""" "OrdynPlayAnimationState": { "_layer": 1, "_animateWeightCurve": true }""", "Attack");
        var next = first.SceneObject.AddComponent<OrdynPlayAnimationState>();
        Authored.With(next, "_layer", 1);
        // Entered while the first state is still running, so the two overlap on layer 1. The later
        // exit of the first must not reset the weight, as an exit does when no other user is left
        // on the layer.
        next.CheckoutEnter(_main);
        Clock.Run(0.1f, 0.02f);
        first.CheckoutExit();
        Assert.Equal(1, _player.Layers[1].Weight);
    }

    [Fact]
    public void Move_state_feeds_its_mixer_the_local_velocity()
    {
        Enter($$""" "OrdynMoveAnimation2DState": { "_updateAnimation": {{Update}} }""");
        Movement.VelocityOutput = new(0, 0, 3);
        Clock.Frames(2);
        // The character faces +X, so a world velocity of 3 along +Z points to its left and becomes
        // (-3, 0) in its local space.
        Assert.Equal(0, Vector2.Distance(new(-3, 0), ((Vector2MixerState)_player.Layers[0].Current!).Parameter), 0.01);
    }

    [Fact]
    public void Root_motion_becomes_the_desired_velocity_without_its_sideways_drift()
    {
        Enter($$""" "OrdynRootMotionDesiredVelocityCalculation": { "_update": {{Update}}, "_velocityScale": 2 }""");
        _player.Play(Resources.Load<AnimationClip>("Test/Anim/Step")!, 0);
        Clock.Frames(4);
        // The clip moves 2 per second forward, which the scale of 2 turns into 4. Forward is +X
        // for this character, and the clip's own movement along x, its sideways drift, must not
        // show up.
        Assert.Equal(0, Vector3.Distance(new(4, 0, 0), Movement.DesiredMoveVelocity), 0.01);
    }

    [Fact]
    public void Standing_character_plays_the_idle_turn_until_it_moves()
    {
        var actor = SpawnActor(
            """
            "RelativeMoveAnimation2DState": {
                "_updateKey": "Galleries/Parts/Keys/AnimationUpdate", "_clipsterPlayerState": "Galleries/Parts/States/Shared/Layer",
                "_locomotionPlayData": "Test/Anim/MoveData", "_currentVelocity": "Galleries/Parts/Keys/Velocity", "_facingDefiner": "Galleries/Parts/Keys/Facing",
                "_useIdleRotate": true, "_idleRotatePlayData": "Test/Anim/TurnData", "_idleRotateTarget": "Galleries/Parts/Keys/Facing"
            }
            """
        );
        var layer = actor.GetComponent<ClipsterLayerPlayerState>()!;
        actor.GetComponent<RelativeMoveAnimation2DState>()!.CheckoutEnter(actor);

        // The facing key refers to the actor itself, so turning the actor is what the idle turn
        // reacts to. The linear mixer below is the one from the Turn data.
        actor.Transform.Rotation = MathUtil.Euler(0, -6, 0);
        Clock.Frames(1);
        Assert.Equal(-2, Assert.IsType<LinearMixerState>(layer.CurrentPrimeState).Parameter, 0.01);

        // A velocity along the actor's own forward direction has to arrive as 1 on the Y axis of
        // the mixer, whatever way the actor is turned. The change to the 2D mixer shows that the
        // Move data has replaced the idle turn.
        Resources.Load<Vector3CVK>("Galleries/Parts/Keys/Velocity")!.Get(actor.VariableBlackboard)!.Value = actor
            .Transform
            .Forward;
        Clock.Frames(2);
        Assert.Equal(1, Assert.IsType<Vector2MixerState>(layer.CurrentPrimeState).Parameter.Y, 0.01);
    }

    [Fact]
    public void Particles_play_only_while_their_event_window_is_open()
    {
        var actor = SpawnActor(
            """
            "ParticleSystem": {},
            "ParticleAnimationWindowState": { "_particles": ["."], "_playData": "Test/Anim/AttackData", "_attackKey": "Abilities/Keys/Action" }
            """
        );
        var particles = actor.GetComponent<ParticleSystem>()!;
        // Stopped first, so that emission seen later comes from the window.
        particles.Stop();
        var attack = Resources.Load<ClipsterPlayDataCVK>("Test/Anim/AttackData")!.Get(actor.VariableBlackboard)!.Value;
        var window = Authored.With(new AnimationEventWindow(), "_eventWindow", new Vector2(0.2f, 0.5f));
        attack.EventWindows = new() { [Resources.Load<GenericKey>("Abilities/Keys/Action")!] = [window] };
        actor.GetComponent<ParticleAnimationWindowState>()!.CheckoutEnter(actor);
        attack.PlayOnClipster(actor.GetComponent<Animator>()!);

        // The runs add up: the checks fall at 0.1, 0.3 and 0.6 seconds of the one-second clip,
        // which is before, inside and after the window from 0.2 to 0.5.
        foreach (var (seconds, isEmitting) in new[] { (0.1f, false), (0.2f, true), (0.3f, false) })
        {
            Clock.Run(seconds, 0.02f);
            Assert.Equal(isEmitting, particles.IsEmitting);
        }
    }

    [Fact]
    public void Movement_handler_eases_the_mixer_to_the_mapped_parameter_and_speed()
    {
        var player = new SceneObject("Figure").AddComponent<Animator>();
        var handler = Authored.With(new MovementAnimationHandler(), "_clipsterComponent", player);
        Authored.With(
            handler,
            "_moveLocomotion",
            Resources.Load<ClipsterPlayDataSetup>("Test/Anim/Turn")!.AssetTransition
        );
        Authored.With(handler, "_locomotionParameterHandlingRange", new Vector2(0, 8));
        Authored.With(handler, "_locomotionParameterRange", new Vector2(0, 2));
        Authored.With(handler, "_animationSpeedHandlingRange", new Vector2(0, 2));
        Authored.With(handler, "_animationSpeedRange", new Vector2(1, 3));

        Clock.Frames(1, 0.05f);
        handler.UpdateAnimation(4);

        var mixer = (LinearMixerState)player.Layers[0].Current!;
        // The input 4 lies halfway in 0 to 8 and maps to 1 in the parameter range 0 to 2. For the
        // speed it exceeds the handled range of 0 to 2 and is held at its end, which maps to 3. A
        // single update brings the mixer to half of each target, 0.5 and 1.5.
        Assert.Equal(0.5f, mixer.Parameter, 0.01);
        Assert.Equal(1.5f, mixer.Speed, 0.01);
    }

    [Fact]
    public void Actor_stops_when_the_animation_that_it_waits_for_ends()
    {
        var actor = SpawnActor(""" "StopActorOnAnimationFinishState": { "_playData": "Test/Anim/AttackData" } """);
        var attack = Resources.Load<ClipsterPlayDataCVK>("Test/Anim/AttackData")!.Get(actor.VariableBlackboard)!.Value;
        attack.PlayOnClipster(actor.GetComponent<Animator>()!);
        // The animation is already playing when the state enters, so the state has to pick up a
        // running one.
        actor.GetComponent<StopActorOnAnimationFinishState>()!.CheckoutEnter(actor);

        // The clip lasts one second. The checks fall at 0.9 seconds, just before its end, and at
        // 1.2 seconds, after it.
        Clock.Run(0.9f);
        Assert.True(actor.IsRunning);
        Clock.Run(0.3f);
        Assert.False(actor.IsRunning);
    }

    /// <summary>
    /// Spawns an actor with the given components and begins it. The text is placed behind a comma
    /// as the last entries of the component object, so it has to be one or more complete entries
    /// without a comma at the end. The facing key and the player keys are bound to the actor's own
    /// object.
    /// </summary>
    private static MonoActor SpawnActor(string components)
    {
        var spawned = InlineTemplate.Spawn(
            $$"""
            "from": "Galleries/Parts/States/Shared/Actor",
            "components": {
                "Animator": {},
                "ConfiguredUpdateHandler": { "_updateConfiguration": ["Galleries/Parts/Keys/AnimationUpdate"], "_initializeAtAwake": true },
                "Vector3VBOList": { "_variables": [["Galleries/Parts/Keys/Velocity", [0, 0, 0]]] },
                "TransformVBOList": { "_transforms": [["Galleries/Parts/Keys/Facing", "."]] },
                "ClipsterComponentVBO": { "_clipster": { "key": "Galleries/Parts/States/Shared/Player", "default": "." } },
                "ClipsterLayerPlayerStateVBO": { "_playerState": { "key": "Galleries/Parts/States/Shared/Layer", "default": "." } },
                "ClipsterPlayDataVBOList": { "_setupList": [
                    ["Test/Anim/MoveData", "Test/Anim/Move"], ["Test/Anim/TurnData", "Test/Anim/Turn"], ["Test/Anim/AttackData", "Test/Anim/Attack"]
                ] },
                "ClipsterLayerPlayerState": { "_clipster": "Galleries/Parts/States/Shared/Player" },
                "MonoActor": { "_configuredUpdateHandler": ".", "_runningStates": [".:ClipsterLayerPlayerState"] },
                {{components}}
            }
            """
        );
        var actor = spawned.GetComponent<MonoActor>()!;
        actor.BeginIfNot();
        return actor;
    }

    /// <summary>Runs the state on a character that faces +X.</summary>
    private MonoStateComponent Enter(string state, string playData = "Move")
    {
        // The state text becomes the component of the child that the main uses as its running
        // state. playData picks the play data asset by its name under Test/Anim.
        var spawned = InlineTemplate.Spawn(
            $$"""
            "components": {
                "Rigidbody": { "_useGravity": false }, "Animator": {}, "AnimatorMotion": {},
                "ConfiguredUpdateHandler": { "_updateConfiguration": ["Galleries/Parts/Keys/AnimationUpdate"], "_initializeAtAwake": true },
                "RQMain": { "_running": "./Running", "_configuredUpdateHandler": "." },
                "OrdynMovingObjectManifest": { "_movementData": { "DataSet": { "_moveTransform": ".", "_facingTransform": ".", "_rigidbody": "." } } },
                "OrdynAnimatedObjectManifest": { "_data": { "DataSet": { "_clipster": ".", "_animator": ".", "_animatorMotion": "." } } },
                "OrdynAnimatedMovementManifest": { "_playData": { "DataSet": { "_playDataSetup": "Test/Anim/{{playData}}" } } },
                "OrdynAnimationListManifest": { "_attributeList": [{ "DataSet": { "_transition": { "_clip": "Test/Anim/Swing" } } }] }
            },
            "children": { "Arm": {}, "Running": { "components": { {{state}} } } }
            """
        );
        // Turned before the main is initialized and begun, so the state sees the +X facing from
        // its first entry.
        spawned.Transform.Rotation = MathUtil.Euler(0, 90, 0);
        (_main, _player) = (spawned.GetComponent<IMainBehaviour>()!, spawned.GetComponent<Animator>()!);
        _main.InitializeIfNot();
        // Beginning the main enters the state, so callers get it back already running.
        _main.BeginIfNot();
        return spawned.Transform.Find("Running")!.GetComponent<MonoStateComponent>()!;
    }
}
