namespace Drevno;

/// <summary>An engine event with one untyped argument.</summary>
public sealed class ObjectEvent : EngineEvent<object?>;
