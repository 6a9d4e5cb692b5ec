namespace Engine;

/// <summary>Tints the scene toward the screen's corners.</summary>
public sealed class Vignette
{
    [Serialized]
    public Color Color = Color.Black;

    /// <summary>Opacity in the corners, from 0 to 1.</summary>
    [Serialized]
    public float Intensity;
}
