/*
 * Tests the order of the phases within Runtime.Frame and how frame time turns into game time and
 * physics steps. FrameProbe and DestructionProbe report their callbacks to one static list, to
 * which the order test also adds lines from routines, a tween, an animation event and drawing. The
 * constructor empties that list before each test, and the order test empties it again after its
 * setup.
 */
using System.Collections;

namespace Tests;

public sealed class FrameTests : EngineTest
{
    private static List<string> Recorded => FrameProbe.Recorded;

    public FrameTests()
    {
        Recorded.Clear();
    }

    [Fact]
    public void Frame_runs_its_phases_in_order()
    {
        Screen.SetSize(1280, 720);
        Resources.AddText("Next", """{ "scene": { "new": { "components": { "FrameProbe": {} } } } }""");
        var probe = new SceneObject("old").AddComponent<FrameProbe>();
        // Kept objects survive the scene load that happens in the measured frame, so the old probe
        // can still report its later phases.
        Scenes.Keep(probe.SceneObject);
        probe.SceneObject.AddComponent<BoxCollider>().IsTrigger = true;
        var body = new SceneObject("body");
        body.AddComponent<Rigidbody>().UseGravity = false;
        // Both boxes sit at the origin, so the body touches the probe's trigger in the physics
        // step and causes the contact line.
        body.AddComponent<BoxCollider>();
        Scenes.Keep(body);
        // Gets the start of the old probe out of the way. The panel is made afterwards, so its
        // start falls into the measured frame.
        Runtime.Frame(0);
        var panel = SceneObject.WithRectTransform("panel", Canvas.Create("canvas").Transform);
        panel.AddComponent<Image>();
        panel.AddComponent<FrameProbe>();
        Scenes.Keep(panel.Transform.Root.SceneObject);
        // The three routines differ only in what they wait for, so each one marks the phase in
        // which its wait ends.
        probe.StartRoutine(Wait("step's routine", Engine.Wait.PhysicsStep));
        probe.StartRoutine(Wait("routine", null));
        probe.StartRoutine(Wait("frame's end", Engine.Wait.EndOfFrame));
        Tweens.Later(null, 0, () => Recorded.Add("tween"));
        var state = probe
            .SceneObject.AddComponent<AnimationPlayer>()
            .Play(AnimationClip.Create("clip", true, (":at.x", AnimationCurve.Linear(0, 0, 1, 1))));
        state.Events = new AnimationEvents([new("start", 0)]);
        state.Events.SetCallback(0, () => Recorded.Add("animation event"));
        Action draw = () => Recorded.Add("render");
        Runtime.Drawing += draw;
        // The middle of the 1280 by 720 screen, where the pointer has to meet the panel.
        Input.MoveMouse(new Vector2(640, 360));
        Scenes.Load("Next");
        // Destruction is put off until late in the frame, which is why its line is expected after
        // the last tick and before drawing.
        Destroy(probe.SceneObject.AddComponent<DestructionProbe>());
        Recorded.Clear();
        // At 0.02 seconds the frame holds exactly one physics step, so the step and the contact
        // appear once.
        Runtime.Frame(0.02f);
        // The event is static, so a handler left on it would go on recording during other tests.
        Runtime.Drawing -= draw;
        // The new object and the panel also report ticks of their own. The filters drop those, so
        // that the old probe alone stands for the tick phases.
        Assert.Equal(
            [
                "panel pointer",
                "new created",
                "panel started",
                "new started",
                "old step",
                "old contact",
                "step's routine",
                "old frame",
                "routine",
                "tween",
                "animation event",
                "old after",
                "destroyed",
                "render",
                "frame's end",
            ],
            Recorded
                .Where(line =>
                    !line.StartsWith("new", StringComparison.Ordinal) || line is "new created" or "new started"
                )
                .Where(line =>
                    !line.StartsWith("panel", StringComparison.Ordinal) || line is "panel pointer" or "panel started"
                )
        );

        static IEnumerator Wait(string name, object? wait)
        {
            yield return wait;
            Recorded.Add(name);
        }
    }

    [Fact]
    public void Game_time_stops_while_the_window_is_in_the_background()
    {
        // The first frame must advance only the unscaled clock. After resuming, game time is 0.1
        // and not 0.2, so the paused time isn't made up for.
        Runtime.Pause(true);
        Runtime.Frame(0.1f);
        Assert.Equal(0, Time.Now);
        Assert.True(Time.UnscaledNow > 0);
        Runtime.Pause(false);
        Runtime.Frame(0.1f);
        Assert.Equal(0.1f, (float)Time.Now);
    }

    /// <summary>
    /// With steps of 0.02, a frame of 0.05 holds two whole steps, one of 3 seconds is cut to 0.1
    /// and gives five, and 0.04 at half speed gives one. A scale of zero or a NaN frame gives none,
    /// yet the frame tick still runs once.
    /// </summary>
    [Theory]
    [InlineData(0.05f, 1, 2)]
    [InlineData(3, 1, 5)]
    [InlineData(0.05f, 0, 0)]
    [InlineData(float.NaN, 1, 0)]
    [InlineData(0.04f, 0.5f, 1)]
    public void Physics_steps_cover_the_scaled_frame_time_up_to_a_tenth_of_a_second(float frame, float scale, int steps)
    {
        new SceneObject("old").AddComponent<FrameProbe>();
        Time.Scale = scale;
        // Zero is assigned first to check that the step length still works normally once a valid
        // value follows.
        Time.FixedDelta = 0;
        Time.FixedDelta = 0.02f;
        Runtime.Frame(frame);
        Assert.Equal(steps, Recorded.Count(line => line == "old step"));
        Assert.Equal(1, Recorded.Count(line => line == "old frame"));
    }
}

/// <summary>Records each callback that it receives during a frame.</summary>
public sealed class FrameProbe : Component, IFrameTick, IStepTick, IAfterFrameTick, ITriggerEnter, IPointerEnter
{
    /// <summary>
    /// Static, so that probes created by loading a scene report to the same list as those the test
    /// adds.
    /// </summary>
    public static List<string> Recorded { get; } = [];

    public void PointerEnter(PointerEvent pointer) => Record("pointer");

    public void StepTick() => Record("step");

    public void TriggerEnter(Contact contact) => Record("contact");

    public void FrameTick() => Record("frame");

    public void AfterFrameTick() => Record("after");

    protected override void WhenCreated() => Record("created");

    protected override void WhenStarted() => Record("started");

    /// <summary>
    /// The object's name comes first, which lets the order test tell probes apart and filter by
    /// prefix.
    /// </summary>
    private void Record(string call) => Recorded.Add($"{Name} {call}");
}

/// <summary>Records its destruction.</summary>
public sealed class DestructionProbe : Component
{
    /// <summary>
    /// Writes to the probe's list, so that destruction can be placed among the other phases.
    /// </summary>
    protected override void WhenDestroyed() => FrameProbe.Recorded.Add("destroyed");
}
