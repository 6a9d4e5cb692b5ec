namespace Engine;

/// <summary>The source of ambient light.</summary>
public enum AmbientMode
{
    /// <summary>The sky's colors.</summary>
    Skybox,

    /// <summary>Separate colors for sky, equator and ground.</summary>
    Gradient,

    /// <summary>One color from all directions.</summary>
    Flat,
    Custom,
}

public enum FogMode
{
    Linear,
    Exponential,
    ExponentialSquared,
}

/// <summary>
/// The global sun, sky, fog and ambient light. A scene's settings persist until another scene sets its own.
/// </summary>
public static class Lighting
{
    internal static readonly Color Daylight = new(1, 0.865f, 0.68f);
    private static readonly Material BrightDay = new() { Name = "Bright day" };

    static Lighting()
    {
        BrightDay.SetColor("_SkyColor", new Color(0.50f, 0.69f, 0.84f));
        BrightDay.SetColor("_HorizonColor", new Color(0.80f, 0.86f, 0.90f));
        Clear();
        Runtime.OnReset(Clear);
    }

    /// <summary>The ambient color from above, or from all directions in flat mode.</summary>
    public static Color AmbientLight { get; set; }

    public static Color EquatorColor { get; set; }

    public static Color GroundColor { get; set; }

    public static float AmbientIntensity { get; set; }

    public static AmbientMode AmbientMode { get; set; }

    /// <summary>The tint of shadowed surfaces.</summary>
    public static Color ShadowColor { get; set; }

    /// <summary>
    /// The sky material, with "_SkyColor", "_HorizonColor" and the vertical "_SkyboxOffset". When null, the colors
    /// derive from the ambient light and fog.
    /// </summary>
    public static Material? Skybox { get; set; }

    public static bool Fog { get; set; }

    public static Color FogColor { get; set; }

    public static FogMode FogMode { get; set; }

    public static float FogDensity { get; set; }

    public static float FogStart { get; set; }

    public static float FogEnd { get; set; }

    public static Color SunColor { get; set; }

    /// <summary>1 for a bright day; 0 turns the sun and its shadows off.</summary>
    public static float SunIntensity { get; set; }

    /// <summary>The direction toward the sun.</summary>
    public static Vector3 ToSun { get; set; }

    /// <summary>What a light configuration sets.</summary>
    public static (Color Light, float Intensity, Material? Skybox, AmbientMode Mode, bool Fog) Ambience
    {
        get => (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog);
        set => (AmbientLight, AmbientIntensity, Skybox, AmbientMode, Fog) = value;
    }

    /// <summary>The ambient colors besides <see cref="AmbientLight"/>.</summary>
    public static (Color Equator, Color Ground, Color Shadow) Shades
    {
        get => (EquatorColor, GroundColor, ShadowColor);
        set => (EquatorColor, GroundColor, ShadowColor) = value;
    }

    /// <summary>How the fog looks when it is on.</summary>
    public static (Color Color, FogMode Mode, float Density, float Start, float End) FogLook
    {
        get => (FogColor, FogMode, FogDensity, FogStart, FogEnd);
        set => (FogColor, FogMode, FogDensity, FogStart, FogEnd) = value;
    }

    public static (Color Color, float Intensity, Vector3 Direction) Sun
    {
        get => (SunColor, SunIntensity, ToSun);
        set => (SunColor, SunIntensity, ToSun) = value;
    }

    /// <summary>Resets the sun to default daylight.</summary>
    internal static void ClearSun()
    {
        SunColor = Daylight;
        SunIntensity = 1;
        ToSun = Vector3.Normalize(new Vector3(0.55f, 0.85f, -0.35f));
    }

    private static void Clear()
    {
        AmbientMode = AmbientMode.Gradient;
        AmbientLight = new Color(0.50f, 0.62f, 0.80f);
        EquatorColor = new Color(0.46f, 0.48f, 0.56f);
        GroundColor = ShadowColor = new Color(0.42f, 0.34f, 0.32f);
        AmbientIntensity = 1;
        Skybox = BrightDay;
        BrightDay.SetFloat("_SkyboxOffset", 0);
        Fog = true;
        FogColor = new Color(0.80f, 0.86f, 0.90f);
        FogMode = FogMode.ExponentialSquared;
        FogDensity = 0.017f;
        (FogStart, FogEnd) = (20, 120);
        ClearSun();
    }
}
