namespace Engine;

/// <summary>A stored connection: from a flow output to its target, or from a value input to its source.</summary>
/// <param name="OtherPort">Empty when the other node has only one port that fits.</param>
internal readonly record struct NodeLink(string Port, string OtherNode, string OtherPort);
