namespace Game;

/// <summary>Moves up and down in an endless loop.</summary>
public sealed class DoMoveUpDown : Component
{
    /// <summary>Seconds to rise, and as many to sink.</summary>
    [Serialized]
    private float CompleteDuration = 1;

    /// <summary>Meters above the local start height.</summary>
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
