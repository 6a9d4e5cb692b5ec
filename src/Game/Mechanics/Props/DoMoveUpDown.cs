namespace Game;

/// <summary>Rises and sinks for ever.</summary>
public sealed class DoMoveUpDown : Component
{
    [Serialized]
    private float CompleteDuration = 1;

    [Serialized]
    private float DistanceAmount = 1;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var top = Transform.LocalPosition.Y + DistanceAmount;
        Tweens
            .Float(Transform, Transform.Position.Y, top, CompleteDuration, SetHeight)
            .Ease(Ease.Linear)
            .Loop(yoyo: true);
    }

    private void SetHeight(float height) => Transform.Position = Transform.Position with { Y = height };
}
