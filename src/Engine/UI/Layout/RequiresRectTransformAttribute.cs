namespace Engine;

/// <summary>
/// Marks components that need a <see cref="RectTransform"/>; the content loader gives their objects one.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiresRectTransformAttribute : Attribute;
