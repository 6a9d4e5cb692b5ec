/*
 * Starts one endless linear tween that spins the object about the chosen axis.
 */
namespace Game;

/// <summary>
/// The values index the components of a Vector3, so they must stay 0 to 2.
/// </summary>
public enum Axis
{
    x = 0,
    y = 1,
    z = 2,
}

/// <summary>Rotates at a constant speed.</summary>
public sealed class DoConstantRotate : Component
{
    [Serialized]
    private Axis _Axis = Axis.y;

    /// <summary>Seconds per half turn.</summary>
    [Serialized]
    private float CompleteDuration = 1;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        var fullTurn = Vector3.Zero;
        fullTurn[(int)_Axis] = 360;
        // A CompleteDuration of 1 gives a full turn in 2 seconds.
        Tweens.Spin(Transform, fullTurn, 2 * CompleteDuration).Ease(Ease.Linear).Loop();
    }
}
