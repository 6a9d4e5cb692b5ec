/*
 * A test passes the nodes of a graph as content text to Start, which spawns an object with a
 * blackboard and a controller and starts the graph. Watch then attaches a recorder to the flow
 * outputs of chosen nodes, Enter pushes a flow into a port, and Fired returns and empties the
 * record. Call Start first, since the other instance helpers work on Graph.
 */
using Vantor.Flowix;

namespace Tests;

/// <summary>Runs a flow graph that the test writes as content, and records which of its ports fire.</summary>
public abstract class GraphTest : EngineTest
{
    private readonly List<string> _fired = [];

    /// <summary>
    /// The base constructor has already reset the runtime when this text is added. Asset finds an
    /// entry by its name, so "Saved" is loaded from "T/Saved".
    /// </summary>
    protected GraphTest() =>
        Resources.AddText(
            "T",
            """
            { "assets": {
                "Count": { "type": "intCVK", "_id": "Count", "_importableBlackboardIDs": ["Absent", "Saved"] },
                "Other": { "type": "intCVK", "_id": "Other" },
                "Faction": "stringCVK",
                "Saved": { "type": "BlackboardKey", "_blackboardId": "Saved" },
                "Signal": "EventSignalContainer",
                "Seen": "SceneObjectEventSignalContainer",
                "Barrier": "EventDelegationContainer",
                "Event": "GameEvent",
                "Levels": { "type": "LevelListConfig", "_levelScenes": ["Start", "Galleries/Engine", "Galleries/States"] }
            } }
            """
        );

    protected FlowGraphController Graph { get; private set; }

    protected static T Asset<T>(string name)
        where T : DataAsset => Resources.Load<T>("T/" + name)!;

    /// <summary>
    /// The components text is placed in front of another entry, so it must end with a comma unless
    /// it is empty; nodes and variables must not.
    /// </summary>
    protected void Start(string nodes, string variables = "", string components = "")
    {
        Graph = InlineTemplate
            .Spawn(
                $$"""
                "components": { {{components}} "Blackboard": { "_variables": { {{variables}} } }, "FlowGraphController": { "_autoStart": false, "_graph": { {{nodes}} } } }
                """
            )
            .GetComponent<FlowGraphController>()!;
        // Auto start is off in the template, so the graph runs only from here, when Graph is
        // already assigned.
        Graph.StartGraph();
    }

    /// <summary>Records the flow outputs of the nodes from now on.</summary>
    protected void Watch(params string[] nodes)
    {
        // Only the name of the output is recorded, so equal port names on two watched nodes look
        // the same.
        foreach (var output in nodes.SelectMany(node => Graph.FindNode(node)!.Ports.OfType<FlowOutput>()))
            output.Connect(new FlowInput(output.Node, "", _ => _fired.Add(output.Name)));
    }

    /// <summary>The watched outputs that have fired since the last call.</summary>
    protected string Fired() => string.Join(", ", _fired.Drain());

    /// <summary>Sends a flow into a port, and returns what has fired.</summary>
    protected string Enter(string node, string port = "In")
    {
        // Calls the handler of the port directly, so nothing has to be connected to it. The result
        // also includes outputs that fired earlier and were not yet read.
        Graph.FindNode(node)!.FindPort<FlowInput>(port)!.Handler(default);
        return Fired();
    }

    protected T? Read<T>(string node, string port) => Graph.FindNode(node)!.FindPort<ValueOutput<T>>(port)!.Value;

    /// <summary>
    /// The cast fails if the variable was declared with another type than T.
    /// </summary>
    protected Variable<T> Variable<T>(string name) => (Variable<T>)Graph.Blackboard!.GetVariable(name)!;

    protected void Restart()
    {
        // The controller stays the same object, so Graph remains valid after a restart.
        Graph.StopGraph(true);
        Graph.StartGraph();
    }
}
