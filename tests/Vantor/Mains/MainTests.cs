/*
 * Checks the life cycle of mains: numbering, initialize, begin, stop, destruction and tags. Events
 * are written with a flag to the static Calls list by Record, while states attached to a main
 * write to RecordingState.Calls; both are cleared before each test. Several tests make a state or
 * listener interfere in the middle of a transition, by throwing or by calling begin or stop again,
 * and then check that order and cleanup still hold.
 */
namespace Tests;

public sealed class MainTests : EngineTest
{
    private static readonly List<string> Calls = [];

    public MainTests()
    {
        Calls.Clear();
        RecordingState.Calls.Clear();
    }

    [Fact]
    public void Mains_are_numbered_on_creation_and_leave_their_groups_when_destroyed()
    {
        var mains = "ABC".Select(name => new SceneObject(name.ToString()).AddComponent<CustomMainBehaviour>()).ToList();
        DestroyNow(mains[0].SceneObject);
        mains.Add(new SceneObject("D").AddComponent<CustomMainBehaviour>());

        // The number is one more than the mains that exist at creation. After A is destroyed two
        // are left, so D gets 3, the same number as C.
        Assert.Equal(["B2", "C3", "D3"], VMainUtility.GetGlobalList("Existing")!.Select(main => main.Name));
    }

    [Fact]
    public void Main_leaves_its_groups_even_if_its_state_throws_on_destruction()
    {
        var main = new SceneObject("Guard").AddComponent<OrdynMain>();
        var running = RecordingState.Named("Running");
        // Runs when destruction makes the running state exit, in the middle of the main's own
        // cleanup.
        running.WhenExited = () => throw new InvalidOperationException("test");
        Authored.With(main, "_running", running);
        main.InitializeIfNot();
        main.BeginIfNot();
        // Gives the registry something to remove, so that the check for leftover data means
        // something.
        MBDataSetRegistry<StringDataSet>.AddData(main, new());

        DestroyNow(main.SceneObject);

        Assert.Empty(VMainUtility.GetGlobalList("Existing")!);
        Assert.False(MBDataSetRegistry<StringDataSet>.ContainsData(main));
        ExpectError("InvalidOperationException: test");
    }

    [Fact]
    public void Main_initialized_on_an_inactive_object_leaves_the_registries_when_destroyed()
    {
        var guard = new SceneObject("Guard");
        // The main is initialized by an explicit call and its object is never active, so leaving
        // the registries cannot depend on activation.
        guard.SetActive(false);
        var main = guard.AddComponent<CustomMainBehaviour>();
        main.InitializeIfNot();
        MBDataSetRegistry<StringDataSet>.AddData(main, new());
        var group = new SceneObject("Group").AddComponent<MainBehaviourGroup>();
        group.AddMain(main);

        DestroyNow(guard);

        Assert.Empty(group.Mains);
        Assert.False(MBDataSetRegistry<StringDataSet>.ContainsData(main));
    }

    [Theory]
    [InlineData(typeof(OrdynMain), "exited state")]
    [InlineData(typeof(OrdynMain), "listener")]
    [InlineData(typeof(MonoActor), "exited state")]
    [InlineData(typeof(MonoActor), "listener")]
    public void Main_that_is_begun_while_it_stops_begins_again_after_it_has_stopped(Type kind, string begunBy)
    {
        var sceneObject = new SceneObject("Main");
        var main = (MainBehaviour)sceneObject.AddComponent(kind);
        var (first, second) = (RecordingState.Named("first"), RecordingState.Named("second"));
        if (main is MonoActor)
        {
            Authored.With(sceneObject.AddComponent<RelationObject>(), "_mainObject", main);
            Authored.With(main, "_vantorVariableBlackboard", sceneObject.AddComponent<ConfigurableBlackboard>());
            Authored.With(main, "_overridePools", true);
            Authored.With(main, "_stopMeansSetActiveFalse", true);
            // With two states, the exit of the first calls Restart while the second is still
            // running, so the new begin has to wait for the second one too.
            Authored.With(
                main,
                "_runningStates",
                new List<StateField>
                {
                    new() { MonoState = first },
                    new() { MonoState = second },
                }
            );
        }
        else
        {
            Authored.With(main, "_stopActions", CustomMainBehaviour.StopActions.SetActiveFalse);
            Authored.With(main, "_running", first);
        }
        // Limits the restart to the first stop; otherwise the final StopIfNot would start the main
        // again.
        var restarts = 0;
        if (begunBy == "listener")
            main.onMainStop += _ => Restart();
        else
            first.WhenExited = Restart;
        main.onMainBegin += _ => Record("begin", main.IsRunning);
        // Records whether a state is still running; "stop False" means they had all exited by
        // then.
        main.onMainStop += _ => Record("stop", first.IsRunning || second.IsRunning);
        main.InitializeIfNot();
        main.BeginIfNot();

        main.StopIfNot();

        // The type test binds tighter than ==, so this expects the second state to run for a
        // MonoActor and not for an OrdynMain, which never received it.
        Assert.True(main.IsRunning && first.IsRunning && second.IsRunning == main is MonoActor);
        Assert.True(sceneObject.ActiveSelf);
        // Nothing restarts the main this time, so it stays stopped and its object ends up
        // inactive.
        main.StopIfNot();
        Assert.False(main.IsRunning || first.IsRunning || second.IsRunning || sceneObject.ActiveSelf);
        Assert.Equal(["begin True", "stop False", "begin True", "stop False"], Calls);

        void Restart()
        {
            if (restarts++ == 0)
                main.BeginIfNot();
        }
    }

