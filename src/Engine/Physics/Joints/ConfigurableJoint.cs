using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>A joint whose degrees of freedom are locked, limited or free individually.</summary>
public sealed class ConfigurableJoint : Joint
{
    /// <summary>Translation along the main axis.</summary>
    [Serialized]
    private JointMotion _along;

    /// <summary>Translation along the two perpendicular axes.</summary>
    [Serialized]
    private JointMotion _across;

    /// <summary>The limit of a limited translation, in meters to either side.</summary>
    [Serialized]
    private float _reach = 0.5f;

    /// <summary>Rotation about the main axis.</summary>
    [Serialized]
    private JointMotion _twisting;

    /// <summary>Rotation of the main axis itself.</summary>
    [Serialized]
    private JointMotion _swinging;

    /// <summary>The twist limit in degrees to either side.</summary>
    [Serialized]
    private float _twist = 30;

    /// <summary>The swing limit in degrees.</summary>
    [Serialized]
    private float _swing = 45;

    public JointMotion Along
    {
        get => _along;
        set => Set(ref _along, value);
    }

    public JointMotion Across
    {
        get => _across;
        set => Set(ref _across, value);
    }

    public float Reach
    {
        get => _reach;
        set => Set(ref _reach, value);
    }

    public float Swing
    {
        get => _swing;
        set => Set(ref _swing, value);
    }

    private protected override void Build(Vector3 anchor, Vector3 axis)
    {
        var side = MathUtil.Normalized(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        ConstrainTranslation(_along, anchor, axis);
        ConstrainTranslation(_across, anchor, side);
        ConstrainTranslation(_across, anchor, Vector3.Cross(axis, side));
        if (_twisting == JointMotion.Locked && _swinging == JointMotion.Locked)
        {
            Add<FixedAngle>().Initialize();
            return;
        }
        if (_swinging != JointMotion.Free)
            Add<ConeLimit>().Initialize(axis, AngularLimit.FromDegree(0, _swinging == JointMotion.Locked ? 0 : _swing));
        var twist = _twisting == JointMotion.Locked ? 0 : _twist;
        if (_twisting != JointMotion.Free)
            Add<TwistAngle>().Initialize(axis, axis, AngularLimit.FromDegree(-twist, twist));
    }

    private void ConstrainTranslation(JointMotion motion, Vector3 anchor, Vector3 direction)
    {
        if (motion == JointMotion.Free)
            return;
        var limit = motion == JointMotion.Locked ? LinearLimit.Fixed : new LinearLimit(-_reach, _reach);
        Add<PointOnPlane>().Initialize(direction, anchor, anchor, limit);
    }
}
