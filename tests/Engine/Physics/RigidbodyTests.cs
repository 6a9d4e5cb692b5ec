/*
 * Checks how rigidbodies move, sleep, collide and keep in step with their transforms. Most tests
 * build bodies, change them, advance time with Runtime.Frame or Run, and then compare the result
 * with values worked out by hand for a step of 0.02 seconds. Body.Position is the simulated pose,
 * while Transform.Position may be a blend between two steps when Interpolates is on; several tests
 * depend on that difference. Gravity is switched off where it would disturb the numbers.
 */
namespace Tests;

public sealed class RigidbodyTests : PhysicsTest
{
    [Fact]
    public void Boxes_spheres_and_capsules_fall_come_to_rest_and_sleep()
    {
        Ground();
        var box = Body<BoxCollider>("box", new Vector3(-3, 2, 0));
        var ball = Body<SphereCollider>("ball", new Vector3(0, 2, 0));
        var capsule = Body<CapsuleCollider>("capsule", new Vector3(3, 2, 0));
        // Keeps the capsule upright, so that it rests at half its height, 1, rather than lying on
        // its side at 0.5.
        capsule.FreezeRotation = true;

        Runtime.Frame(Step);
        Runtime.Frame(Step);
        // Gravity adds about -0.2 per step, so the range accepts one or two steps having run in
        // these two frames.
        Assert.InRange(ball.Velocity.Y, -0.4f, -0.19f);
        Run(4);

        Near(new Vector3(-3, 0.5f, 0), box.Transform.Position, 0.02f);
        Near(new Vector3(0, 0.5f, 0), ball.Transform.Position, 0.02f);
        Near(new Vector3(3, 1, 0), capsule.Transform.Position, 0.02f);
        Assert.True(box.IsSleeping && ball.IsSleeping && capsule.IsSleeping);
    }

    /// <summary>
    /// With mass 4 and a step of 0.02, a value of 100 gives 100 / 4 * 0.02 = 0.5 as a force, 100 *
    /// 0.02 = 2 as an acceleration, 100 / 4 = 25 as an impulse and 100 as a velocity change.
    /// </summary>
    [Fact]
    public void Velocity_change_depends_on_the_force_mode()
    {
        var (force, acceleration, impulse, change) = (Floating(0), Floating(5), Floating(10), Floating(15));
        force.AddForce(Vector3.UnitX * 100);
        acceleration.AddForce(Vector3.UnitX * 100, ForceMode.Acceleration);
        impulse.AddForce(Vector3.UnitX * 100, ForceMode.Impulse);
        change.AddForce(Vector3.UnitX * 100, ForceMode.VelocityChange);
        // Forces are gathered and take effect in the next step, so the velocity has not changed
        // yet.
        Assert.Equal(Vector3.Zero, impulse.Velocity);

        Runtime.Frame(Step);

        Near(new Vector3(0.5f, 0, 0), force.Velocity);
        Near(new Vector3(2, 0, 0), acceleration.Velocity);
        Near(new Vector3(25, 0, 0), impulse.Velocity);
        Near(new Vector3(100, 0, 0), change.Velocity);

        // The bodies stand 5 apart to avoid contact, and a mass other than 1 is needed to tell the
        // modes apart.
        static Rigidbody Floating(float z)
        {
            var body = Body<SphereCollider>("ball", new Vector3(0, 0, z));
            (body.UseGravity, body.Mass) = (false, 4);
            return body;
        }
    }

