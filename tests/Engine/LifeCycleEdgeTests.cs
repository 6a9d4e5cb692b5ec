using System.Collections;

namespace Tests;

/// <summary>Objects that do to themselves and to each other, inside their calls, what they had better not do.</summary>
public sealed class LifeCycleEdgeTests : EngineTest
{
    private static List<string> Calls => Scripted.Calls;

    public LifeCycleEdgeTests()
    {
        Calls.Clear();
    }

    [Fact]
    public void An_object_that_destroys_itself_revives_its_parts_and_grows_new_ones_while_it_goes_leaves_nothing()
    {
        var parent = Make("parent");
        var child = Make("child", parent);
        var refuge = new SceneObject("refuge");
        child.OnDisabled = () =>
        {
            DestroyNow(parent.SceneObject);
            parent.Enabled = false;
            parent.Enabled = true;
            Assert.True(Alive(child) && child.IsDestroyPending);
            child.Transform.SetParent(refuge.Transform);
        };
        parent.OnDestroyed = () =>
        {
            DestroyNow(parent);
            Make("late", parent);
            Assert.True(parent.StartRoutine(Endless()).Stopped);
        };
        Calls.Clear();
        DestroyNow(parent.SceneObject);
        Assert.Equal(
            [
                "parent disabled",
                "child disabled",
                "parent destroyed",
                "late created",
                "late enabled",
                "child destroyed",
                "late disabled",
                "late destroyed",
            ],
            Calls
        );
        Assert.Equal(0, refuge.Transform.ChildCount);
        Assert.Equal([refuge], Scenes.Active.Roots);
        Calls.Clear();
        Runtime.Frame(0.02f);
        Assert.Empty(Calls);
        Assert.Empty(Log.Errors);

        static IEnumerator Endless()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void A_created_call_may_switch_its_object_off_and_a_disabled_call_may_switch_it_on_again()
    {
        var target = new SceneObject("target");
        target.SetActive(false);
        var first = target.AddComponent<Scripted>();
        var second = target.AddComponent<Scripted>();
        (first.Alias, second.Alias) = ("first", "second");
        first.OnCreated = () => target.SetActive(false);
        target.SetActive(true);
        Assert.Equal(["first created"], Calls);
        target.SetActive(true);
        Assert.Equal(["first created", "second created", "first enabled", "second enabled"], Calls);

        Calls.Clear();
        first.OnDisabled = () => target.SetActive(true);
        target.SetActive(false);
        Assert.Equal(["first disabled", "first enabled"], Calls);
        Calls.Clear();
        Runtime.Frame(0);
        Assert.Equal(["first started", "second started", "second tick", "first tick"], Calls.Take(4));
    }

    [Fact]
    public void Nothing_ticks_before_its_start()
    {
        var maker = Make("maker");
        maker.OnTick = () =>
        {
            maker.OnTick = null;
            Make("made");
        };
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        Assert.Equal(
            ["made created", "made enabled", "made started", "made tick", "made after"],
            Calls.Where(call => call.StartsWith("made", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void A_scene_change_destroys_all_old_objects_together_before_it_makes_the_new_ones_and_spares_the_kept()
    {
        Resources.AddText("Old", Scene("a", "b"));
        Resources.AddText("New", Scene("c", "d"));
        Scenes.Load("Old");
        Runtime.Frame(0);
        var kept = Make("kept");
        Scenes.Keep(kept.SceneObject);
        Calls.Clear();
        var load = Scenes.Load("New");
        Assert.False(load.Done);
        Runtime.Frame(0);
        Assert.Equal(
            "a disabled,b disabled,a destroyed,b destroyed,"
                + "c created,d created,c enabled,d enabled,kept started,c started,d started",
            string.Join(',', Calls.Take(11))
        );

        var unknown = Scenes.LoadAdditive("Nowhere");
        var added = Scenes.LoadAdditive("Old");
        Runtime.Frame(0);
        Assert.True(unknown is { Done: true, Failed: true } && added is { Done: true, Failed: false });
        Assert.Contains(ExpectedErrors(), error => error.Contains("Nowhere"));
        Calls.Clear();
        Scenes.Unload("Old");
        Runtime.Frame(0);
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], Calls.Take(4));
        Assert.True(Alive(kept));

        static string Scene(string first, string second) =>
            $$"""{ "scene": { "{{first}}": { "components": { "Scripted": {} } }, "{{second}}": { "components": { "Scripted": {} } } } }""";
    }

    [Fact]
    public void Quit_reaches_everything_while_all_is_alive_and_whatever_one_of_them_throws()
    {
        var asleep = Make("asleep");
        asleep.SceneObject.SetActive(false);
        var never = new SceneObject("never");
        never.SetActive(false);
        never.AddComponent<Scripted>();
        Make("thrower").OnQuit = () => throw new InvalidOperationException("on purpose");
        Make("last").OnQuit = () => Assert.True(Alive(asleep));
        Calls.Clear();
        Runtime.Quit();
        Runtime.Quit();
        Assert.Equal(["asleep quits", "thrower quits", "last quits"], Calls);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void No_pose_ever_holds_what_is_not_a_number()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new Vector3(1, 2, 3);
        parent.LocalScale = new Vector3(1e-40f, 0, float.NaN);
        child.Position = new Vector3(float.PositiveInfinity, 0, 0);
        child.Position = Vector3.One;
        child.LocalRotation = default;
        child.LookAt(child.Position);
        var other = new SceneObject("other").Transform;
        other.LocalPosition = new Vector3(3e38f);
        other.SetParent(parent);
        other.SetParent(null);
        parent.LocalPosition = new Vector3(3e38f);
        child.LocalPosition = new Vector3(3e38f);
        foreach (var one in new[] { parent, child, other })
        foreach (var part in new[] { one.Position, one.LocalPosition, one.LossyScale, one.LocalScale })
            Assert.True(float.IsFinite(part.X) && float.IsFinite(part.Y) && float.IsFinite(part.Z), $"{one}: {part}");
        Assert.Equal(Quaternion.Identity, child.LocalRotation);
    }

    private static Scripted Make(string name, Component? parent = null) =>
        new SceneObject(name, parent?.Transform).AddComponent<Scripted>();
}
