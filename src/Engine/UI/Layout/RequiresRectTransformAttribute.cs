namespace Engine;

/// <summary>Marks components that stand on a <see cref="RectTransform"/>; content gives their objects one.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiresRectTransformAttribute : Attribute;
