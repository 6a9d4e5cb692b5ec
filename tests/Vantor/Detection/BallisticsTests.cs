/*
 * Checks the launch velocity helpers by flying each result along the ballistic formula, and
 * compares ClampVelocity with precomputed vectors. Both allow an error of 0.01.
 */
namespace Tests;

public sealed class BallisticsTests : EngineTest
{
    [Theory]
    [InlineData(6, 0, 8)]
    [InlineData(-3, 2, 4)]
    [InlineData(5, -4, 0)]
    public void Every_launch_velocity_passes_through_the_target(float x, float y, float z)
    {
        var (start, offset, gravity) = (new Vector3(1, 2, 3), new Vector3(x, y, z), Physics.Gravity);
        var target = start + offset;
        VPhysicsUtil.GetProjectileLaunchVelocity(start, target, 0.8f, out var timed, out _);
        Vector3[] velocities =
        [
            timed,
            VPhysicsUtil.CalculateArcStartForce(target, start, 1.5f),
            VPhysicsUtil.HitTargetAtTime(start, target, gravity, 2),
            VPhysicsUtil.HitTargetByAngle(start, target, gravity, 50),
            .. VPhysicsUtil.HitTargetBySpeed(start, target, gravity, 14),
        ];

        Assert.All(
            velocities,
            velocity =>
            {
                // Gravity does not change horizontal speed, so horizontal distance over horizontal
                // speed gives the flight time. For (6, 0, 8) the distance is 10, and a launch
                // timed for 2 seconds has horizontal speed 5. An offset without a horizontal part
                // would divide zero by zero.
                var time = offset.WithY(0).Length() / velocity.WithY(0).Length();
                Assert.InRange(Vector3.Distance(offset, velocity * time + gravity * (time * time / 2)), 0, 0.01f);
            }
        );
    }

    [Theory]
    [InlineData(0, 5, 10, 1, 4.70f, 1.71f)]
    [InlineData(-3, 0, 4, 0.5f, -0.363f, -0.169f)]
    public void Velocity_is_slowed_and_bent_toward_the_facing(
        float x,
        float y,
        float maxSpeed,
        float slowdown,
        float resultX,
        float resultY
    )
    {
        // In the first case the speed stays about 5, while the direction turns from straight up to
        // about 20 degrees from the facing, Vector2.UnitX.
        var result = VPhysicsUtil.ClampVelocity(new Vector2(x, y), maxSpeed, slowdown, true, Vector2.UnitX);

        Assert.InRange(Vector2.Distance(new Vector2(resultX, resultY), result), 0, 0.01f);
    }
}
