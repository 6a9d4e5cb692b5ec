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
    public void Everything_in_a_frame_comes_in_its_order()
    {
        Screen.SetSize(1280, 720);
        Resources.AddText("Next", """{ "scene": { "new": { "components": { "FrameProbe": {} } } } }""");
        var probe = new SceneObject("old").AddComponent<FrameProbe>();
        Scenes.Keep(probe.SceneObject);
        probe.SceneObject.AddComponent<BoxCollider>().IsTrigger = true;
        var body = new SceneObject("body");
        body.AddComponent<Rigidbody>().UseGravity = false;
        body.AddComponent<BoxCollider>();
        Scenes.Keep(body);
        Runtime.Frame(0);
        var sheet = SceneObject.WithRectTransform("sheet", Canvas.Create("canvas").Transform);
        sheet.AddComponent<Image>();
        sheet.AddComponent<FrameProbe>();
        Scenes.Keep(sheet.Transform.Root.SceneObject);
        probe.StartRoutine(Wait("step's routine", Engine.Wait.PhysicsStep));
        probe.StartRoutine(Wait("routine", null));
        probe.StartRoutine(Wait("frame's end", Engine.Wait.EndOfFrame));
        Tweens.Later(null, 0, () => Recorded.Add("tween"));
        var state = probe
            .SceneObject.AddComponent<AnimationPlayer>()
            .Play(AnimationClip.Create("clip", true, (":at.x", AnimationCurve.Linear(0, 0, 1, 1))));
        state.Events = new AnimationEvents([new("start", 0)]);
        state.Events.SetCallback(0, () => Recorded.Add("animation event"));
        Action draw = () => Recorded.Add("picture");
        Runtime.Drawing += draw;
        Input.MoveMouse(new Vector2(640, 360));
        Scenes.Load("Next");
        Destroy(probe.SceneObject.AddComponent<Doomed>());
        Recorded.Clear();
        Runtime.Frame(0.02f);
        Runtime.Drawing -= draw;
        Assert.Equal(
            [
                "sheet pointer",
                "new created",
                "sheet started",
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
                "picture",
                "frame's end",
            ],
            Recorded
                .Where(line =>
                    !line.StartsWith("new", StringComparison.Ordinal) || line is "new created" or "new started"
                )
                .Where(line =>
                    !line.StartsWith("sheet", StringComparison.Ordinal) || line is "sheet pointer" or "sheet started"
                )
        );

        static IEnumerator Wait(string name, object? wait)
        {
            yield return wait;
            Recorded.Add(name);
        }
    }

    [Fact]
    public void Time_stands_still_while_the_player_is_away()
    {
        Runtime.Pause(true);
        Runtime.Frame(0.1f);
        Assert.Equal(0, Time.Now);
        Assert.True(Time.UnscaledNow > 0);
        Runtime.Pause(false);
        Runtime.Frame(0.1f);
        Assert.Equal(0.1f, (float)Time.Now);
    }

    [Theory]
    [InlineData(0.05f, 1, 2)]
    [InlineData(3, 1, 5)]
    [InlineData(0.05f, 0, 0)]
    [InlineData(float.NaN, 1, 0)]
    [InlineData(0.04f, 0.5f, 1)]
    public void Steps_cover_the_frames_scaled_time_of_a_tenth_of_a_second_at_most(float frame, float scale, int steps)
    {
        new SceneObject("old").AddComponent<FrameProbe>();
        Time.Scale = scale;
        Time.FixedDelta = 0;
        Time.FixedDelta = 0.02f;
        Runtime.Frame(frame);
        Assert.Equal(steps, Recorded.Count(line => line == "old step"));
        Assert.Equal(1, Recorded.Count(line => line == "old frame"));
    }
}

/// <summary>Tells when each part of a frame reaches it.</summary>
public sealed class FrameProbe : Component, IFrameTick, IStepTick, IAfterFrameTick, ITriggerEnter, IPointerEnter
{
    public static List<string> Recorded { get; } = [];

    public void PointerEnter(PointerEvent pointer) => Record("pointer");

    public void StepTick() => Record("step");

    public void TriggerEnter(Contact contact) => Record("contact");

    public void FrameTick() => Record("frame");

    public void AfterFrameTick() => Record("after");

    protected override void WhenCreated() => Record("created");

    protected override void WhenStarted() => Record("started");

    private void Record(string call) => Recorded.Add($"{Name} {call}");
}

/// <summary>Tells its end.</summary>
public sealed class Doomed : Component
{
    protected override void WhenDestroyed() => FrameProbe.Recorded.Add("destroyed");
}
