namespace Game;

/// <summary>Pulses the emission of the renderer on its object in a triangle wave.</summary>
public sealed class GrenadeEmissiveFlicker : Component, IFrameTick
{
    private const float Brightest = 6;

    /// <summary>The emission's current brightness, and its start value.</summary>
    [Serialized]
    public float EmissiveAmount;

    /// <summary>Change of the amount per second.</summary>
    [Serialized]
    public float FlickSpeed = 25;

    private Material _material;
    private bool _increase;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _material = GetComponent<Renderer>()!.Material;
    }

    void IFrameTick.FrameTick()
    {
        _increase = EmissiveAmount <= 0 || (_increase && EmissiveAmount < Brightest);
        EmissiveAmount += Time.Delta * (_increase ? FlickSpeed : -FlickSpeed);
        _material.SetColor(Material.EmissionColorName, new Color(EmissiveAmount, EmissiveAmount, EmissiveAmount));
    }
}
