namespace Engine;

/// <summary>Holds the variables of graphs by name. A name that is missing here is looked up in the parent.</summary>
public abstract class GraphBlackboard : Component, IStoreNotice
{
    private static readonly Dictionary<string, GraphBlackboard> Globals = [];

    /// <summary>By the name that graphs use after the dollar sign.</summary>
    [Serialized]
    private Dictionary<string, IGraphVariable> _variables = [];

    [Serialized]
    private GraphBlackboard? _parent;

    static GraphBlackboard() => Runtime.OnReset(Globals.Clear);

    /// <summary>The blackboard's own variables, then those of its parents.</summary>
    public IEnumerable<IGraphVariable> AllVariables => _variables.Values.Concat(Parent?.AllVariables ?? []);

    /// <summary>Changes when any blackboard gains or loses a variable, which invalidates cached lookups.</summary>
    internal static int Revision { get; private set; }

    /// <summary>The name under which <see cref="FindGlobal"/> finds the blackboard; null unless it is global.</summary>
    protected virtual string? GlobalName => null;

    private GraphBlackboard? Parent => Alive(_parent) ? _parent : null;

    /// <summary>The global blackboard of that name, or null.</summary>
    public static GraphBlackboard? FindGlobal(string name) => Globals.GetValueOrDefault(name);

    public IGraphVariable? GetVariable(string name) =>
        _variables.TryGetValue(name, out var variable) ? variable : Parent?.GetVariable(name);

    /// <summary>Null also when the variable has another value type.</summary>
    public IGraphVariable<T>? GetVariable<T>(string name) => GetVariable(name) as IGraphVariable<T>;

    /// <summary>Returns the existing variable of that name if it has the type; otherwise a new one replaces it.</summary>
    public IGraphVariable AddVariable(string name, Type type)
    {
        if (_variables.TryGetValue(name, out var existing) && existing.varType == type)
            return existing;
        var variable = _variables[name] = CreateVariable(type);
        variable.Attach(this, name);
        Revision++;
        return variable;
    }

    /// <summary>Never removes a variable of the parent.</summary>
    public void RemoveVariable(string name)
    {
        if (_variables.Remove(name))
            Revision++;
    }

    void IStoreNotice.BeforeStore() { }

    void IStoreNotice.AfterLoad()
    {
        foreach (var (name, variable) in _variables)
            if (variable is null)
                _variables.Remove(name);
            else
                variable.Attach(this, name);
        BreakParentLoop();
    }

    protected abstract IGraphVariable CreateVariable(Type type);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (GlobalName is { } name)
            Globals[name] = this;
    }

    protected override void WhenDestroyed()
    {
        if (GlobalName is { } name && FindGlobal(name) == this)
            Globals.Remove(name);
        Revision++;
        base.WhenDestroyed();
    }

    private void BreakParentLoop()
    {
        if (_parent is null)
            return;
        var visited = new HashSet<GraphBlackboard>();
        var ancestor = _parent;
        while (ancestor is not null && ancestor != this && visited.Add(ancestor))
            ancestor = ancestor._parent;
        if (ancestor != this)
            return;
        Log.Error($"The blackboard {Name} is its own parent", this);
        _parent = null;
    }
}