    [Fact]
    public void Off_center_impulse_rotates_the_body_about_its_center_of_mass()
    {
        var body = Body<BoxCollider>("box", Vector3.Zero);
        body.UseGravity = false;
        body.AngularDamping = 0;
        body.GetComponent<BoxCollider>()!.Center = new Vector3(2, 0, 0);
        // A step runs between moving the collider and reading the center of mass, which has to
        // follow the collider's center.
        Runtime.Frame(Step);
        Near(new Vector3(2, 0, 0), body.CenterOfMass);

        // The impulse acts 0.5 from the center of mass and so gives an angular impulse of -0.5
        // about Y. A unit cube of mass 1 has an inertia of 1/6, hence the expected angular
        // velocity of -3.
        body.AddForceAt(new Vector3(0, 0, 1), new Vector3(2.5f, 0, 0), ForceMode.Impulse);
        Runtime.Frame(Step);

        Near(new Vector3(0, 0, 1), body.Velocity);
        Near(new Vector3(0, -3, 0), body.AngularVelocity, 0.05f);
        Run(1);
        // The body's origin circles the center of mass at its fixed offset of 2, while the center
        // itself drifts straight along Z. The tolerance below is wider than the 0.02 travelled in
        // one step.
        Assert.Equal(2, Vector3.Distance(body.Position, body.CenterOfMass), 3);
        Near(new Vector3(2, 0, 1.04f), body.CenterOfMass, 0.03f);
    }

    [Fact]
    public void Setting_the_transform_position_keeps_rotation_and_velocity()
    {
        var body = Body<BoxCollider>("box", Vector3.Zero);
        (body.UseGravity, body.Interpolates, body.AngularDamping) = (false, true, 0);
        body.Velocity = new Vector3(1, 0, 0);
        body.AngularVelocity = new Vector3(0, 1, 0);
        Run(0.5f);
        // Half a step leaves the transform between two simulated poses, so its rotation differs
        // from the body's. Without that difference the test could not notice the blended rotation
        // being written back to the body.
        Runtime.Frame(0.01f);
        var rotation = body.Rotation;
        Assert.NotEqual(rotation, body.Transform.Rotation);

        body.Transform.Position = new Vector3(0, 5, 0);

        Assert.Equal(new Vector3(0, 5, 0), body.Position);
        Assert.Equal(rotation, body.Rotation);
        // Completes the step begun before the move: at speed 1 the body advances 0.02 from its new
        // position.
        Runtime.Frame(0.01f);
        Near(new Vector3(0.02f, 5, 0), body.Position, 0.001f);
        Near(new Vector3(1, 0, 0), body.Velocity, 0.001f);
    }

    /// <summary>
    /// After 0.1 seconds the body is at 0.1. Half a step later the transform shows 0.09, midway
    /// between 0.08 and 0.1, while Position stays at 0.1. The next half completes a step.
    /// </summary>
    [Fact]
    public void Interpolated_body_has_a_blended_pose_between_steps_and_the_simulated_pose_inside_them()
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        (body.UseGravity, body.Interpolates) = (false, true);
        body.Velocity = new Vector3(1, 0, 0);
        var probe = body.SceneObject.AddComponent<StepProbe>();

        Run(0.1f);
        Runtime.Frame(0.01f);
        Assert.Equal(0.09f, body.Transform.Position.X, 4);
        Assert.Equal(0.1f, body.Position.X, 4);
        Runtime.Frame(0.01f);