    [Fact]
    public void Main_life_cycle_calls_are_idempotent_and_run_in_order()
    {
        var sceneObject = new SceneObject("Main");
        var main = sceneObject.AddComponent<OrdynMain>();
        Authored.With(main, "_initialize", RecordingState.Named("initialize"));
        Authored.With(main, "_running", RecordingState.Named("running"));
        Authored.With(main, "_stopActions", CustomMainBehaviour.StopActions.SetActiveFalse);
        main.onAllowAdditionalDataOnInitialize += _ => Record("additional", main.IsDataPrepared);
        main.onMainDataReady += _ => Record("ready", main.IsDataPrepared);
        main.onMainBegin += _ => Record("begin", main.IsRunning);
        main.onMainStop += _ => Record("stop", main.IsRunning);
        main.onDestroyMain += _ => Record("destroy", main.IsBeingDestroyed);
        main.requestRemoveData += _ => Record("remove data", true);

        // The second round must add no entries, as the main is already initialized and running.
        for (var i = 0; i < 2; i++)
        {
            main.InitializeIfNot();
            main.BeginIfNot();
        }
        main.StopIfNot();
        main.StopIfNot();
        Assert.False(sceneObject.ActiveSelf);
        // Beginning again also reactivates the object that the stop has switched off.
        main.BeginIfNot();
        Assert.True(sceneObject.ActiveSelf);
        // The main is running when it is destroyed, so it stops first, then reports its
        // destruction and asks for its data to be removed last.
        DestroyNow(sceneObject);

        Assert.Equal(
            [
                "additional False",
                "ready True",
                "begin True",
                "stop False",
                "begin True",
                "stop False",
                "destroy True",
                "remove data True",
            ],
            Calls
        );
        // The initialize state is entered and left once, while the running state goes through two
        // rounds, one for each begin.
        Assert.Equal(
            ["+initialize", "-initialize", "+running", "-running", "+running", "-running"],
            RecordingState.Calls.Where(call => !call.StartsWith("+main"))
        );
    }

    [Fact]
    public void Main_stopped_by_its_own_running_state_does_not_report_a_begin_afterwards()
    {
        var main = new SceneObject("Main").AddComponent<OrdynMain>();
        // Stops the main from inside the enter of its running state, before BeginIfNot has raised
        // its event.
        Authored.With(main, "_running", RecordingState.Named("running", _ => main.StopIfNot()));
        main.onMainBegin += _ => Record("begin", main.IsRunning);
        main.onMainStop += _ => Record("stop", main.IsRunning);
        main.InitializeIfNot();

        main.BeginIfNot();

        // The begin event is left out, so listeners are not told of a begin after the stop.
        Assert.Equal(["stop False"], Calls);
    }

    [Fact]
    public void Tags_apply_after_initialization_and_raise_change_events()
    {
        var main = new SceneObject("Main").AddComponent<OrdynMain>();
        Authored.With(
            main,
            "_tagList",
            new List<GenericKey>
            {
                new() { ID = "enemy" },
                new() { ID = "enemy" },
            }
        );
        main.onTagsChanged += (_, tag) => Calls.Add(tag);
        Assert.False(main.ContainsTag("enemy"));

        main.InitializeIfNot();
        // Two keys with the same ID count as one tag.
        Assert.True(main.ContainsTag("enemy") && main.Tags.Count == 1);
        // Setting a tag that is present or clearing one that is absent changes nothing and raises
        // no event.
        main.ModifyFlagTag("enemy", true);
        main.ModifyFlagTag("burning", false);
        Assert.Empty(Calls);
        main.ModifyFlagTag("burning", true);
        // Unlike ModifyFlagTag, AddTag raises the event even though the tag is already there,
        // hence "burning" twice.
        main.AddTag("burning");
        main.ModifyFlagTag("enemy", false);
        Assert.Equal(["burning", "burning", "enemy"], Calls);
    }

    private static void Record(string what, bool flag) => Calls.Add($"{what} {flag}");
}
