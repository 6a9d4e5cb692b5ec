using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>A shoulder or a neck: swings within a cone about the axis and twists a little.</summary>
public sealed class BallJoint : Joint
{
    /// <summary>Degrees that the axis may lean away from the authored pose; from 180 on, any.</summary>
    [Serialized]
    private float _swing = 45;

    /// <summary>Degrees to either side about the axis; from 180 on, any.</summary>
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
