/*
 * Tests the meeting points of graphs and actors: states that run a graph, nodes that run a state,
 * and nodes that follow an actor group. Start builds the graph from JSON text and puts the actor's
 * components on the graph's own object, which "." refers to. Watch picks the nodes to record, and
 * Enter and Fired return the outputs that fired as text.
 */
using Vantor.Flowix;

namespace Tests;

public sealed class ActorNodeTests : GraphTest
{
    /// <summary>
    /// Ends in a comma so that more components can be appended.
    /// </summary>
    private const string Actor =
        """ "ConfigurableBlackboard": {}, "MonoActor": { "_vantorVariableBlackboard": "." }, """;

    [Theory]
    [InlineData(""" "FlowControllerState": { "_graphController": "." }, """)]
    [InlineData(""" "ActivationGraphControllerState": { "_useExact": true, "_exactFlow": "." }, """)]
    [InlineData(""" "ActivationGraphControllerState": { "_graphControllerCVK": "GraphKey" }, """)]
    public void A_controller_state_runs_its_graph_from_enter_to_exit(string component)
    {
        // The key asset must be known by name before Start reads the JSON that refers to it.
        Resources.AddText("GraphKey", """{ "asset": { "type": "GraphControllerCVK" } }""");
        Start(
            "",
            components: Actor
                + component
                + """ "GraphControllerVBOList": { "_variables": [{ "Key": "GraphKey", "Value": "." }] }, """
        );
        // Start leaves the graph running. It is stopped here so that the state alone accounts for
        // IsRunning below.
        Graph.StopGraph(true);
        // Puts the graph under GraphKey on the actor's board, where the case with
        // _graphControllerCVK looks it up.
        Graph.GetComponent<GraphControllerVBOList>()!.ApplyOverrides(Graph.GetComponent<ConfigurableBlackboard>()!);
        var state = Graph.GetComponent<MonoStateComponent>()!;

        state.CheckoutEnter(Graph.GetComponent<MonoActor>());
        Assert.True(Graph.IsRunning);
        state.CheckoutExit();
        Assert.False(Graph.IsRunning);
    }

    [Fact]
    public void State_nodes_enter_and_exit_a_state()
    {
        Start(
            """
            "Start": { "type": "StartIActorState", "IActorState": ".:EmptyState", "Owner": "." },
            "Stop": { "type": "StopIActorState", "IActorState": ".:EmptyState" }
            """,
            components: Actor + """ "EmptyState": {}, """
        );
        var state = Graph.GetComponent<EmptyState>()!;
        Watch("Start", "Stop");
        // Tuple items are evaluated from left to right, so IsRunning is read after the node was
        // entered.
        Assert.Equal(("Out", true), (Enter("Start"), state.IsRunning));
        Assert.Equal(("Out", false), (Enter("Stop"), state.IsRunning));
    }

    [Fact]
    public void Group_nodes_report_a_removal_only_while_the_graph_runs()
    {
        Start(
            """
            "Removed": { "type": "ActorGroupOnRemoveActor" },
            "Count": { "type": "ActorGroupActorCount", "Actor Group": "." },
            "Faction": { "type": "GetVariableFromActor<string>", "IActor": "<- Removed", "Key": "T/Faction" }
            """,
            components: Actor + """ "ActorGroup": {}, """
        );
        var (group, actor) = (Graph.GetComponent<ActorGroup>()!, Graph.GetComponent<MonoActor>()!);
        Graph.GetComponent<ConfigurableBlackboard>()!.Install(Asset<stringCVK>("Faction"), "Red");
        Watch("Removed");
        group.AddActor(actor);
        Assert.Equal(1, Read<int>("Count", "Count"));
        group.RemoveActor(actor);
        Assert.Equal(("Out Removed", 0), (Fired(), Read<int>("Count", "Count")));
        // The Removed node keeps the actor on its output, so the faction can still be read after
        // the actor has left the group.
        Enter("Faction");
        Assert.Equal("Red", Read<IVariable<string>>("Faction", "Variable")!.Value);

        // The same add and remove now fire nothing, so a stopped graph no longer listens to the
        // group.
        Graph.StopGraph(true);
        group.AddActor(actor);
        group.RemoveActor(actor);
        Assert.Equal("", Fired());
    }
}
