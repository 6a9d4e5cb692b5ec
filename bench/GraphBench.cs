/*
 * Builds 25 links that each read a number, compare it and write their own index if it differs,
 * once as a graph loaded from generated JSON and once as nested closures. LoadGraph registers the
 * texts of the key and the graph, so Run can load the key only after calling it. Both versions
 * work on the same key in the same blackboard and leave 25 in it, so either can run after the
 * other.
 */
namespace Bench;

/// <summary>Compares a flow through 100 nodes with the same work written as a chain of delegates.</summary>
internal static class GraphBench
{
    // Each link is four nodes: get, compare, branch and set.
    private const int Links = 25;
    private const int Flows = 100;

    public static void Run()
    {
        Runtime.Reset();
        var graph = LoadGraph();
        var key = Resources.Load<floatCVK>("Bench/Key")!;
        var blackboard = graph.GetComponent<ConfigurableBlackboard>()!;
        blackboard.InitializeStandard();
        blackboard.Install(key, 0);
        graph.StartGraph();
        var start = graph.FindNode("Start")!.FindPort<FlowOutput>("Out")!;
        var chain = Chain(blackboard, key);

        start.Call();
        // The key starts at 0, so link 1 sees 0 != 1 and writes 1, link 2 sees 1 != 2, and so on
        // up to 25. Later flows start from 25, which differs from 1 too, so no branch stops them.
        // With a single link, the second flow would find its own value and end there.
        if (key.Get(blackboard)!.Value != Links)
            throw new InvalidOperationException("The flow did not reach the last node");
        Comparison.Run(
            "a flow through 100 nodes",
            () =>
            {
                for (var i = 0; i < Flows; i++)
                    start.Call();
            },
            "a chain of delegates",
            () =>
            {
                for (var i = 0; i < Flows; i++)
                    chain();
            },
            Flows,
            10,
            samples: 501
        );
    }

    private static FlowGraphController LoadGraph()
    {
        const string Address = """ "Variable Blackboard": ".", "Custom Variable Key": "Bench/Key" """;
        var links = Enumerable
            .Range(1, Links)
            .Select(i =>
                $$"""
                    "Get{{i}}": { "type": "GetIVariableValue<float>", {{Address}} },
                    "Compare{{i}}": { "type": "CompareNode<float>", "A": "<- Get{{i}}", "Is": "NotEqual", "B": {{i}} },
                    "Branch{{i}}": { "type": "BranchNode", "Condition": "<- Compare{{i}}", "True": "-> Set{{i}}" },
                    "Set{{i}}": { "type": "SetIVariableValue<float>", {{Address}}, "Value": {{i}}, "Out": {{(
                        i < Links ? $"\"-> Branch{i + 1}\"" : "null"
                    )}} }
                    """
            );
        Resources.AddText("Bench/Key", """{ "asset": { "type": "floatCVK" } }""");
        Resources.AddText(
            "Bench/Graph",
            $$"""
            { "template": { "components": { "ConfigurableBlackboard": {}, "FlowGraphController": { "_graph": {
                "Start": { "type": "TestEventNode", "Out": "-> Branch1" }, {{string.Join(',', links)}}
            } } } } }
            """
        );
        return Instantiate(Resources.Load<SceneObject>("Bench/Graph")!).GetComponent<FlowGraphController>()!;
    }

    private static Action Chain(IVariableBlackboard blackboard, floatCVK key)
    {
        Action? rest = null;
        // Built from the end, because a link needs its successor. The last one gets null and stops
        // at next?.Invoke().
        for (var i = Links; i > 0; i--)
        {
            // The closures need copies made in this turn. The loop variable and rest are shared by
            // all turns, so links that captured them would see what the loop left behind: an index
            // of 0, and the first link as the next.
            var (value, next) = ((float)i, rest);
            Func<float> get = () => key.Get(blackboard)!.Value;
            Func<bool> compare = () => get() != value;
            Action set = () =>
            {
                key.Get(blackboard)!.Value = value;
                next?.Invoke();
            };
            rest = () =>
            {
                if (compare())
                    set();
            };
        }
        return rest!;
    }
}
