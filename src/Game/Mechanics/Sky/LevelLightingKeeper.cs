namespace Game;

/// <summary>Applies a level's ambient light, shadows, sky and fog when it loads. They stay until another level applies its own.</summary>
public sealed class LevelLightingKeeper : Component
{
    [Serialized]
    public LightConfiguration? LightConfiguration;

    /// <summary>Apply only the shared configuration, and leave the other settings unchanged.</summary>
    [Serialized]
    public bool UseConfiguration;

    /// <summary>The ambient color from above, or from all directions in flat mode.</summary>
    [Serialized]
    public Color AmbientLight;

    /// <summary>The tint of shadowed surfaces.</summary>
    [Serialized]
    public Color RealtimeShadowColor;

    /// <summary>The ambient color from the sides.</summary>
    [Serialized]
    public Color EquatorColor;

    /// <summary>The ambient color from below.</summary>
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

    /// <summary>It should match the sky, into which distant things fade.</summary>
    [Serialized]
    public Color FogColor;

    [Serialized]
    public FogMode FogMode;

    /// <summary>For the exponential modes; the linear one uses the two distances.</summary>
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
        Lighting.Ambience = (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog);
        Lighting.Shades = (EquatorColor, GroundColor, RealtimeShadowColor);
        Lighting.FogLook = (FogColor, FogMode, FogDensity, FogStartDistance, FogEndDistance);
    }

    /// <summary>Stores the current lighting settings.</summary>
    public void RefreshLightingData()
    {
        if (UseConfiguration)
        {
            LightConfiguration?.RefreshLightingData();
            return;
        }
        (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog) = Lighting.Ambience;
        (EquatorColor, GroundColor, RealtimeShadowColor) = Lighting.Shades;
        (FogColor, FogMode, FogDensity, FogStartDistance, FogEndDistance) = Lighting.FogLook;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SetLightingData();
    }
}
