/*
 * Tests single nodes and short chains by entering them and comparing the outputs that fired and
 * the values left behind. Start builds a graph from JSON nodes, variables and components; there
 * "$" binds a port to a graph variable, "<-" to another node's output and "->" to another node's
 * input, while "T/" names an asset. Watch comes before the entries to be recorded. Enter and Fired
 * return the outputs in the order they fired and start afresh, so an output is seen once.
 */
using Vantor.Flowix;

namespace Tests;

public sealed class NodeTests : GraphTest
{
    /// <summary>
    /// Members without outer braces, so a test can append more variables. Count starts at 3 and
    /// Other at the default, 0.
    /// </summary>
    private const string Numbers =
        """ "Count": { "type": "Variable<int>", "value": 3 }, "Other": { "type": "Variable<int>" } """;
    private const string Barrier =
        """ "Barrier": { "type": "Variable<EventDelegationContainer>", "value": "T/Barrier" } """;

    [Fact]
    public void Variable_nodes_read_on_every_use_and_only_SetOrCreate_raises_no_event()
    {
        Start(
            """
            "Get": { "type": "GetIVariableValue<int>", "Variable Blackboard": ".", "Custom Variable Key": "T/Count" },
            "Set": { "type": "SetIntVariable", "IVariableBlackboard": ".", "Key": "T/Count", "Value Set": "$Count" },
            "Cast": { "type": "CastVariable<int>", "IVariable Boxed": "<- Set.Variable", "Casted Key": "T/Other" },
            "Exact": { "type": "SetIVariableValueExact<int>", "IVariable": "<- Cast", "Value": 9 },
            "Unwired": { "type": "SetIVariableValue<int>" }
            """,
            Numbers,
            """ "ConfigurableBlackboard": {}, """
        );
        Watch("Set", "Exact", "Unwired");
        // The first entry creates the variable on the framework board. It must exist before a
        // listener can be attached to it.
        Assert.Equal("Out Set Or Create", Enter("Set", "Set Or Create"));
        var changes = new List<int>();
        Read<IVariable<int>>("Set", "Variable")!.onVariableValueChanged += changes.Add;

        // Set Or Create brings in the 4 silently, as Get confirms. The 5 goes through Set Value
        // and raises the event.
        Variable<int>("Count").Value = 4;
        Enter("Set", "Set Or Create");
        Assert.Equal(4, Read<int>("Get", "Value"));
        Variable<int>("Count").Value = 5;
        Assert.Equal("Out Set Value", Enter("Set", "Set Value"));
        // Exact takes its variable from Cast, which has none until it is entered. This first entry
        // therefore writes nothing but still passes the flow on. Once Cast has run, the 9 reaches
        // the same variable the listener is on, so the cast hands on the variable and not a copy.
        Assert.Equal("Out", Enter("Exact"));
        Enter("Cast");
        Enter("Exact");
        Assert.Equal([5, 9], changes);
        // No variable is wired at all, and the flow goes on just the same.
        Assert.Equal("Out", Enter("Unwired", "Set"));
    }

    [Fact]
    public void A_change_listener_survives_a_restart_and_unsubscribes_from_its_original_variable()
    {
        Start(
            """
            "Get": { "type": "GetIntVariable", "IVariableBlackboard": ".", "Key": "$Key" },
            "On": { "type": "OnIVariableChanged<int>", "IVariable": "<- Get.Variable" }
            """,
            Numbers + """, "Key": { "type": "Variable<intCVK>", "value": "T/Count" } """
        );
        Watch("On");
        // Stopping before listening has begun, or starting twice, fires no output. The second
        // start must not subscribe again either, or one change would fire twice.
        Assert.Equal("", Enter("On", "Stop Listen"));
        Assert.Equal("Out Start Listen", Enter("On", "Start Listen"));
        Assert.Equal("", Enter("On", "Start Listen"));
        // The listener was started by hand and not by the graph, yet it has to be listening again
        // after the restart.
        Restart();
        Variable<int>("Count").Value++;
        Assert.Equal("Out Changed", Fired());

        // The key now leads to another variable. The node must unsubscribe from the one it
        // subscribed to and not read its input again, or the next change of Count would still
        // fire.
        Variable<intCVK>("Key").Value = Asset<intCVK>("Other");
        Assert.Equal("Out Stop Listen", Enter("On", "Stop Listen"));
        Variable<int>("Count").Value++;
        Assert.Equal("", Fired());
    }

