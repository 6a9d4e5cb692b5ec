namespace Engine;

/// <summary>Thrown by a node whose value can't be read, after it has logged why: the flow that needs the value ends.</summary>
public sealed class FlowEndedException : Exception;
