namespace Engine;

/// <summary>Sets the sun of the scene that it stands in; it shines along the object's +Z.</summary>
public sealed class Sun : Component
{
    [Serialized]
    private Color _colour = new(1, 0.865f, 0.68f);

    /// <summary>1 is a bright day, 0 a night without shadows.</summary>
    [Serialized]
    private float _intensity = 1;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Lighting.SunColor = _colour;
        Lighting.SunIntensity = _intensity;
        if (Transform.Rotation != Quaternion.Identity)
            Lighting.ToSun = -Transform.Forward;
    }
}