    [Fact]
    public void List_nodes_change_the_list_in_place_and_end_the_flow_on_an_error()
    {
        Start(
            """
            "Add": { "type": "AddIListElement<int>", "IList": "$List", "Element": 7 },
            "Remove": { "type": "RemoveIListElement<int>", "IList": "$List", "Element": 7 },
            "Third": { "type": "GetIListElement<int>", "IList": "$List", "Index": 2 },
            "Copy": { "type": "AddIListElement<int>", "IList": "$List", "Element": "<- Third.Count" },
            "Count": { "type": "GetIListCountNode<int>", "IList": "$List" },
            "Store": { "type": "AssignNode<int>", "Variable": "$Stored", "Value": "<- Count.Count" },
            "Begin": { "type": "BranchNode", "Condition": true, "True": "-> Store" }
            """,
            """ "List": { "type": "Variable<IList<int>>", "value": [7, 1] }, "Stored": { "type": "Variable<int>" } """
        );
        Watch("Add", "Remove", "Copy", "Store");
        // The list goes from [7, 1] to [7, 1, 7].
        Assert.Equal("Out Added", Enter("Add", "Add"));
        // The port named Count carries the element here: index 2 holds 7, while the list has 3
        // elements.
        Assert.Equal(7, Read<int>("Third", "Count"));
        Assert.Equal("Out Removed", Enter("Remove", "Remove"));
        // Remove takes out the first 7 it finds, so the last one stays.
        Assert.Equal([1, 7], Variable<IList<int>>("List").Value);
        // Links Copy behind Add at run time. Copy asks Third for index 2, which the cleared list
        // doesn't have after a single Add.
        Graph
            .FindNode("Add")!
            .FindPort<FlowOutput>("Out Added")!
            .Connect(Graph.FindNode("Copy")!.FindPort<FlowInput>("Add")!);
        Variable<IList<int>>("List").Value!.Clear();
        // Add has done its work, so its output fires and the 7 stays. Copy fails while reading its
        // element, so it adds nothing and its own "Out Added" is missing.
        Assert.Equal("Out Added", Enter("Add", "Add"));
        ExpectError("index 2");
        Assert.Equal([7], Variable<IList<int>>("List").Value);

        // An array is an IList<int> of fixed size, so removing from it throws. The node turns that
        // into a logged error and ends the flow.
        Variable<IList<int>>("List").Value = new[] { 7 };
        Assert.Equal("", Enter("Remove", "Remove"));
        ExpectError("can't be changed");

        // Begin isn't watched, so this "Out" belongs to Store, which has saved the array's count
        // of 1.
        Assert.Equal("Out", Enter("Begin"));
        // Without a list, Store can't get its value: it doesn't fire, and Stored keeps the 1 from
        // before.
        Variable<IList<int>>("List").Value = null;
        Assert.Equal("", Enter("Begin"));
        ExpectError("there is no list");
        Assert.Equal(1, Variable<int>("Stored").Value);
    }

    /// <summary>
    /// Outputs are named by case index, and Default fires when no case matches. Two equal cases
    /// both fire, "a" differs from "A", and a null value goes to Default even when the cases are
    /// null too.
    /// </summary>
    [Theory]
    [InlineData("int", "1", "1", "1", "0, 1")]
    [InlineData("int", "2", "1", "3", "Default")]
    [InlineData("string", "\"a\"", "\"A\"", "\"a\"", "1")]
    [InlineData("string", "null", "null", "null", "Default")]
    public void A_switch_fires_every_exactly_equal_case(
        string type,
        string value,
        string first,
        string second,
        string fired
    )
    {
        // The values go into the JSON as they are, which is why the string rows carry their own
        // quotes.
        Start(
            $$""" "Switch": { "type": "SwitchObject<{{type}}>", "Value": {{value}}, "Case 0": {{first}}, "Case 1": {{second}}, "caseCount": 2 } """
        );
        Watch("Switch");
        Assert.Equal(fired, Enter("Switch"));
    }

