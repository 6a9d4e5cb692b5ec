namespace Engine;

/// <summary>A transform with an area, placed by anchors inside its parent's.</summary>
public sealed class RectTransform : Transform;
