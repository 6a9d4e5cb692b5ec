/*
 * Tests how flow graphs are loaded, run, stopped and copied. Most tests splice the shared JSON
 * fragments into a graph, start it, enter it at a node and read the Count variable to see how
 * often the increment ran. Others check that a bad node or an endless loop is reported without
 * stopping the rest, and that the example in the content guide works as written.
 */
namespace Tests;

public sealed class GraphHostTests : GraphTest
{
    private const string Counter = """ "Count": { "type": "Variable<int>" } """;
    /// <summary>
    /// A flow that enters Add pulls its value from Sum, which reads Count and adds 1, so one pass
    /// raises Count by one.
    /// </summary>
    private const string Increment = """
        "Sum": { "type": "AddNode<int>", "A": "$Count", "B": 1 },
        "Add": { "type": "AssignNode<int>", "Variable": "$Count", "Value": "<- Sum" }
        """;

    /// <summary>
    /// The names are case sensitive: condition and the port in are rejected, although Condition and
    /// In exist.
    /// </summary>
    [Theory]
    [InlineData(""" "Bad": { "type": "NoSuchNode" } """, "no type NoSuchNode")]
    [InlineData(""" "Bad": { "type": "BranchNode", "condition": true } """, "no such setting")]
    [InlineData(""" "Bad": { "type": "OnStartNode", "Out": "-> Add.in" } """, "no flow input in")]
    [InlineData(""" "Bad": { "type": "OnStartNode", "Out": "-> Nowhere" } """, "no node Nowhere")]
    [InlineData(""" "Bad": { "type": "BranchNode", "Condition": "<- Sum" } """, "needs bool, but Sum.Result is int")]
    [InlineData(
        """ "Bad": { "type": "StartDelegationNode", "_eventDelegation": "T/Barrier" } """,
        "needs a graph variable"
    )]
    public void Invalid_node_is_reported_with_its_line_and_the_rest_of_the_graph_runs(string node, string message)
    {
        // The tested node stands alone on the second line of this text, which is the line number
        // that the pattern below looks for.
        Resources.AddText(
            "Broken",
            $$"""
            { "template": { "components": { "Blackboard": { "_variables": { {{Counter}} } }, "FlowGraphController": { "_graph": {
                {{node}},
                "Start": { "type": "OnStartNode", "Out": "-> Add" }, {{Increment}}
            } } } } }
            """
        );
        var copy = Instantiate(Resources.Load<SceneObject>("Broken")!);
        Frames(1);

        Assert.Matches($@"Broken\S*:2\b.*{message}", Assert.Single(Resources.Errors).ToString());
        // The start node still reaches Add once, so the invalid node hasn't kept the rest from
        // running.
        Assert.Equal(1, copy.GetComponent<GraphBlackboard>()!.GetVariable("Count")!.value);
        Assert.Single(ExpectedErrors());
    }

    /// <summary>
    /// The first case loops through flow connections, the second through values, where Self needs
    /// its own result as input.
    /// </summary>
    [Theory]
    [InlineData(""" "Loop": { "type": "CallNode", "Out": ["-> Loop", "-> Loop"] } """)]
    [InlineData(
        """ "Loop": { "type": "AssignNode<int>", "Variable": "$Count", "Value": "<- Self" }, "Self": { "type": "AddNode<int>", "A": "<- Self", "B": "<- Self" } """
    )]
    public void Endless_loop_logs_one_error_and_later_flows_still_run(string loop)
    {
        Start($$""" "Start": { "type": "OnStartNode", "Out": "-> Loop" }, {{loop}}, {{Increment}} """, Counter);
        Assert.Contains("Endless loop", Assert.Single(ExpectedErrors()));

        // Set afresh, so the 5 comes from the one later pass and doesn't depend on what ran before
        // the loop was caught.
        Variable<int>("Count").Value = 4;
        Enter("Add");
        Assert.Equal(5, Variable<int>("Count").Value);
    }

    [Fact]
    public void Stopping_drops_pending_delays_and_pausing_only_drops_updates()
    {
        Start(
            $$""" "Frame": { "type": "OnUpdateNode", "Out": "-> Add" }, "Wait": { "type": "DelayNode", "Seconds": 0.1 }, {{Increment}} """,
            Counter
        );
        Watch("Wait");
        Enter("Wait");
        // The restart comes while the delay of 0.1 seconds is still pending, so Wait must not fire
        // in the ten frames that follow, while the update node counts all ten.
        Restart();
        Frames(10);
        Assert.Equal(("", 10), (Fired(), Variable<int>("Count").Value));

        // Pausing holds Count at 10, but a delay entered during the pause still has to run out and
        // fire.
        Graph.PauseGraph();
        Enter("Wait");
        Frames(10);
        Assert.Equal(("Out", 10), (Fired(), Variable<int>("Count").Value));
    }

    [Fact]
    public void Copies_have_their_own_variables_and_flows_allocate_nothing()
    {
        Start(Increment, Counter);
        var copy = Instantiate(Graph);
        copy.StartGraph();
        var add = copy.FindNode("Add")!.FindPort<FlowInput>("In")!.Handler;
        add(default);
        Assert.Equal((0, 1), (Variable<int>("Count").Value, copy.Blackboard!.GetVariable<int>("Count")!.GetValue()));

        // The handler has already run once above, so work done only on the first call isn't part
        // of the measurement.
        Assert.Equal(0, Memory.AllocatedBy(100, () => add(default)));
    }

    [Fact]
    public void Example_in_the_content_guide_opens_its_gate_after_the_third_key()
    {
        var guide = System.IO.File.ReadAllText(System.IO.Path.Combine(Resources.Folder, "README.md"));
        // Takes the text from the first "Lock": up to the next code fence. The guide has to keep
        // that key at the start of its example, or the slice fails or yields other text.
        var example = guide[guide.IndexOf("\"Lock\":")..].Split("```")[0];
        var gate = InlineTemplate
            .Spawn($$""" "children": { "Gate": {}, {{example}} } """)
            .Transform.Find("Gate")!
            .SceneObject;
        // The gate has to be still active 2.5 seconds after the start and after each of the first
        // two keys, so only the third can open it.
        for (var keys = 0; keys < 3; keys++)
        {
            Run(2.5f);
            Assert.True(gate.ActiveSelf);
            Resources.Load<SceneObjectEventSignalContainer>("Levels/Signals/KeyCollected")!.Raise(gate);
        }
        Run(2.1f);
        Assert.False(gate.ActiveSelf);
    }
}
