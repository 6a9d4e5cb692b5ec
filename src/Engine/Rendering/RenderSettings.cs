namespace Engine;

/// <summary>Render quality settings. One asset is active at a time; the game may switch between several.</summary>
public sealed class RenderSettings : DataAsset
{
    [Serialized]
    private float _renderScale = 1;

    [Serialized]
    private int _shadowResolution = 2048;

    /// <summary>Enables the anti-aliasing shader.</summary>
    [Serialized]
    private bool _smoothing;

    static RenderSettings() =>
        Runtime.OnReset(() =>
        {
            Active = new RenderSettings { Name = "Usual" };
            VerticalSync = true;
        });

    public static RenderSettings Active { get; set; } = new() { Name = "Usual" };

    /// <summary>MSAA samples per pixel, chosen when the window opens; used only at render scale 1.</summary>
    public static int SampleCount { get; internal set; } = 4;

    /// <summary>Whether frames wait for the screen.</summary>
    public static bool VerticalSync { get; set; } = true;

    /// <summary>
    /// The scene's resolution as a multiple of the window's, 0.1 to 2; the UI always renders at full resolution.
    /// </summary>
    public float RenderScale
    {
        get => _renderScale;
        set => _renderScale = Math.Clamp(MathUtil.Finite(value, _renderScale), 0.1f, 2);
    }

    /// <summary>Width and height of the shadow map; 0 for no shadows.</summary>
    public int ShadowResolution
    {
        get => _shadowResolution;
        set => _shadowResolution = Math.Clamp(value, 0, 8192);
    }

    /// <summary>Post-process antialiasing; it can be toggled at run time.</summary>
    public bool Smoothing
    {
        get => _smoothing;
        set => _smoothing = value;
    }
}
