namespace Game;

/// <summary>Pulses the glow of the launch button's material once all pieces are bought.</summary>
public sealed class RocketLaunchButtonMatCtrl : Component, IFrameTick
{
    private const float Lowest = -0.5f;
    private const float Highest = 0.4f;

    /// <summary>Change of the glow per second.</summary>
    [Serialized]
    private float FlickSpeed = 25;

    /// <summary>The glow starts by rising.</summary>
    [Serialized]
    private bool _increase;

    /// <summary>The current extra glow.</summary>
    [Serialized]
    private float LerpedExtraAmount;

    [Serialized]
    private VarField<boolCVK, bool> _allPiecesCompleted = new();

    private Renderer _meshRenderer;

    public void FrameTick()
    {
        if (!_allPiecesCompleted.Value)
            return;
        _increase = LerpedExtraAmount <= Lowest || (_increase && LerpedExtraAmount < Highest);
        LerpedExtraAmount += Time.Delta * (_increase ? FlickSpeed : -FlickSpeed);
        _meshRenderer.Material.SetFloat(Material.ExtraGlowName, LerpedExtraAmount);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _meshRenderer = GetComponent<Renderer>()!;
        _allPiecesCompleted.Get(null);
    }
}
