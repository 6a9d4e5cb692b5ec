namespace Game;

/// <summary>Scales up and down in an endless loop.</summary>
public sealed class DoScaleUpDown : Component
{
    /// <summary>Seconds to grow, and as many to shrink.</summary>
    [Serialized]
    private float CompleteDuration = 1;

    [Serialized]
    private Vector3 _expandScale = Vector3.One;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Tweens.Scale(Transform, _expandScale, CompleteDuration).Ease(Ease.Linear).Loop(yoyo: true);
    }
}
