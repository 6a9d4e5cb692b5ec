/*
 * Checks the normal order of callbacks from activation to destruction, and that an exception in
 * one component leaves the others running. Scripted components log each call to a shared static
 * list, which the constructor empties before each test.
 */
namespace Tests;

public sealed class LifeCycleTests : EngineTest
{
    private static List<string> Calls => Scripted.Calls;

    public LifeCycleTests()
    {
        Calls.Clear();
    }

    [Fact]
    public void Callbacks_run_in_order_and_wait_until_an_inactive_object_is_activated()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.Transform);
        // Deactivated before the components are added, so their created calls wait for the
        // activation. Each phase then covers the whole hierarchy, parent first, before the next
        // one begins.
        parent.SetActive(false);
        parent.AddComponent<Scripted>();
        child.AddComponent<Scripted>();
        Assert.Empty(Calls);

        parent.SetActive(true);
        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], Calls);
        Calls.Clear();

        Runtime.Frame(0.016f);
        Assert.Equal(
            ["parent started", "child started", "parent tick", "child tick", "parent after", "child after"],
            Calls
        );
        Calls.Clear();

        Destroy(parent);
        // Destroy only marks the objects, so the following frame still ticks both before it
        // disables and destroys them.
        Assert.True(Alive(child) && child.IsDestroyPending);
        Runtime.Frame(0.016f);
        Assert.Equal(
            [
                "parent tick",
                "child tick",
                "parent after",
                "child after",
                "parent disabled",
                "child disabled",
                "parent destroyed",
                "child destroyed",
            ],
            Calls
        );
        Assert.False(Alive(child));
        Assert.Equal("child", child.Name);
    }

    [Fact]
    public void Exception_in_one_callback_is_logged_and_does_not_stop_the_others()
    {
        // This object is made first, so its exception comes before the good one's tick.
        new SceneObject("bad").AddComponent<Scripted>().OnTick = () =>
            throw new InvalidOperationException("on purpose");
        new SceneObject("good").AddComponent<Scripted>();
        Runtime.Frame(0.016f);
        Assert.Contains("good tick", Calls);
        Assert.Contains(ExpectedErrors(), line => line.Contains("on purpose"));
    }
}
