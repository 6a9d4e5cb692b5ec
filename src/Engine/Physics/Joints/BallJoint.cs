using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>
/// A ball-and-socket joint, such as a shoulder or neck: swings within a cone around the axis, with limited twist.
/// </summary>
public sealed class BallJoint : Joint
{
    /// <summary>The maximum swing from the authored pose, in degrees; 180 or more is unlimited.</summary>
    [Serialized]
    private float _swing = 45;

    /// <summary>The maximum twist to either side, in degrees; 180 or more is unlimited.</summary>
    [Serialized]
    private float _twist = 30;

    public float Swing
    {
        get => _swing;
        set => Set(ref _swing, value);
    }

    public float Twist
    {
        get => _twist;
        set => Set(ref _twist, value);
    }

    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        Add<BallSocket>().Initialize(anchor);
        if (_swing < 180)
            Add<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0, _swing));
        if (_twist < 180)
            Add<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-_twist, _twist));
    }
}
