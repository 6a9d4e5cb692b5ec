namespace Engine;

/// <summary>
/// Ends loops of connections before they overflow the stack. The depth is shared by all graphs, because a loop can
/// run through channels and variables as well.
/// </summary>
internal static class LoopGuard
{
    private const int MaxDepth = 1000;

    // Both are back at their defaults whenever no flow is running.
    private static int _depth;
    private static bool _isUnwinding;

    /// <summary>False from the overflow until the outermost call has returned; a loop that forks would never end otherwise.</summary>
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
