namespace Tests;

public sealed class LifeCycleTests
{
    private static readonly List<string> Calls = [];

    public LifeCycleTests()
    {
        Runtime.Reset();
        Calls.Clear();
    }

    [Fact]
    public void Calls_come_in_order_and_an_inactive_object_waits_for_its_activation()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.Transform);
        parent.SetActive(false);
        parent.AddComponent<Teller>();
        child.AddComponent<Teller>();
        Assert.Empty(Calls);

        parent.SetActive(true);
        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], Calls);
        Calls.Clear();

        Runtime.Frame(0.016f);
        Assert.Equal(["parent started", "child started", "parent tick", "child tick"], Calls);
        Calls.Clear();

        Destroy(parent);
        Assert.True(Alive(child) && child.IsDestroyPending);
        Runtime.Frame(0.016f);
        Assert.Equal(
            ["parent tick", "child tick", "parent disabled", "child disabled", "parent destroyed", "child destroyed"],
            Calls
        );
        Assert.False(Alive(child));
        Assert.Equal("child", child.Name);
    }

    [Fact]
    public void An_exception_in_one_call_is_logged_and_stops_no_other()
    {
        new SceneObject("bad").AddComponent<Thrower>();
        new SceneObject("good").AddComponent<Teller>();
        Runtime.Frame(0.016f);
        Assert.Contains("good tick", Calls);
        Assert.Contains(Log.Errors, line => line.Contains("on purpose"));
    }

    private sealed class Teller : Component, IFrameTick
    {
        public void FrameTick() => Calls.Add($"{Name} tick");

        protected override void WhenCreated() => Calls.Add($"{Name} created");

        protected override void WhenEnabled() => Calls.Add($"{Name} enabled");

        protected override void WhenStarted() => Calls.Add($"{Name} started");

        protected override void WhenDisabled() => Calls.Add($"{Name} disabled");

        protected override void WhenDestroyed() => Calls.Add($"{Name} destroyed");
    }

    private sealed class Thrower : Component, IFrameTick
    {
        public void FrameTick() => throw new InvalidOperationException("on purpose");
    }
}