    [Fact]
    public void NaN_matches_NaN_but_not_inside_a_vector()
    {
        // Each switch compares a variable with itself, so only the way of comparing can make it
        // fail. A float matches even as NaN, as with float.Equals and unlike ==, but a Vector2
        // holding NaN falls to Default.
        Start(
            """
            "Float": { "type": "SwitchObject<float>", "Value": "$Float", "Case 0": "$Float", "caseCount": 1 },
            "Vector": { "type": "SwitchObject<Vector2>", "Value": "$Vector", "Case 0": "$Vector", "caseCount": 1 }
            """,
            """ "Float": { "type": "Variable<float>" }, "Vector": { "type": "Variable<Vector2>" } """
        );
        Watch("Float", "Vector");
        Variable<float>("Float").Value = float.NaN;
        Variable<Vector2>("Vector").Value = new Vector2(float.NaN, 0);
        Assert.Equal(("0", "Default"), (Enter("Float"), Enter("Vector")));
    }

    [Fact]
    public void Signal_listeners_run_inside_the_raise_and_unsubscribe_from_their_original_channel()
    {
        Start(
            """
            "On": { "type": "EventSignalListenerNode", "_eventSignal": "$Signal" },
            "Raise": { "type": "RaiseEventSignalNode", "_eventSignal": "T/Signal" },
            "Seen": { "type": "SceneObjectEventSignalListenerNode", "_eventSignal": "T/Seen" }
            """,
            """ "Signal": { "type": "Variable<EventSignalContainer>", "value": "T/Signal" } """
        );
        Watch("On", "Raise");
        // The listener's Invoked comes before the Out of the raising node, so listeners have
        // finished by the time the flow goes on.
        Assert.Equal("Invoked, Out", Enter("Raise"));
        Asset<SceneObjectEventSignalContainer>("Seen").Raise(Graph.SceneObject);
        Assert.Same(Graph.SceneObject, Read<SceneObject>("Seen", "Arg1"));

        // The restart has to unsubscribe from the channel used at the start, although the input is
        // now null. Raise still uses T/Signal directly, so a leftover subscription would show up
        // as Invoked.
        Variable<EventSignalContainer>("Signal").Value = null;
        Restart();
        Assert.Equal("Out", Enter("Raise"));
    }

    [Fact]
    public void A_delegation_waits_for_every_delegator_and_one_that_only_reported_can_unregister()
    {
        Start(
            """
            "A": { "type": "EventDelegatorNode", "_eventDelegation": "$Barrier", "Delegation Input": true },
            "B": { "type": "EventDelegatorNode", "_eventDelegation": "$Barrier" },
            "Begin": { "type": "StartDelegationNode", "_eventDelegation": "$Barrier" },
            "Done": { "type": "DelegationCompletedListenerNode", "_eventDelegation": "$Barrier" }
            """,
            Barrier
        );
        Watch("A", "Done");
        Enter("A", "Register");
        Restart();
        Assert.Equal("Out Begin", Enter("Begin"));
        // B never registered, but reporting without a true input is enough to make the delegation
        // wait for it. A's own true then gives Updated and no completion.
        Enter("B", "Update Delegation");
        Assert.Equal("Out Updated", Enter("A", "Update Delegation"));

        // Unregistering withdraws B's report. The next report from A completes the delegation, and
        // the completion reaches the listener before A fires Updated.
        Enter("B", "Unregister");
        Assert.Equal("Out Complete, Invoked, Out Updated", Enter("A", "Update Delegation"));
    }