        // The probe must see the simulated 0.1 and not the blended 0.09, so the transform is set
        // to the simulated pose before step ticks run. The body moves on to 0.12 after the tick.
        Assert.Equal(0.1f, probe.Seen.X, 4);
        Assert.Equal(0.12f, body.Position.X, 4);
    }

    /// <summary>
    /// The frame lengths cover both paths: 0.01 runs no step and just blends, while 0.02 runs one.
    /// Blending from the position before the move would show a height between 0 and 5; the
    /// tolerance of 0.03 leaves room for one step's travel of 0.02.
    /// </summary>
    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.02f)]
    public void Moving_body_teleported_between_steps_continues_from_the_new_position(float nextFrame)
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        (body.UseGravity, body.Interpolates) = (false, true);
        body.Velocity = new Vector3(1, 0, 0);
        Run(0.1f);

        body.Transform.Position = new Vector3(0, 5, 0);
        Runtime.Frame(nextFrame);

        Near(new Vector3(0, 5, 0), body.Transform.Position, 0.03f);
    }

    /// <summary>
    /// At 144 frames per second many frames run no step, so the movement seen there comes from
    /// blending alone. Setting the rotation must not restart that blend: the body has to cover 6 /
    /// 144 = 0.042 in each frame, and still show the new rotation at once.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void Body_rotated_every_frame_still_moves_evenly(int framesPerSecond)
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        (body.UseGravity, body.Interpolates) = (false, true);
        body.Velocity = new Vector3(6, 0, 0);
        var frame = 1f / framesPerSecond;
        Run(0.1f);
        for (var i = 1; i < framesPerSecond; i++)
        {
            var before = body.Transform.Position.X;
            body.Rotation = MathUtil.Euler(0, i, 0);
            Runtime.Frame(frame);
            Assert.Equal(6 * frame, body.Transform.Position.X - before, 0.001f);
            Near(MathUtil.Euler(0, i, 0), body.Transform.Rotation);
        }
    }

    [Fact]
    public void Kinematic_body_moves_to_its_target_pushes_others_and_then_stops()
    {
        Ground();
        // At height 0.6 the pusher clears the ground by 0.1, and its face starts 0.1 away from the
        // box.
        var pusher = Body<BoxCollider>("pusher", new Vector3(0, 0.6f, 0));
        pusher.IsKinematic = true;
        var box = Body<BoxCollider>("box", new Vector3(1.1f, 0.5f, 0));
        for (var i = 1; i <= 50; i++)
        {
            // One target per step, 0.04 further each time, amounts to a speed of 2. The pusher
            // ends at 2 with its face at 2.5, which puts the box near 3.
            pusher.MovePosition(new Vector3(i * 0.04f, 0.6f, 0));
            Runtime.Frame(Step);
        }
        Assert.Equal(new Vector3(2, 0.6f, 0), pusher.Transform.Position);
        Assert.True(box.Position.X > 2.9f, $"{box.Position}");

        // The pusher has no new target now, so any speed left over from the last move would show
        // as drift.
        Run(1);
        Assert.Equal(new Vector3(2, 0.6f, 0), pusher.Transform.Position);

        pusher.MoveRotation(MathUtil.Euler(0, 90, 0));
        Run(0.1f);
        Near(MathUtil.Euler(0, 90, 0), pusher.Transform.Rotation);
        Near(Vector3.Zero, pusher.AngularVelocity);
    }

    [Fact]
    public void Body_stops_when_made_kinematic_and_falls_from_rest_when_made_dynamic()
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        body.Velocity = new Vector3(3, 0, 0);
        Run(0.1f);
        body.IsKinematic = true;
        var stopped = body.Position;
        Run(0.5f);
        Assert.Equal(stopped, body.Position);

        // The earlier speed of 3 must not come back: X stays where it was, and gravity alone moves
        // the body.
        body.IsKinematic = false;
        Run(0.1f);
        Assert.Equal(stopped.X, body.Position.X, 4);
        Assert.True(body.Position.Y < stopped.Y);
    }

    /// <summary>
    /// Movement by the simulation carries a kinematic child along but leaves a dynamic one in place
    /// in the world.
    /// </summary>
    [Fact]
    public void Kinematic_children_follow_their_parent_and_dynamic_children_do_not()
    {
        var parent = Body<SphereCollider>("parent", Vector3.Zero);
        parent.UseGravity = false;
        var held = Body<SphereCollider>("held", new Vector3(0, 5, 0), parent.Transform);
        held.IsKinematic = true;
        var free = Body<SphereCollider>("free", new Vector3(0, -5, 0), parent.Transform);
        free.UseGravity = false;
        parent.Velocity = new Vector3(1, 0, 0);

        Run(1);

        Near(new Vector3(1, 5, 0), held.Position);
        Near(new Vector3(0, -5, 0), free.Transform.Position);
        Assert.True(Physics.Raycast(new Vector3(1, 5, -5), Vector3.UnitZ, out var hit));
        // The hit names the child's own body and not that of the parent above it.
        Assert.Equal(held, hit.Rigidbody);

        // Unlike simulated movement, writing the parent's transform does move the dynamic child:
        // the parent goes from 1 to 10, so the child shifts by 9.
        parent.Transform.Position = new Vector3(10, 0, 0);
        Near(new Vector3(9, -5, 0), free.Position);
    }

    /// <summary>
    /// No frame runs between the changes and the rays, so queries must pick up each change
    /// immediately. Distances are measured from height 20 down to the top of the box.
    /// </summary>
    [Fact]
    public void Child_colliders_follow_their_body_and_changes_of_position_scale_and_size()
    {
        var body = Body<SphereCollider>("body", Vector3.Zero);
        body.IsKinematic = true;
        var part = Solid<BoxCollider>("part", new Vector3(5, 0, 0), body.Transform);
        body.Transform.Position = new Vector3(0, 10, 0);
        Assert.Equal(part, Below(5, 20)?.Collider);

        // The box is now at (8, 10) with its top at 10.5, which gives 9.5. The ray at its former
        // place must find nothing.
        part.Transform.LocalPosition = new Vector3(8, 0, 0);
        Assert.Null(Below(5, 20));
        Assert.Equal(9.5f, Below(8, 20)?.Distance);

        // Doubling the parent's scale moves the box to x = 16 and its top to 11, hence 9.
        body.Transform.LocalScale = new Vector3(2);
        Assert.Equal(9, Below(16, 20)?.Distance);

        // Detaching keeps the pose and scale in the world, so moving the former parent no longer
        // changes the distance.
        part.Transform.SetParent(null);
        body.Transform.Position = Vector3.Zero;
        Assert.Equal(9, Below(16, 20)?.Distance);
        // The scale of 2 still applies: a size of 3 becomes 6, the top rises to 13 and the
        // distance drops to 7.
        part.Size = new Vector3(1, 3, 1);
        Assert.Equal(7, Below(16, 20)?.Distance);

        static RaycastHit? Below(float x, float y) =>
            Physics.Raycast(new Vector3(x, y, 0), -Vector3.UnitY, out var hit) ? hit : null;
    }

    [Fact]
    public void Body_does_not_move_along_frozen_axes()
    {
        var body = Body<BoxCollider>("box", Vector3.Zero);
        // Gravity stays on, so the frozen Y position has to resist both the set velocity and the
        // fall. Turning about Y remains free and reaches 0.5 radians in half a second.
        body.FrozenAxes = FrozenAxes.PositionY | FrozenAxes.RotationX | FrozenAxes.RotationZ;
        body.Velocity = new Vector3(1, 1, 1);
        body.AngularVelocity = new Vector3(1, 1, 1);

        Run(0.5f);

        Near(new Vector3(0.5f, 0, 0.5f), body.Position);
        Near(MathUtil.Euler(0, 0.5f * MathUtil.Rad2Deg, 0), body.Rotation);
    }

    [Fact]
    public void Frictionless_body_keeps_sliding_and_a_rough_one_stops()
    {
        Ground();
        var (smooth, rough) = (
            Body<BoxCollider>("smooth", new(0, 0.5f, 0)),
            Body<BoxCollider>("rough", new(0, 0.5f, 5))
        );
        // The ground keeps its own friction, so a zero on one side must be enough to let the box
        // slide nearly the full 2 * 2 = 4.
        smooth.Friction = 0;
        smooth.Velocity = rough.Velocity = new Vector3(2, 0, 0);

        Run(2);

        Assert.InRange(smooth.Position.X, 3.8f, 4.01f);
        Assert.InRange(rough.Position.X, 0.2f, 1);
    }

    [Fact]
    public void Reactivated_body_starts_at_rest_from_its_transform_position()
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        body.Velocity = new Vector3(5, 0, 0);
        Run(0.1f);
        // Mass and position are changed while the body is inactive; both must survive
        // reactivation, whereas the old velocity must not.
        body.SceneObject.SetActive(false);
        body.Mass = 3;
        body.Transform.Position = new Vector3(0, 0, 7);
        Run(0.1f);
        Assert.Equal(new Vector3(0, 0, 7), body.Position);

        body.SceneObject.SetActive(true);
        Run(0.1f);

        Assert.Equal(3, body.Mass);
        Assert.Equal(0, body.Velocity.X);
        Assert.Equal(7, body.Position.Z);
        Assert.True(body.Velocity.Y < -0.5f);
    }

    /// <summary>
    /// Each case removes the contact in a different way, and none touches the body's velocity or
    /// wakes it directly. A case name missing from the switch would leave the box asleep and fail
    /// the last assertion.
    /// </summary>
    [Theory]
    [InlineData("ground disabled")]
    [InlineData("ground moved")]
    [InlineData("ground shrunk")]
    [InlineData("ground turned to a trigger")]
    [InlineData("ground on an ignored layer")]
    [InlineData("box on an ignored layer")]
    [InlineData("layers ignored")]
    [InlineData("pair ignored")]
    [InlineData("box shrunk")]
    public void Sleeping_body_wakes_and_falls_when_it_loses_its_support(string change)
    {
        // Prepares layer 5, so that moving either object there ends the contact. Both start on
        // layer 0.
        Physics.IgnoreLayers(0, 5);
        var ground = Ground();
        // Standing at x = 3 puts the box outside the ground once that has shrunk to a unit cube.
        var box = Body<BoxCollider>("box", new Vector3(3, 0.5f, 0));
        var shape = box.GetComponent<BoxCollider>()!;
        Run(3);
        Assert.True(box.IsSleeping);

        switch (change)
        {
            case "ground disabled":
                ground.Enabled = false;
                break;
            case "ground moved":
                ground.Transform.Position = new Vector3(0, -50, 0);
                break;
            case "ground shrunk":
                ground.Size = Vector3.One;
                break;
            case "ground turned to a trigger":
                ground.IsTrigger = true;
                break;
            case "ground on an ignored layer":
                ground.SceneObject.Layer = 5;
                break;
            case "box on an ignored layer":
                box.SceneObject.Layer = 5;
                break;
            case "layers ignored":
                Physics.IgnoreLayers(0, 0);
                break;
            case "pair ignored":
                Physics.Ignore(ground, shape);
                break;
            case "box shrunk":
                // The center stays at 0.5 while the half height falls to 0.1, so the box hangs in
                // the air and should settle near 0.1, below the limit of 0.2.
                shape.Size = new Vector3(0.2f);
                break;
        }
        Run(0.5f);

        Assert.True(box.Position.Y < 0.2f, $"{box.Position}");
    }

    [Fact]
    public void Sleeping_body_reacts_to_a_change_of_gravity()
    {
        var body = Body<SphereCollider>("ball", Vector3.Zero);
        // Without gravity a body can fall asleep in mid-air, so no contact is there to wake it
        // later.
        body.UseGravity = false;
        Run(3);
        Assert.True(body.IsSleeping);
        body.UseGravity = true;
        Run(0.5f);
        Assert.True(body.Position.Y < -1, $"{body.Position}");

        Physics.Gravity = Vector3.Zero;
        body.Velocity = Vector3.Zero;
        Run(3);
        Assert.True(body.IsSleeping);
        Physics.Gravity = new Vector3(9, 0, 0);
        // An acceleration of 9 for half a second gives 0.5 * 9 * 0.25 = 1.125, just past the
        // limit.
        Run(0.5f);
        Assert.True(body.Position.X > 1, $"{body.Position}");
    }

    /// <summary>
    /// Frozen axes hold back simulated movement but not the targets given to a kinematic body.
    /// </summary>
    [Fact]
    public void Kinematic_body_with_frozen_axes_still_moves_with_its_collider_where_it_is_sent()
    {
        var body = Body<BoxCollider>("bar", Vector3.Zero);
        body.GetComponent<BoxCollider>()!.Size = new Vector3(6, 1, 1);
        (body.IsKinematic, body.FreezeRotation, body.FrozenAxes) = (true, true, FrozenAxes.PositionX);

        body.MoveRotation(MathUtil.Euler(0, 90, 0));
        body.MovePosition(new Vector3(20, 0, 0));
        Run(0.1f);

        Near(MathUtil.Euler(0, 90, 0), body.Transform.Rotation);
        // The turned bar reaches 3 along Z and 0.5 along X. The first ray hits if the collider
        // turned with the body; the second would hit if it had kept its old direction.
        Assert.True(Physics.Raycast(new Vector3(20, 5, 2.5f), -Vector3.UnitY));
        Assert.False(Physics.Raycast(new Vector3(22.5f, 5, 0), -Vector3.UnitY));
    }

    /// <summary>
    /// At speed 150 a bullet covers 3 per step. From 0.03 it goes from 9.03 to 12.03, jumping over
    /// a wall 0.05 thick, so just the continuous one may be stopped.
    /// </summary>
    [Fact]
    public void Fast_small_body_hits_a_thin_wall_with_continuous_detection()
    {
        Solid<BoxCollider>("wall", new Vector3(10, 0, 0)).Size = new Vector3(0.05f, 20, 20);
        var (bullet, ghost) = (Bullet(0), Bullet(5));
        bullet.IsContinuous = true;
        Run(0.5f);

        Assert.True(bullet.Position.X < 10, $"{bullet.Position}");
        Assert.True(ghost.Position.X > 50, $"{ghost.Position}");

        static Rigidbody Bullet(float z)
        {
            var body = Body<SphereCollider>("bullet", new Vector3(0.03f, 0, z));
            body.GetComponent<SphereCollider>()!.Radius = 0.05f;
            (body.UseGravity, body.Velocity) = (false, new Vector3(150, 0, 0));
            return body;
        }
    }

    [Fact]
    public void Body_stays_stable_while_growing_from_zero_scale()
    {
        Ground();
        var bodies = new[]
        {
            Body<BoxCollider>("box", new(0, 0.5f, 0)),
            Body<SphereCollider>("ball", new(3, 0.5f, 0)),
            Body<CapsuleCollider>("capsule", new(6, 1, 0)),
        };
        // The scale starts at 0, where the shapes have no volume. The bound of 1.001 lets the last
        // step to full size run despite rounding errors in the sum.
        for (var scale = 0f; scale < 1.001f; scale += 0.05f)
        {
            foreach (var body in bodies)
                body.Transform.LocalScale = new Vector3(scale);
            Runtime.Frame(Step);
        }
        Run(1);

        Assert.All(bodies, body => Assert.InRange(body.Position.Y, 0.45f, 1.1f));
        // A high speed here would mean that growing into the ground had thrown a body out.
        Assert.All(bodies, body => Assert.InRange(body.Velocity.Length(), 0, 0.2f));
    }

    [Fact]
    public void Simulation_is_deterministic()
    {
        // The positions are compared without tolerance, so the smallest difference between the two
        // runs fails.
        Assert.Equal(Tumble(), Tumble());

        static List<Vector3> Tumble()
        {
            // Clears the world, so that the second run does not meet the boxes of the first.
            Runtime.Reset();
            Ground();
            var bodies = new List<Rigidbody>();
            for (var i = 0; i < 30; i++)
                bodies.Add(Body<BoxCollider>("box", new Vector3(i % 3 * 0.4f, 1 + i * 0.6f, i % 2 * 0.3f)));
            Run(3);
            // Removing a body midway brings the reuse or reordering of internal data into the
            // comparison. It leaves the list too, since its position can no longer be read.
            DestroyNow(bodies[3].SceneObject);
            bodies.RemoveAt(3);
            Run(1);
            return bodies.ConvertAll(body => body.Position);
        }
    }

    [Fact]
    public void Explosion_force_falls_off_with_distance()
    {
        // With a radius of 5, the third ball lies wholly outside, its nearest point being 6.5
        // away. The others are level with the center, so their upward speed comes from the lift.
        var (near, far, beyond) = (Ball(2), Ball(4), Ball(7));
        foreach (var body in new[] { near, far, beyond })
            body.AddExplosionForce(10, Vector3.Zero, 5, lift: 1, ForceMode.Impulse);
        Runtime.Frame(Step);

        Assert.True(near.Velocity.X > far.Velocity.X && far.Velocity.X > 0 && near.Velocity.Y > 0);
        Assert.Equal(Vector3.Zero, beyond.Velocity);

        static Rigidbody Ball(float x)
        {
            var body = Body<SphereCollider>("ball", new Vector3(x, 0, 0));
            body.UseGravity = false;
            return body;
        }
    }

    /// <summary>
    /// Records the transform as other components see it during a step, overwriting the value of the
    /// step before.
    /// </summary>
    private sealed class StepProbe : Component, IStepTick
    {
        public Vector3 Seen;

        public void StepTick() => Seen = Transform.Position;
    }
}
