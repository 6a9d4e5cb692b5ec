namespace Engine;

/// <summary>Fits a biped's feet to uneven ground, and lowers its pelvis so that the lower foot reaches.</summary>
public sealed class Grounder : IK
{
    /// <summary>Supplies the bones.</summary>
    [Serialized]
    private FullBodyIK _biped;

    [Serialized]
    private LayerMask _groundLayers = new(1);

    /// <summary>Meters that a foot may move above or below the character's root.</summary>
    [Serialized]
    private float _maxStep = 0.45f;

    /// <summary>Meters per second at which a foot adapts.</summary>
    [Serialized]
    private float _speed = 3;

    private float _leftOffset;
    private float _rightOffset;

    /// <summary>Lowering the pelvis would pull solved hands and aims off their targets.</summary>
    private protected override bool SolvesFirst => true;

    private protected override void Solve()
    {
        var bones = _biped.References;
        var (left, leftTilt) = Probe(bones.LeftLeg.End, ref _leftOffset);
        var (right, rightTilt) = Probe(bones.RightLeg.End, ref _rightOffset);
        Record(bones.Pelvis);
        bones.Pelvis.Position += Vector3.UnitY * (Math.Min(_leftOffset, _rightOffset) * Weight);
        Plant(bones.LeftLeg, left, leftTilt);
        Plant(bones.RightLeg, right, rightTilt);
    }

    private (Vector3 Position, Quaternion Tilt) Probe(Transform foot, ref float offset)
    {
        var floor = _biped.References.Root.Position.Y;
        var origin = foot.Position with { Y = floor + _maxStep };
        var isHit = Physics.Raycast(origin, -Vector3.UnitY, out var hit, 2 * _maxStep, _groundLayers);
        offset = MathUtil.MoveTowards(offset, isHit ? hit.Point.Y - floor : 0, _speed * Time.Delta);
        var tilt = isHit ? MathUtil.FromTo(Vector3.UnitY, hit.Normal) : Quaternion.Identity;
        return (foot.Position + Vector3.UnitY * (offset * Weight), Quaternion.Slerp(Quaternion.Identity, tilt, Weight));
    }

    private void Plant(Limb leg, Vector3 position, Quaternion tilt)
    {
        SolveLimb(leg, position, _biped.References.Root.Forward);
        leg.End.Rotation = tilt * leg.End.Rotation;
    }
}
