namespace Game;

/// <summary>A rocket that keeps a fixed random angle to the direct line, which bends its path into an arc.</summary>
public sealed class TargetProjectile : HomingMissile
{
    protected override bool Advance(Vector3 aim)
    {
        var direct = aim - Transform.Position;
        var step = speed * Time.Delta;
        if (direct.Length() <= step)
            return true;

        var deviation =
            MathUtil.AngleAxis(RandomSideAngle, Vector3.UnitY)
            * MathUtil.AngleAxis(RandomUpAngle, Vector3.Cross(direct, Vector3.UnitY));
        var heading = MathUtil.Normalized(Vector3.Transform(direct, deviation));
        Transform.SetPositionAndRotation(Transform.Position + heading * step, MathUtil.LookRotation(heading));
        return false;
    }
}
