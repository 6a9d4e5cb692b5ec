/*
 * Checks two scene helpers on objects spawned from inline templates. The first theory casts rays
 * along X and Z to find the walls at the edges of a camera's view. The second passes rotation
 * steps by reference to a yaw clamp and reads back what is left of them.
 */
namespace Tests;

public sealed class CameraBoundTests : EngineTest
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void Walls_stand_at_the_edges_of_the_view_and_follow_the_target(bool follows, float shift)
    {
        Screen.SetSize(500, 500);
        InlineTemplate.Spawn(
            $$"""
            "components": { "CameraHeightBoundHandler": {
                "_camera": "./Camera", "_followTarget": "./Target", "_parentedSelfMovement": {{(
                follows ? "true" : "false"
            )}}
            } },
            "children": {
                "Camera": { "at": [0, 20, 0], "turn": [90, 0, 0], "components": { "Camera": { "_fieldOfView": 90 } } },
                "Target": { "at": [3, 0, 0] }
            }
            """
        );
        Clock.Frames(5);

        foreach (var direction in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // From a height of 20, a 90 degree view on a square screen reaches 20 to each side.
            // Following the target at x = 3 moves the walls along X to 23 and 17 and leaves those
            // along Z at 20.
            Assert.True(Physics.Raycast(Vector3.UnitY, direction, out var hit));
            Assert.Equal(20 + direction.X * shift, hit.Distance, 0.1f);
        }
    }

    [Theory]
    [InlineData(10, 10)]
    [InlineData(80, 30)]
    [InlineData(-80, -45)]
    public void Yaw_step_stops_at_the_ends_of_its_arc(float step, float allowed)
    {
        var clamp = InlineTemplate
            .Spawn(
                """
                "components": { "ClockwiseRotationClampComponent": {
                    "ClampPitch": false, "ClampRoll": false, "_fromYaw": "./From", "_toYaw": "./To", "_yawRotate": "."
                } },
                "children": { "From": { "turn": [0, -45, 0] }, "To": { "turn": [0, 30, 0] } }
                """
            )
            .GetComponent<ClockwiseRotationClampComponent>()!;
        var (pitch, roll) = (170f, 170f);

        // The arc runs from -45 to 30 around yaw 0, so a step of 80 comes back as 30. Pitch and
        // roll clamping is off, so both must keep their 170.
        clamp.Clamp(ref step, ref pitch, ref roll);

        Assert.Equal(allowed, step, 0.1f);
        Assert.Equal((170, 170), (pitch, roll));
    }
}
