/*
 * Tests the variables of graph blackboards and the ways they leave the graph: copying to and from
 * a framework board, import from a global board, and saving to disk. Global spawns a global board
 * under T/Saved with an authored Count of 3, so another value on a new board shows that saved data
 * was loaded. The other tests build their graph with Start and reach its variables through
 * Variable.
 */
using System.IO;
using Vantor.Flowix;

namespace Tests;

public sealed class GraphBlackboardTests : GraphTest
{
    private const string Count = """ "Count": { "type": "Variable<int>", "value": 3 } """;

    /// <summary>
    /// Runs before each test, because several of them use the same saved key and a value left by
    /// one could show up in another.
    /// </summary>
    public GraphBlackboardTests() => TestFiles.Forget();

    [Fact]
    public void Delegators_can_change_or_veto_a_write_but_the_lock_blocks_nothing()
    {
        Start("", Count);
        var count = Variable<int>("Count");
        var changes = new List<int>();
        count.onVariableValueChanged += changes.Add;
        count.RegisterChangeDelegator(result =>
            (result.ShouldChange, result.FinalValue) = (result.NewValue > 0, result.NewValue * 2)
        );
        count.AllMustBeDelegated = count.IsLocked = true;

        // The delegator vetoes -1 and turns 5 into 10. SetValue isn't doubled to 20, and as the
        // value is already 10 it raises nothing. BoxedValue passes the veto too, so -2 is stored
        // and reported, and SetNonTraced stores 8 without an event.
        count.Value = -1;
        count.Value = 5;
        count.SetValue(10);
        count.BoxedValue = -2;
        count.SetNonTraced(8);
        Assert.Equal([10, -2], changes);
        Assert.Equal(8, count.Value);
    }

    [Fact]
    public void The_equalizer_copies_framework_writes_into_the_graph_and_not_back()
    {
        Start(
            "",
            Count,
            """
            "ConfigurableBlackboard": {},
            "BlackboardEqualizerState": { "_FlowixBlackboard": ".", "_vantorBlackboard": ".", "_equalizedFromFlowixToVantor": ["T/Count"] },
            """
        );
        // Connecting first carries the graph's 3 over to the framework variable. From then on
        // writes travel the other way: 4 reaches the graph, but the graph's 5 leaves the framework
        // at 4.
        Graph.GetComponent<Game.BlackboardEqualizerState>()!.Connect();
        var framework = Asset<intCVK>("Count").Get(Graph.GetComponent<ConfigurableBlackboard>())!;
        Assert.Equal(3, framework.Value);
        framework.Value = 4;
        Assert.Equal(4, Variable<int>("Count").Value);
        Variable<int>("Count").Value = 5;
        Assert.Equal(4, framework.Value);
    }

    [Fact]
    public void A_global_blackboard_is_saved_also_when_its_predecessor_is_destroyed_late()
    {
        // Both boards live under the same key for a moment, as when a new scene loads before the
        // old one is gone. Removing the old one must not take its successor out of saving, or the
        // 9 would be lost.
        var (old, next) = (Global(), Global());
        DestroyNow(old.SceneObject);
        next.GetBoxed("Count")!.BoxedValue = 9;
        Runtime.Pause(true);
        DestroyNow(next.SceneObject);

        Assert.Equal(9, Global().GetBoxed("Count")!.BoxedValue);
    }

    [Fact]
    public void The_write_node_reports_success_only_when_the_file_was_written()
    {
        // The write node finds its board by key, so the board has to exist before the node is
        // entered.
        Global();
        Start(""" "Write": { "type": "WriteGlobalBlackboardDataNode", "BlackboardKeys": ["T/Saved"] } """);
        Enter("Write");
        var file = Assert.Single(Directory.GetFiles(Application.DataPath, "*Saved*", SearchOption.AllDirectories));
        File.Delete(file);
        // A directory with the file's name makes the second write fail. The success line must then
        // appear once for two entries.
        Directory.CreateDirectory(file);
        Enter("Write");

        Assert.Single(Log.Lines, line => line.Text == "Written game data");
        Assert.NotEmpty(ExpectedErrors());
    }

    [Fact]
    public void The_game_mode_owner_imports_on_greet_and_runs_from_start_to_finalize()
    {
        Global().GetBoxed("Count")!.BoxedValue = 9;
        Start(
            "",
            Count,
            """ "GameModeGraphOwner": { "_graphOwner": ".", "_blackboard": ".", "_importedKeys": ["T/Other", "T/Count"] }, """
        );
        // Start already runs the graph. Stopping it lets the test see that greeting imports values
        // without starting it.
        Graph.StopGraph(true);
        var owner = Graph.GetComponent<GameModeGraphOwner>()!;

        owner.OnGameModeGreet(false);
        // T/Other isn't on the global board. It stands first in the list to show that its error
        // doesn't keep T/Count from being imported.
        ExpectError("Couldn't find blackboards for Other");
        Assert.Equal((9, false), (Variable<int>("Count").Value, Graph.IsRunning));
        owner.OnGameModeStart(false);
        Assert.True(Graph.IsRunning);
        owner.OnGameModeFinalize(false);
        Assert.False(Graph.IsRunning);
    }

    [Fact]
    public void The_application_saves_the_progress_in_the_frame_in_which_a_level_is_counted()
    {
        new GameRun("", "").Start().RunUntil("Started");
        GameRun.Raise("LevelLoop/Skip");
        // One frame is enough for the application to notice the new level count and save it.
        Runtime.Frame(0.1f);

        // A reset simulates a crash: nothing is saved on exit.
        Runtime.Reset();
        GameRun.Open();
        GameRun.Run(1);
        Assert.Equal(1, GameRun.Progress("LevelIndex"));
    }

    [Fact]
    public void A_task_stores_the_global_variable_itself_and_not_its_value()
    {
        var global = Global();
        var graph = InlineTemplate.Spawn(
            """
            "components": {
                "Blackboard": { "_variables": { "Found": { "type": "Variable<IVariable>" } } },
                "StateGraphController": { "_states": { "Only": { "Actions": [
                    { "type": "GetBlackboardVariable", "Blackboard": "T/Saved", "VariableKey": "T/Count", "SetValue": "$Found" }
                ] } } }
            }
            """
        );
        // Gives the state graph time to enter its state and run the action. Found is typed as
        // IVariable, so it can hold the variable itself.
        Frames(2);
        Assert.Same(global.GetBoxed("Count"), graph.GetComponent<Blackboard>()!.GetBoxed("Found")!.BoxedValue);
    }

    /// <summary>
    /// Each call spawns another board under the same key. With two dollar signs, single braces stay
    /// JSON and only the double ones insert Count.
    /// </summary>
    private static GlobalBlackboard Global() =>
        InlineTemplate
            .Spawn(
                $$""" "components": { "GlobalBlackboard": { "_blackboardKey": "T/Saved", "_variables": { {{Count}} } } } """
            )
            .GetComponent<GlobalBlackboard>()!;
}
