/*
 * Holds ambient colors, a mode, two asset paths and a flag as serialized data; its only logic is a
 * test that is true in Color mode and false in Gradient mode.
 */
namespace Drevno;

public enum AmbientLightType
{
    Color,
    Gradient,
}

/// <summary>Scene lighting as editing tools store it.</summary>
public sealed class SetLightingAsset : DataAsset
{
    [Serialized]
    public Color SkyColor;

    [Serialized]
    public Color EquatorColor;

    [Serialized]
    public Color GroundColor;

    [Serialized]
    public AmbientLightType Mode;

    [Serialized]
    public string SkyboxMaterialPath = "";

    [Serialized]
    public string LightAssetPath = "Assets/_Project/Scenes/Lighting Settings.lighting";

    [Serialized]
    public bool UseDirectReference;

    public bool ShouldHideColor() => Mode == AmbientLightType.Color;
}
