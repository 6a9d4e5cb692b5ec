namespace Game;

/// <summary>Grows and shrinks for ever.</summary>
public sealed class DoScaleUpDown : Component
{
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
