namespace Game;

/// <summary>Stretches the blob along its velocity with a damped spring.</summary>
public sealed class BlobStretchState : CharacterMovementState
{
    private const float Stiffness = 320;
    private const float Damping = 15;
    private const float MaxDelta = 1 / 30f;

    [Serialized]
    private Transform _body;

    /// <summary>Below the body. It keeps its shape, because stretching would tear its rotated blocks apart.</summary>
    [Serialized]
    private Transform _hat;

    /// <summary>Fraction of its length gained per meter per second of speed.</summary>
    [Serialized]
    private float _stretch = 0.045f;

    private Vector3 _springValue;
    private Vector3 _springVelocity;

    protected override void Step()
    {
        var seconds = Math.Min(Time.Delta, MaxDelta);
        var goal = MovementData.VelocityOutput with { Y = 0 };
        _springVelocity += ((goal - _springValue) * Stiffness - _springVelocity * Damping) * seconds;
        _springValue += _springVelocity * seconds;
        var length = 1 + _springValue.Length() * _stretch;
        var width = 1 / MathF.Sqrt(length);
        _body.LocalScale = new Vector3(width, width, length);
        _hat.LocalScale = Vector3.One / _body.LocalScale;
        if (_springValue.LengthSquared() > 0.01f)
            _body.Rotation = MathUtil.LookRotation(_springValue);
    }
}
