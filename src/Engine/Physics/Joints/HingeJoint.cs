/*
 * Joins a ball socket at the anchor with a hinge angle about the axis. The setters go through Set,
 * which in play queues a rebuild, so a new limit takes effect when Connect next runs Build.
 */
using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Rotates about one axis, freely or between two angles.</summary>
public sealed class HingeJoint : Joint
{
    [Serialized]
    private bool _isLimited;

    /// <summary>In degrees from the authored pose.</summary>
    [Serialized]
    private float _minAngle = -90;

    [Serialized]
    private float _maxAngle = 90;

    public bool IsLimited
    {
        get => _isLimited;
        set => Set(ref _isLimited, value);
    }

    public float MinAngle
    {
        get => _minAngle;
        set => Set(ref _minAngle, value);
    }

    public float MaxAngle
    {
        get => _maxAngle;
        set => Set(ref _maxAngle, value);
    }

    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        Add<BallSocket>().Initialize(anchor);
        // The stored angles count only while limited; the defaults then allow -90 to 90 degrees.
        Add<HingeAngle>()
            .Initialize(axis, _isLimited ? AngularLimit.FromDegree(_minAngle, _maxAngle) : AngularLimit.Full);
    }
}
