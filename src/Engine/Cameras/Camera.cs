namespace Engine;

/// <summary>Sees the scene.</summary>
public sealed class Camera : Component
{
    /// <summary>Degrees from top to bottom.</summary>
    public float FieldOfView { get; set; } = 60;
}
