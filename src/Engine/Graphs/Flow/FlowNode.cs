using System.Collections;

namespace Engine;

/// <summary>A node of a flow graph. It declares its ports in <see cref="RegisterPorts"/>; its authored fields are its settings.</summary>
public abstract class FlowNode : GraphElement
{
    [Serialized]
    internal List<NodeLink> Links = [];

    /// <summary>The stored values of unconnected inputs, by port name.</summary>
    [Serialized]
    internal Dictionary<string, GraphParameter> StoredInputs = [];

    private readonly List<NodePort> _ports = [];

    /// <summary>The node's name within its graph.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>In order of registration.</summary>
    public IReadOnlyList<NodePort> Ports => _ports;

    /// <summary>An input and an output may share a name, so the kind is part of the lookup.</summary>
    public TPort? FindPort<TPort>(string name)
        where TPort : NodePort => (TPort?)_ports.Find(port => port is TPort && port.Name == name);

    internal override void Attach(GraphOwner owner)
    {
        base.Attach(owner);
        foreach (var parameter in StoredInputs.Values)
            parameter.Attach(owner);
    }

    internal void RebuildPorts()
    {
        _ports.Clear();
        RegisterPorts();
    }

    internal void NotifyStarted() => OnGraphStarted();

    internal void NotifyStopped() => OnGraphStopped();

    /// <summary>Runs after the settings are loaded, so the set of ports may depend on them.</summary>
    protected abstract void RegisterPorts();

    /// <summary>Subscribe here: no flow has started yet.</summary>
    protected virtual void OnGraphStarted() { }

    /// <summary>Unsubscribe here. The node's routines have been stopped already.</summary>
    protected virtual void OnGraphStopped() { }

    protected void AddFlowInput(string name, Action<FlowContext> handler) => Add(new FlowInput(this, name, handler));

    protected FlowOutput AddFlowOutput(string name) => Add(new FlowOutput(this, name));

    protected ValueInput<T> AddValueInput<T>(string name) =>
        Add(new ValueInput<T>(this, name, StoredInputs.GetValueOrDefault(name) as GraphParameter<T>));

    protected void AddValueOutput<T>(string name, Func<T?> getter) => Add(new ValueOutput<T>(this, name, getter));

    /// <summary>Runs the first step at once. The routine ends with the graph at the latest.</summary>
    protected Routine StartRoutine(IEnumerator steps) => ((FlowGraphController)Owner).StartNodeRoutine(steps);

    protected static void StopRoutine(Routine? routine) => RoutineRunner.Stop(routine);

    private TPort Add<TPort>(TPort port)
        where TPort : NodePort
    {
        _ports.Add(port);
        return port;
    }
}
