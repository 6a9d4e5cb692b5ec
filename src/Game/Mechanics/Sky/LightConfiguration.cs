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

    public void SetLightingData()
    {
        Lighting.Fog = Fog;
        Lighting.AmbientLight = AmbientLight;
        Lighting.AmbientIntensity = AmbientIntensity;
        Lighting.Skybox = Skybox;
        Lighting.AmbientMode = AmbientMode;
    }

    public void RefreshLightingData()
    {
        Fog = Lighting.Fog;
        AmbientLight = Lighting.AmbientLight;
        AmbientIntensity = Lighting.AmbientIntensity;
        Skybox = Lighting.Skybox;
        AmbientMode = Lighting.AmbientMode;
    }
}
