/*
 * Drives a flow graph through the steps that GraphOwner calls. Initializing attaches the nodes to
 * this owner and connects them; starting lets the nodes subscribe and then fires the start nodes;
 * each update fires the update nodes; stopping ends the routines and then lets the nodes
 * unsubscribe. Routines of all controllers share one host object, while each controller tracks its
 * own so that it can stop them.
 */
using System.Collections;

namespace Engine;

/// <summary>Owns and runs a flow graph.</summary>
public sealed class FlowGraphController : GraphOwner
{
    private static RoutineHost? _routineHost;

    /// <summary>Nodes by name.</summary>
    [Serialized]
    private FlowGraph _graph = new();

    private readonly List<Routine> _routines = [];
    private OnUpdateNode[] _updateNodes = [];

    static FlowGraphController() => Runtime.OnReset(() => _routineHost = null);

    /// <summary>The node of that name, or null. Its ports exist once the graph is initialized.</summary>
    public FlowNode? FindNode(string name) => _graph.Nodes.GetValueOrDefault(name);

    /// <summary>Routines run on a shared object, so that they also work for a graph whose own object is inactive.</summary>
    internal Routine StartNodeRoutine(IEnumerator steps)
    {
        if (!Alive(_routineHost))
        {
            _routineHost = new SceneObject("Graph Routines").AddComponent<RoutineHost>();
            Scenes.Keep(_routineHost.SceneObject);
        }
        // The first step runs inside StartRoutine and may stop the graph before the routine is
        // listed, where OnStop can't find it. A changed Run reveals that, and the routine is
        // stopped here instead.
        var run = Run;
        var routine = _routineHost.StartRoutine(steps);
        // Drops ended routines, so that the list doesn't grow with every delay of a long run.
        _routines.RemoveAll(static ended => !ended.IsRunning);
        if (run == Run)
            _routines.Add(routine);
        else
            StopRoutine(routine);
        return routine;
    }

    private protected override void OnInitialize()
    {
        foreach (var node in _graph.Nodes.Values)
            node.Attach(this);
        _graph.Connect((node, link, error) => Log.Error($"{node.Name}.{link.Port}: {error}", this));
        _updateNodes = [.. _graph.Nodes.Values.OfType<OnUpdateNode>()];
    }

    private protected override void OnStart()
    {
        // A callback may stop or even restart the graph. If Run goes from 1 to 3, the nested start
        // has already gone through the nodes, so this older loop must skip the rest.
        var run = Run;
        foreach (var node in _graph.Nodes.Values)
            if (run == Run)
                Boundary.Run(node, static node => node.NotifyStarted());
        foreach (var node in _graph.Nodes.Values)
            if (run == Run && node is OnStartNode start)
                Boundary.Run(start, static start => start.Fire());
    }

    private protected override void OnUpdate()
    {
        foreach (var node in _updateNodes)
            node.Fire();
    }

    private protected override void OnStop()
    {
        // Routines end before the nodes are notified, so a node can release what its routines use.
        foreach (var routine in _routines)
            StopRoutine(routine);
        _routines.Clear();
        foreach (var node in _graph.Nodes.Values)
            Boundary.Run(node, static node => node.NotifyStopped());
    }

    private sealed class RoutineHost : Component;
}
