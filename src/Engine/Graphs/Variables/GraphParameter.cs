/*
 * Decides from the content's text whether a setting is a constant or a variable's name, and finds
 * that variable through the owner given to Attach. The derived class stores the constant and
 * converts values. A lookup, even one that found nothing, is reused until GraphBlackboard.Revision
 * changes.
 */
namespace Engine;

/// <summary>A setting of a node or task: a constant, or "$name" for a variable of the graph's blackboard.</summary>
public abstract class GraphParameter : ICustomContent
{
    [Serialized]
    private string _variableName = "";

    private GraphOwner? _owner;
    private IGraphVariable? _variable;
    /// <summary>
    /// Revision counts up from 0, so -1 forces a lookup on first use and after Attach.
    /// </summary>
    private int _revision = -1;
    private bool _hasLogged;

    /// <summary>Empty for a constant.</summary>
    public string VariableName => _variableName;

    public bool IsBound => _variableName.Length > 0;

    /// <summary>Neither bound nor holding a value.</summary>
    public abstract bool IsUnset { get; }

    private protected virtual bool IsBlackboardOnly => false;

    void ICustomContent.Read(TextNode node, ContentReader reader)
    {
        var text = node.Kind == TextKind.Text ? node.Text : "";
        // "$Speed" binds to Speed, "$$5" is the constant "$5", and a lone "$" is a constant too,
        // since the pattern needs a second character.
        var isVariable = text is ['$', not '$', ..];
        if (!isVariable && IsBlackboardOnly)
            throw new ContentException(node, "needs a graph variable, such as \"$Name\"");
        if (!isVariable)
            ReadConstant(text is ['$', '$', ..] ? TextNode.Word(text[1..], node) : node, reader);
        _variableName = isVariable ? text[1..] : "";
    }

    internal void Attach(GraphOwner owner) => (_owner, _revision) = (owner, -1);

    private protected abstract void ReadConstant(TextNode node, ContentReader reader);

    private protected IGraphVariable? FindVariable()
    {
        if (_revision == GraphBlackboard.Revision)
            return _variable;
        _revision = GraphBlackboard.Revision;
        _variable = _owner?.Blackboard?.GetVariable(_variableName);
        if (_variable is null)
            LogOnce("does not exist");
        return _variable;
    }

    private protected void LogOnce(string problem)
    {
        // One flag covers every problem, so after a missing variable is logged, a later type
        // mismatch stays silent.
        if (!_hasLogged)
            Log.Error($"The graph variable {_variableName} {problem}", _owner);
        _hasLogged = true;
    }
}
