/*
 * Checks the ways to run callbacks each frame: named groups whose order a handler configures,
 * listener objects, and the static updater's event. Tests register callbacks that add a word to a
 * list, run frames by hand and compare the list, which shows order, repeats and omissions at once.
 * Several callbacks throw or change registrations while they run, because the rest of the tick
 * must survive both.
 */
namespace Tests;

public sealed class UpdateTests : EngineTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Update_groups_run_in_configured_order_on_every_tick_that_lists_them()
    {
        // A is listed twice in one tick but runs once, and the empty id becomes a null entry that
        // is passed over. B is listed in both ticks, so "b" appears twice.
        var handler = Handler(frame: ["A", "", "A", "B"], afterFrame: ["B"]);
        handler.RegisterConfiguredUpdate("B", default, () => _calls.Add("b"));
        handler.RegisterConfiguredUpdate("A", default, () => throw new InvalidOperationException("broken"));
        handler.RegisterConfiguredUpdate("A", default, () => _calls.Add("a"));
        handler.RegisterConfiguredUpdate("unlisted", default, () => _calls.Add("never"));

        Runtime.Frame(0.01f);

        Assert.Equal(["a", "b", "b"], _calls);
        // The throwing callback is logged once and does not keep "a", registered after it in the
        // same group, from running.
        Assert.Contains("broken", Assert.Single(ExpectedErrors()));
    }

    [Fact]
    public void Unregistering_applies_on_the_next_tick_and_joining_the_running_group_on_the_next_frame()
    {
        var handler = Handler(frame: ["A"], afterFrame: ["A"]);
        Action late = () => _calls.Add("late");
        // The lambda below refers to this variable, so it must hold a value before the lambda is
        // created.
        Action once = () => { };
        once = () =>
        {
            _calls.Add("once");
            handler.UnregisterConfiguredUpdate("A", once);
            handler.RegisterConfiguredUpdate("A", default, late);
        };
        handler.RegisterConfiguredUpdate("A", default, once);
        // The handler does not merge equal callbacks: registered twice, the callback runs twice
        // and in turn registers the other one twice.
        handler.RegisterConfiguredUpdate("A", default, once);

        Runtime.Frame(0.01f);
        // Changes made during the first tick leave that tick alone. By the second tick of the same
        // frame "once" is gone and both "late" entries run.
        Assert.Equal(["once", "once", "late", "late"], _calls);
    }

    [Fact]
    public void Listener_registered_repeatedly_runs_once_per_tick_until_unregistered()
    {
        // The listeners below register with StaticUpdater.Instance, so an updater has to exist
        // first.
        new SceneObject().AddComponent<StaticUpdater>();
        var handler = Handler(frame: ["A"], afterFrame: []);
        var every = new UpdateListener { onInvoked = () => _calls.Add("frame") };
        var after = new LateUpdateListener { onInvoked = () => _calls.Add("after") };
        var step = new FixedUpdateListener { onInvoked = () => _calls.Add("step") };
        var group = new UpdateListener { onInvoked = () => _calls.Add("group") };
        // Stores the handler and group key that RegisterTryDefaults uses later, since that call
        // takes no arguments.
        group.SetDefault(handler, "test", Key("A"));

        // The second pass repeats each registration and must have no effect, so each word is
        // expected once.
        for (var i = 0; i < 2; i++)
        {
            every.RegisterTry(StaticUpdater.Instance!);
            after.RegisterTry(StaticUpdater.Instance!);
            step.RegisterTry(StaticUpdater.Instance!);
            group.RegisterTryDefaults();
        }
        Runtime.Frame(0.02f);
        Assert.Equal(["step", "frame", "group", "after"], _calls);

        every.UnregisterTry();
        after.UnregisterTry();
        step.UnregisterTry();
        group.UnregisterTry();
        Runtime.Frame(0.02f);
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void Unsubscribing_during_a_static_update_does_not_skip_other_callbacks()
    {
        new SceneObject().AddComponent<StaticUpdater>();
        Action leaving = () => { };
        leaving = () =>
        {
            _calls.Add("leaving");
            // Removes the callback from the event while the event is being raised. The callbacks
            // behind it must still run in this frame, and "leaving" must be missing from the next.
            StaticUpdater.onUpdate -= leaving;
        };
        StaticUpdater.onUpdate += leaving;
        StaticUpdater.onUpdate += () => throw new InvalidOperationException("broken");
        StaticUpdater.onUpdate += () => _calls.Add("staying");

        Runtime.Frame(0.01f);
        Runtime.Frame(0.01f);
        Assert.Equal(["leaving", "staying", "staying"], _calls);
        ExpectError("broken");
    }

    [Fact]
    public void Update_field_registers_once_in_a_group_from_a_shared_config()
    {
        var config = new UpdateHandlerConfig();
        // The groups are copied from one handler into a config and from there into a second
        // handler. The second takes them before it is initialized.
        Handler(frame: [], afterFrame: ["A"]).SaveToConfig(config);
        var handler = Authored.Make<ConfiguredUpdateHandler>();
        handler.ApplyFromConfig(config);
        handler.InitializeIfNot();
        var field = Authored.With(new ConfiguredUpdateField(), "_updateKey", new GenericKey { ID = "A" });
        Action callback = () => _calls.Add("tick");

        field.RegisterUpdate(handler, callback);
        // Registering through a field is not repeated, unlike registering with the handler
        // directly, so one frame gives one "tick".
        field.RegisterUpdate(handler, callback);
        Frames(1);
        field.UnregisterUpdate(handler, callback);
        Frames(1);

        Assert.Equal(["tick"], _calls);
    }

    private static ConfiguredUpdateHandler Handler(string[] frame, string[] afterFrame)
    {
        var handler = new SceneObject().AddComponent<ConfiguredUpdateHandler>();
        // The lists are written before InitializeIfNot so that the handler already has its groups
        // when it initializes.
        Authored.With(handler, "_updateConfiguration", Keys(frame));
        Authored.With(handler, "_lateUpdateConfiguration", Keys(afterFrame));
        handler.InitializeIfNot();
        return handler;
    }

    /// <summary>
    /// An empty id stands for a null list entry, which lets a test include an unset key.
    /// </summary>
    private static List<GenericKey> Keys(string[] ids) => [.. ids.Select(id => id == "" ? null! : Key(id))];

    private static GenericKey Key(string id) => new() { ID = id };
}
