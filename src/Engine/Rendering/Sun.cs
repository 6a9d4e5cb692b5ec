namespace Engine;

/// <summary>Sets the sun while its scene is open; it shines along the object's +Z. Without one the day is bright.</summary>
public sealed class Sun : Component
{
    [Serialized]
    private Color _color = Lighting.Daylight;

    /// <summary>1 is a bright day, 0 a night without shadows.</summary>
    [Serialized]
    private float _intensity = 1;

    private static Sun? _shining;

    static Sun() => Runtime.OnReset(() => _shining = null);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _shining = this;
        Lighting.SunColor = _color;
        Lighting.SunIntensity = _intensity;
        if (Transform.Rotation != Quaternion.Identity)
            Lighting.ToSun = -Transform.Forward;
    }

    protected override void WhenDisabled()
    {
        if (_shining == this)
        {
            _shining = null;
            Lighting.ClearSun();
        }
        base.WhenDisabled();
    }
}