    [Fact]
    public void Increasing_the_level_wraps_the_loaded_index_and_resets_the_attempts()
    {
        Start(
            """
            "Up": { "type": "IncreaseLevelNode", "Level List Config": "T/Levels", "LevelIndex": 2, "CurrentAttemptCount": 4 },
            "Get": { "type": "GetLevelNode", "Level Config": "T/Levels", "Current Level Index": 7 },
            "Again": { "type": "DetectAttemptNode", "PreviousLevelIndex": 5, "CurrentLevelIndex": 5, "CurrentAttemptIndex": "$Count" }
            """,
            Numbers
        );
        // Up counts level 2 as completed and moves on to 3; the 4 attempts move to the completed
        // level and the current count returns to 0. Again sees the same level twice and raises the
        // bound Count from 3 to 4.
        Enter("Up");
        Enter("Get");
        Enter("Again");
        var up = (IncreaseLevelNode)Graph.FindNode("Up")!;
        // The order matches the expected numbers below. The loaded index is kept apart from the
        // counted one: 0 against 3 here.
        GraphParameter<int>[] counters =
        [
            up.LoadedLevelIndex,
            up.LevelIndex,
            up.LevelCount,
            up.LatestCompletedLevelIndex,
            up.LatestCompletedLevelAttemptCount,
            up.CurrentAttemptCount,
        ];
        Assert.Equal([0, 3, 4, 2, 4, 0], counters.Select(counter => counter.Value));
        // Index 7 lies beyond the 4 levels and still yields a level name.
        Assert.Equal(("Galleries/States", 4), (Read<string>("Get", "Level"), Variable<int>("Count").Value));
    }

    [Fact]
    public void A_load_node_is_busy_while_it_loads_and_free_after_a_rejected_request()
    {
        // Makes a scene named Extra loadable without a file.
        Resources.AddText("Extra", """{ "scene": { "Thing": {} } }""");
        Start(
            """ "Load": { "type": "LoadSceneAdditiveNode", "Scene Name": "$Scene" } """,
            """ "Scene": { "type": "Variable<string>", "value": "Unknown" } """
        );
        Watch("Load");
        Enter("Load", "Try Load");
        // The unknown scene is given time to finish, which it must not do.
        Frames(3);
        Assert.DoesNotContain("Finished", Fired());
        ExpectError("Unknown");

        Variable<string>("Scene").Value = "Extra";
        // This entry starts only if the failed request has set the node free again.
        Assert.Equal("While Loading, Started", Enter("Load", "Try Load"));
        // The first load is still under way, so this request is refused with an error and no
        // output. It doesn't disturb the load, which finishes below.
        Assert.Equal("", Enter("Load", "Try Load"));
        ExpectError("Already loading");
        Frames(3);
        Assert.Equal(("Finished", true), (Fired(), Scenes.IsLoaded("Extra")));
    }

    [Fact]
    public void A_second_wait_replaces_the_first()
    {
        Start(
            """ "Wait": { "type": "WaitForCondition", "Condition": "$Flag", "Expected": true } """,
            """ "Flag": { "type": "Variable<bool>" } """
        );
        Watch("Wait");
        Enter("Wait");
        // The second entry takes the place of the first wait. That is why Out Finished appears
        // once below and not twice.
        Enter("Wait");
        Frames(2);
        Assert.Equal("", Fired());
        Variable<bool>("Flag").Value = true;
        Frames(2);
        Assert.Equal("Out Finished", Fired());
        // With the condition already met, the node finishes within the entry and needs no frame.
        Assert.Equal("Out Start, Out Finished", Enter("Wait"));

        Variable<bool>("Flag").Value = false;
        var wait = Graph.FindNode("Wait")!;
        // The handmade input stops the graph from inside Out Start, while the wait is still being
        // entered. The node must not go on to wait after that, or it would finish in the restarted
        // graph once the flag is true.
        wait.FindPort<FlowOutput>("Out Start")!.Connect(new FlowInput(wait, "", _ => Graph.StopGraph(true)));
        Enter("Wait");
        Graph.StartGraph();
        Variable<bool>("Flag").Value = true;
        Frames(2);
        Assert.Equal("", Fired());
    }

