namespace Game;

public enum Axis
{
    x = 0,
    y = 1,
    z = 2,
}

/// <summary>Turns steadily, half a round in each duration.</summary>
public sealed class DoConstantRotate : Component
{
    [Serialized]
    private Axis _Axis = Axis.y;

    [Serialized]
    private float CompleteDuration = 1;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var round = Vector3.Zero;
        round[(int)_Axis] = 360;
        Tweens.Spin(Transform, round, 2 * CompleteDuration).Ease(Ease.Linear).Loop();
    }
}
