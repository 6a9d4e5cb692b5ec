namespace Vantor;

public sealed class OrdynWeaponTrailEffectData : MBDataSet
{
    [Serialized]
    private Color _trailColor;

    public Color TrailColor
    {
        get => _trailColor;
        set => _trailColor = value;
    }
}
