namespace Game;

/// <summary>The look of one level: ambient light, shadows, sky and fog, set when the level opens. It stays until the next one sets its own.</summary>
public sealed class LevelLightingKeeper : Component
{
    [Serialized]
    public LightConfiguration? LightConfiguration;

    /// <summary>Takes what the shared look holds, and leaves everything else as it was.</summary>
    [Serialized]
    public bool UseConfiguration;

    [Serialized]
    public Color AmbientLight;

    [Serialized]
    public Color RealtimeShadowColor;

    [Serialized]
    public Color EquatorColor;

    [Serialized]
    public Color GroundColor;

    [Serialized]
    public float AmbientIntensity = 1;

    [Serialized]
    public Material? Skybox;

    [Serialized]
    public AmbientMode AmbientMode;

    [Serialized]
    public bool Fog;

    [Serialized]
    public Color FogColor;

    [Serialized]
    public FogMode FogMode;

    [Serialized]
    public float FogDensity;

    [Serialized]
    public float FogStartDistance;

    [Serialized]
    public float FogEndDistance;

    public void SetLightingData()
    {
        if (UseConfiguration)
        {
            LightConfiguration?.SetLightingData();
            return;
        }
        Lighting.AmbientLight = AmbientLight;
        Lighting.AmbientIntensity = AmbientIntensity;
        Lighting.ShadowColor = RealtimeShadowColor;
        Lighting.GroundColor = GroundColor;
        Lighting.EquatorColor = EquatorColor;
        Lighting.Skybox = Skybox;
        Lighting.AmbientMode = AmbientMode;
        Lighting.Fog = Fog;
        Lighting.FogColor = FogColor;
        Lighting.FogMode = FogMode;
        Lighting.FogDensity = FogDensity;
        Lighting.FogStart = FogStartDistance;
        Lighting.FogEnd = FogEndDistance;
    }

    /// <summary>Keeps the look that is on the screen now.</summary>
    public void RefreshLightingData()
    {
        if (UseConfiguration)
        {
            LightConfiguration?.RefreshLightingData();
            return;
        }
        AmbientLight = Lighting.AmbientLight;
        AmbientIntensity = Lighting.AmbientIntensity;
        RealtimeShadowColor = Lighting.ShadowColor;
        GroundColor = Lighting.GroundColor;
        EquatorColor = Lighting.EquatorColor;
        Skybox = Lighting.Skybox;
        AmbientMode = Lighting.AmbientMode;
        Fog = Lighting.Fog;
        FogColor = Lighting.FogColor;
        FogMode = Lighting.FogMode;
        FogDensity = Lighting.FogDensity;
        FogStartDistance = Lighting.FogStart;
        FogEndDistance = Lighting.FogEnd;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SetLightingData();
    }
}
