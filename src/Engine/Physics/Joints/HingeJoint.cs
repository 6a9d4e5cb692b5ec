using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Turns about one axis, freely or between two angles.</summary>
public sealed class HingeJoint : Joint
{
    [Serialized]
    private bool _isLimited;

    /// <summary>In degrees from the authored pose.</summary>
    [Serialized]
    private float _least = -90;

    [Serialized]
    private float _most = 90;

    public bool IsLimited
    {
        get => _isLimited;
        set => Set(ref _isLimited, value);
    }

    public float Least
    {
        get => _least;
        set => Set(ref _least, value);
    }

    public float Most
    {
        get => _most;
        set => Set(ref _most, value);
    }

    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        Add<BallSocket>().Initialize(anchor);
        Add<HingeAngle>().Initialize(axis, _isLimited ? AngularLimit.FromDegree(_least, _most) : AngularLimit.Full);
    }
}
