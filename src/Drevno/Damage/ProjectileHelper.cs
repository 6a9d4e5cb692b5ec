namespace Drevno;

public static class ProjectileHelper
{
    /// <summary>Finds the launch directions that hit a target; false when it is out of range.</summary>
    /// <param name="gravity_negative">The vertical gravity, such as -9.81.</param>
    /// <param name="direction1">The high arc.</param>
    /// <param name="direction2">The flat arc.</param>
    public static bool ComputeDirectionToHitTargetWithSpeed(
        Vector3 startPosition,
        Vector3 targetPosition,
        float gravity_negative,
        float speed,
        out Vector3 direction1,
        out Vector3 direction2
    )
    {
        var offset = targetPosition - startPosition;
        if (gravity_negative >= 0)
        {
            direction1 = direction2 = MathUtil.Normalized(offset);
            return true;
        }
        var (horizontal, gravity, speedSquared) = (offset with { Y = 0 }, -gravity_negative, speed * speed);
        var discriminant =
            speedSquared * speedSquared
            - gravity * (2 * offset.Y * speedSquared + gravity * horizontal.LengthSquared());
        var root = MathF.Sqrt(Math.Max(0, discriminant));
        // Rise and run give the elevation without a division, so a target straight above works too.
        direction1 = MathUtil.Normalized(horizontal * gravity + Vector3.UnitY * (speedSquared + root));
        direction2 = MathUtil.Normalized(horizontal * gravity + Vector3.UnitY * (speedSquared - root));
        return discriminant >= 0;
    }
}
