/*
 * Stores named values in three serialized dictionaries and mirrors the base color, emission, glow
 * and extra glow in properties, which spares their readers a lookup by name. SetColor and SetFloat
 * update the dictionary and its mirror together. WhenLoaded rebuilds the mirrors from the
 * dictionaries, so code that fills a dictionary in any other way has to call it afterwards.
 */
namespace Engine;

/// <summary>A surface's named colors, floats and textures. Changes affect all renderers that share it.</summary>
public sealed class Material : DataAsset
{
    public const string BaseColorName = "_BaseColor";
    public const string EmissionColorName = "_EmissionColor";
    public const string GlowName = "_Glow";

    /// <summary>Added to the glow, for pulses.</summary>
    public const string ExtraGlowName = "_ExtraAmount";

    [Serialized]
    private Dictionary<string, Color> _colors = [];

    [Serialized]
    private Dictionary<string, float> _floats = [];

    [Serialized]
    private Dictionary<string, Texture> _textures = [];

    public Material() { }

    /// <summary>Creates an independent copy.</summary>
    public Material(Material source)
    {
        Name = source.Name;
        // The dictionaries are copied, so later sets on one material don't reach the other, but
        // both refer to the same Texture objects.
        _colors = new(source._colors);
        _floats = new(source._floats);
        _textures = new(source._textures);
        // The assignments above bypass the setters, so the mirrored properties are still unset
        // here.
        WhenLoaded();
    }

    /// <summary>A hint for renderers; the desktop renderer instances every material.</summary>
    public bool EnableInstancing { get; set; }

    /// <summary>The base color; white when it is not set.</summary>
    public Color Color
    {
        get => BaseColor ?? Color.White;
        set => SetColor(BaseColorName, value);
    }

    /// <summary>
    /// Null means that no color was set, which GetColor can't express: it returns the default Color
    /// for a missing name.
    /// </summary>
    internal Color? BaseColor { get; private set; }

    internal Color? Emission { get; private set; }

    internal float? Glow { get; private set; }

    /// <summary>
    /// Not nullable, because a missing amount can be added as 0.
    /// </summary>
    internal float ExtraGlow { get; private set; }

    public bool Has(string name) =>
        _colors.ContainsKey(name) || _floats.ContainsKey(name) || _textures.ContainsKey(name);

    public Color GetColor(string name) => _colors.GetValueOrDefault(name);

    public void SetColor(string name, Color value)
    {
        _colors[name] = value;
        if (name == BaseColorName)
            BaseColor = value;
        else if (name == EmissionColorName)
            Emission = value;
    }

    public float GetFloat(string name) => _floats.GetValueOrDefault(name);

    public void SetFloat(string name, float value)
    {
        _floats[name] = value;
        if (name == GlowName)
            Glow = value;
        else if (name == ExtraGlowName)
            ExtraGlow = value;
    }

    protected override void WhenLoaded()
    {
        base.WhenLoaded();
        BaseColor = _colors.TryGetValue(BaseColorName, out var color) ? color : null;
        Emission = _colors.TryGetValue(EmissionColorName, out var emission) ? emission : null;
        Glow = _floats.TryGetValue(GlowName, out var glow) ? glow : null;
        ExtraGlow = GetFloat(ExtraGlowName);
    }
}
