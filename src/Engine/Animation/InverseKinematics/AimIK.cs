namespace Engine;

/// <summary>Rotates a chain of bones until a transform below them points at a target.</summary>
public sealed class AimIK : IK
{
    /// <summary>The aimed transform's local axis that points at the target.</summary>
    [Serialized]
    private Vector3 _axis = Vector3.UnitZ;

    [Serialized]
    private int _iterations = 4;

    /// <summary>Maximum angle in degrees between the solved aim and the animated one.</summary>
    [Serialized]
    private float _maxAngle = 120;

    [field: Serialized]
    public Transform? AimTransform { get; set; }

    /// <summary>Parents first.</summary>
    [field: Serialized]
    public List<AimBone> Bones { get; set; } = [];

    /// <summary>When set, it overwrites <see cref="TargetPosition"/> at every solve.</summary>
    [field: Serialized]
    public Transform? Target { get; set; }

    [field: Serialized]
    public Vector3 TargetPosition { get; set; }

    private protected override void Solve()
    {
        if (Alive(Target))
            TargetPosition = Target.Position;
        if (!Alive(AimTransform))
            return;
        var goal = WeightedGoal(AimTransform);
        foreach (var bone in Bones)
            Record(bone.Transform);
        for (var pass = 0; pass < _iterations; pass++)
        for (var i = 0; i < Bones.Count; i++)
        {
            // Early bones apply only a fraction of the remaining rotation, which spreads the bend over the chain.
            var (bone, fraction) = (Bones[i].Transform, Bones[i].Weight * (i + 1) / Bones.Count);
            var remaining = MathUtil.FromTo(AimTransform.TransformDirection(_axis), goal - AimTransform.Position);
            bone.Rotation = Quaternion.Slerp(Quaternion.Identity, remaining, fraction) * bone.Rotation;
        }
    }

    private Vector3 WeightedGoal(Transform aimed)
    {
        var (animated, toTarget) = (aimed.TransformDirection(_axis), TargetPosition - aimed.Position);
        var degrees = Math.Min(MathUtil.Angle(animated, toTarget), _maxAngle) * Weight;
        var rotation = MathUtil.RotateTowards(Quaternion.Identity, MathUtil.FromTo(animated, toTarget), degrees);
        return aimed.Position + Vector3.Transform(MathUtil.Normalized(animated), rotation) * toTarget.Length();
    }
}

public record struct AimBone
{
    [Serialized]
    public Transform Transform;

    /// <summary>The fraction of the rotation that the bone applies, 0 to 1.</summary>
    [Serialized]
    public float Weight;

    public AimBone(Transform transform, float weight) => (Transform, Weight) = (transform, weight);
}
