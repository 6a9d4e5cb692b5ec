namespace Drevno;

/// <summary>Brakes bodies; use it with a stay collector.</summary>
public sealed class T_SlowDown : BaseTriggerResponse
{
    /// <summary>The fraction of its speed that a body loses per second.</summary>
    [Serialized]
    public float SlowingEffect = 0.1f;

    /// <summary>Bodies at or below this speed are left alone.</summary>
    [Serialized]
    public float TargetSpeed = 0.1f;

    private float targetSpeedSquared;

    public override void OnResponse(Collider interaction)
    {
        if (interaction.AttachedRigidbody is { } body && body.Velocity.LengthSquared() > targetSpeedSquared)
            body.Velocity *= 1 - SlowingEffect * Time.FixedDelta;
    }

    protected override void Initialize()
    {
        base.Initialize();
        targetSpeedSquared = TargetSpeed * TargetSpeed;
    }
}
