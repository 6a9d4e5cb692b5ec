namespace Game;

/// <summary>Lets the blob stretch along its way and spring back when it stops, so that one sees its weight.</summary>
public sealed class BlobStretchState : CharacterMovementState
{
    private const float Stiffness = 320;
    private const float Drag = 15;
    private const float LongestTick = 1 / 30f;

    [Serialized]
    private Transform _body;

    /// <summary>Share of its length that it gains for each metre a second.</summary>
    [Serialized]
    private float _stretch = 0.045f;

    private Vector3 _pull;
    private Vector3 _pullSpeed;

    protected override void Step()
    {
        var seconds = Math.Min(Time.Delta, LongestTick);
        var goal = MovementData.VelocityOutput with { Y = 0 };
        _pullSpeed += ((goal - _pull) * Stiffness - _pullSpeed * Drag) * seconds;
        _pull += _pullSpeed * seconds;
        var length = 1 + _pull.Length() * _stretch;
        var width = 1 / MathF.Sqrt(length);
        _body.LocalScale = new Vector3(width, width, length);
        if (_pull.LengthSquared() > 0.01f)
            _body.Rotation = MathUtil.LookRotation(_pull);
    }
}
