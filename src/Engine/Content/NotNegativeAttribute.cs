namespace Engine;

/// <summary>Marks a number, or a map of numbers, that the content check reports when it is negative.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotNegativeAttribute : Attribute;
