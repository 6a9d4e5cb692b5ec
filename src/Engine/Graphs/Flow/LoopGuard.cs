namespace Engine;

/// <summary>
/// Breaks connection cycles before they overflow the stack. The depth is shared by all graphs, because a cycle can also
/// run through channels and variables.
/// </summary>
internal static class LoopGuard
{
    private const int MaxDepth = 1000;

    // Both return to their defaults whenever no flow is running, so they need no reset.
    private static int _depth;
    private static bool _isUnwinding;

    /// <summary>
    /// Returns false from the overflow until the outermost call returns; otherwise a branching cycle would never end.
    /// </summary>
    public static bool TryEnter(NodePort port)
    {
        if (_depth >= MaxDepth || _isUnwinding)
            return Refuse(port);
        _depth++;
        return true;
    }

    public static void Exit()
    {
        if (--_depth == 0)
            _isUnwinding = false;
    }

    private static bool Refuse(NodePort port)
    {
        if (!_isUnwinding)
            Log.Error($"Endless loop in a graph at {port}: stopped after {MaxDepth} nested calls", port.Node.Owner);
        _isUnwinding = true;
        return false;
    }
}
