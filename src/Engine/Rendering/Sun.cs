namespace Engine;

/// <summary>
/// Sets the sun while enabled; it shines along the object's +Z. Without one, default daylight applies.
/// </summary>
public sealed class Sun : Component
{
    [Serialized]
    private Color _color = Lighting.Daylight;

    /// <summary>1 is a bright day, 0 a night without shadows.</summary>
    [Serialized]
    private float _intensity = 1;

    private static Sun? _active;

    static Sun() => Runtime.OnReset(() => _active = null);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _active = this;
        Lighting.SunColor = _color;
        Lighting.SunIntensity = _intensity;
        if (Transform.Rotation != Quaternion.Identity)
            Lighting.ToSun = -Transform.Forward;
    }

    protected override void WhenDisabled()
    {
        if (_active == this)
        {
            _active = null;
            Lighting.ClearSun();
        }
        base.WhenDisabled();
    }
}
