namespace Game;

/// <summary>
/// Carries or slows the characters in its trigger. They set their own velocity in every step,
/// so forces and friction have no lasting effect on them, and they are moved directly.
/// </summary>
public sealed class WalkerDrift : Component, ITriggerStay
{
    /// <summary>Meters per second along this object's forward axis.</summary>
    [Serialized]
    private float _speed;

    /// <summary>Fraction of its own speed that a character loses.</summary>
    [Serialized]
    private float _drag;

    /// <summary>Characters circle with this body's spin.</summary>
    [Serialized]
    private Rigidbody? _turntable;

    public void TriggerStay(Contact contact)
    {
        if (
            contact.Other.IsTrigger
            || contact.Other.GetComponent<Rigidbody>() is not { IsKinematic: false, FreezeRotation: true } body
        )
            return;
        var drift = Transform.Forward * _speed - body.Velocity * _drag;
        if (_turntable is not null)
            drift += Vector3.Cross(_turntable.AngularVelocity, body.Position - _turntable.Position);
        body.MovePosition(body.Position + drift with { Y = 0 } * Time.FixedDelta);
    }
}
