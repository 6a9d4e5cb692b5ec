/*
 * Holds ambient light, sky and the fog switch as an asset, which one method writes to the global
 * lighting and the other fills from it.
 */
namespace Game;

/// <summary>Lighting settings that several levels share.</summary>
public sealed class LightConfiguration : DataAsset
{
    [Serialized]
    public Color AmbientLight;

    [Serialized]
    public float AmbientIntensity = 1;

    [Serialized]
    public Material? Skybox;

    [Serialized]
    public AmbientMode AmbientMode;

    [Serialized]
    public bool Fog;

    public void SetLightingData() => Lighting.Ambience = (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog);

    /// <summary>
    /// Overwrites the asset itself, so its other users get the new values too.
    /// </summary>
    public void RefreshLightingData() => (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog) = Lighting.Ambience;
}