    /// <summary>
    /// The actor's faction is Red. The second row differs in case only; the third asks for a tag
    /// container that the actor hasn't been given.
    /// </summary>
    [Theory]
    [InlineData("Red", false, "Out")]
    [InlineData("red", false, "")]
    [InlineData("Red", true, "")]
    public void An_actor_is_detected_by_its_exact_faction_and_tag(string faction, bool needsTag, string fired)
    {
        Start(
            $$""" "Detect": { "type": "DetectActor", "SceneObject": ".", "FactionCVK": "T/Faction", "Faction": "{{faction}}", "RequireTagContainer": {{(needsTag ? "true" : "false")}} } """,
            components: """ "ConfigurableBlackboard": {}, "MonoActor": { "_vantorVariableBlackboard": "." }, """
        );
        // The board comes to life with the graph, so the faction is installed after Start and
        // before the node reads it.
        Graph.GetComponent<ConfigurableBlackboard>()!.Install(Asset<stringCVK>("Faction"), "Red");
        Watch("Detect");
        Assert.Equal(fired, Enter("Detect"));
    }

    [Fact]
    public void A_tag_comparison_is_case_sensitive_and_can_drive_the_haptics_switch()
    {
        Start(
            """
            "Tag": { "type": "CompareColliderTagNode", "Collider": ".", "Required Tag": "Enemy" },
            "Haptics": { "type": "ToggleVibration", "Is Active": "<- Tag" }
            """,
            components: """ "BoxCollider": {}, """
        );
        // Haptics asks Tag again on each entry, so changing the tag between entries is enough. The
        // near miss comes first, so the switch is seen both off and on.
        foreach (var (tag, isEnabled) in new[] { ("enemy", false), ("Enemy", true) })
        {
            Graph.SceneObject.Tag = tag;
            Enter("Haptics");
            Assert.Equal(isEnabled, Services.Haptics.IsEnabled);
        }
    }

    [Fact]
    public void A_log_node_writes_its_text_and_a_camera_node_ends_the_flow()
    {
        Start(
            """
            "Log": { "type": "DebugLogNode", "Log Text": "reached" },
            "Camera": { "type": "InjectCameraAsOverlay", "Overlay Camera": "." },
            "Test": { "type": "TestEventNode" }
            """,
            components: """ "Camera": {}, """
        );
        Watch("Log", "Camera", "Test");
        List<string> lines = [];
        // Kept in a variable so that the same delegate can be removed again. Left attached, it
        // would go on recording lines after this check.
        Action<LogLine> record = line => lines.Add(line.Text);
        Log.LineAdded += record;
        Assert.Equal("Out", Enter("Log"));
        Log.LineAdded -= record;
        Assert.Equal(["reached"], lines);
        // The camera node has no output to fire. The two frames after it also show that the
        // watched Test node doesn't fire by itself.
        Assert.Equal("", Enter("Camera"));
        Frames(2);
        Assert.Equal("", Fired());
    }

    [Fact]
    public void A_cancelled_delegation_notifies_its_delegators_and_never_completes()
    {
        Start(
            """
            "A": { "type": "EventDelegatorNode", "_eventDelegation": "$Barrier", "Delegation Input": true },
            "Begin": { "type": "StartDelegationNode", "_eventDelegation": "$Barrier" },
            "Cancel": { "type": "CancelDelegationNode", "_eventDelegation": "$Barrier" },
            "Cancelled": { "type": "DelegationCancelledListenerNode", "_eventDelegation": "$Barrier" },
            "Done": { "type": "DelegationCompletedListenerNode", "_eventDelegation": "$Barrier" }
            """,
            Barrier
        );
        // Registering and beginning come before Watch, so their outputs stay out of the results.
        Enter("A", "Register");
        Enter("Begin");
        Watch("A", "Cancelled", "Done");
        Assert.Equal("Out Cancelled, Invoked", Enter("Cancel"));
        // A reports true, which would complete a running delegation. After the cancel it fires
        // Updated alone, with neither Complete nor the Invoked of Done.
        Assert.Equal("Out Updated", Enter("A", "Update Delegation"));
    }
}
