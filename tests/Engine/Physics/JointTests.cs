/*
 * Checks that joints hold, limit and release bodies as configured. The constructor places a
 * kinematic holder at the origin, and `Connected` hangs a box from it by the joint type under
 * test. Tests set the joint's anchor, axis and limits before the first step, let gravity or a push
 * act, and compare the final pose with the limit. The last test builds a jointed figure from
 * `Bone` instead, without using the holder.
 */
namespace Tests;

public sealed class JointTests : PhysicsTest
{
    /// <summary>
    /// Kinematic, so the bodies hanging from it can't pull it away and the expected positions can
    /// be given from the origin.
    /// </summary>
    private readonly Rigidbody _holder;

    public JointTests()
    {
        _holder = Body<BoxCollider>("holder", Vector3.Zero);
        _holder.IsKinematic = true;
    }

    [Fact]
    public void Fixed_joint_follows_its_connected_body_without_colliding_with_it()
    {
        // At 0.8 apart the two unit boxes overlap, so they would push each other away if the joint
        // didn't switch off their collision.
        var held = Connected<FixedJoint>(new Vector3(0.8f, 0, 0));
        Run(1);
        Near(new Vector3(0.8f, 0, 0), held.Position, 0.02f);

        for (var i = 1; i <= 50; i++)
        {
            // Fifty steps raise the holder by 50 * 0.02 = 1 and turn it by 50 * 1.8 = 90 degrees.
            // The offset (0.8, 0, 0) then points along -Z, which gives (0, 1, -0.8).
            _holder.MovePosition(new Vector3(0, i * 0.02f, 0));
            _holder.MoveRotation(MathUtil.Euler(0, i * 1.8f, 0));
            Runtime.Frame(Step);
        }
        Run(0.5f);
        Near(new Vector3(0, 1, -0.8f), held.Position, 0.03f);

        held.GetComponent<FixedJoint>()!.Enabled = false;
        Run(0.5f);
        Assert.True(held.Position.Y < 0.5f);
    }

    [Fact]
    public void Hinge_rotates_about_its_axis_up_to_its_limit()
    {
        var door = Connected<HingeJoint>(new Vector3(2, 0, 0));
        var hinge = door.GetComponent<HingeJoint>()!;
        (hinge.Anchor, hinge.Axis, hinge.IsLimited, hinge.MinAngle, hinge.MaxAngle) = (
            new(-2, 0, 0),
            Vector3.UnitZ,
            true,
            -30,
            30
        );
        Run(3);

        var angle = MathF.Atan2(door.Position.Y, door.Position.X) * MathUtil.Rad2Deg;
        Assert.InRange(angle, -33, -27);
        // An integer as third argument is a number of decimal places, here one, and not a
        // tolerance.
        Assert.Equal(2, door.Position.Length(), 1);
        Assert.Equal(0, door.Position.Z, 2);
    }

    [Fact]
    public void Planar_joints_hold_one_body_in_place_and_swing_another_at_a_fixed_distance()
    {
        var (held, bob) = (Planar<FixedJoint2D>(new(-3, 0, 0)), Planar<DistanceJoint2D>(new(2, 0, 0)));
        Run(0.7f);

        Near(new(-3, 0, 0), held.Position, 0.05f);
        Assert.Equal(2, bob.Position.Length(), 0.05);
        // The bob starts level with the holder and swings down. After 0.7 seconds it must be near
        // the lowest point of its circle of radius 2.
        Assert.InRange(bob.Position.Y, -2.05f, -1.5f);

        Rigidbody Planar<T>(Vector3 position)
            where T : Joint
        {
            var body = Body<Collider2D>("planar", position);
            body.SceneObject.AddComponent<Rigidbody2D>();
            body.SceneObject.AddComponent<T>().ConnectedBody = _holder;
            return body;
        }
    }

    [Fact]
    public void Ball_joint_swings_within_its_cone()
    {
        var arm = Connected<BallJoint>(new Vector3(1.5f, 0, 0));
        var joint = arm.GetComponent<BallJoint>()!;
        (joint.Anchor, joint.Axis, joint.Swing) = (new(-1.5f, 0, 0), Vector3.UnitX, 40);
        Run(3);

        // The X part of the turned unit vector is the cosine of the angle to its old direction.
        // The arm falls until the cone stops it at 40 degrees, with a margin of four.
        var swingAngle = MathF.Acos(Vector3.Transform(Vector3.UnitX, arm.Rotation).X) * MathUtil.Rad2Deg;
        Assert.InRange(swingAngle, 36, 44);
    }

    [Fact]
    public void Slider_joint_moves_only_along_its_axis_and_within_its_limit()
    {
        var slider = Connected<ConfigurableJoint>(new Vector3(0, -2, 0));
        var joint = slider.GetComponent<ConfigurableJoint>()!;
        (joint.Axis, joint.Along, joint.Reach) = (Vector3.UnitY, JointMotion.Limited, 0.5f);
        // The sideways push must have no effect, because only the Y axis is free. Gravity pulls
        // the box down by the reach of 0.5, from -2 to -2.5.
        slider.Velocity = new Vector3(3, 0, 0);
        Run(2);

        Near(new Vector3(0, -2.5f, 0), slider.Position, 0.05f);
        Near(Quaternion.Identity, slider.Rotation);
    }

    [Fact]
    public void Reactivated_joint_pulls_its_bodies_back_to_the_authored_pose()
    {
        var held = Connected<FixedJoint>(new Vector3(1.5f, 0, 0));
        // No step has run yet, so the pose to return to must come from the setup and not from the
        // simulation. The body is moved and turned while inactive, and on activation the joint
        // pulls it back instead of accepting the new pose.
        held.SceneObject.SetActive(false);
        held.Transform.SetPositionAndRotation(new Vector3(1.2f, 0.6f, 0), MathUtil.Euler(0, 0, 40));
        held.SceneObject.SetActive(true);
        Run(2);

        Near(new Vector3(1.5f, 0, 0), held.Position, 0.03f);
        Near(Quaternion.Identity, held.Rotation);
    }

    [Fact]
    public void Joint_to_its_own_body_is_reported_and_physics_goes_on()
    {
        var body = Body<BoxCollider>("loop", new Vector3(5, 0, 0));
        body.SceneObject.AddComponent<FixedJoint>().ConnectedBody = body;
        Run(0.5f);

        ExpectError("loop");
        // The body falls freely, which shows that the rejected joint neither holds it nor stops
        // the simulation.
        Assert.True(body.Position.Y < -1, $"{body.Position}");
    }

    [Fact]
    public void Jointed_bones_follow_their_rig_while_kinematic_then_collapse_and_come_to_rest()
    {
        Ground();
        var rig = new SceneObject("rig");
        rig.Transform.Position = new Vector3(5, 1, 0);
        // The torso is the root: it is a child of the rig but has no joint. The other bones are
        // both children of and jointed to the bone above them.
        var torso = Bone("torso", new Vector3(5, 1.3f, 0), 0.18f, 0.7f, rig.Transform, null);
        var bones = new List<Rigidbody> { torso, Bone("head", new(5, 1.9f, 0), 0.15f, 0.35f, torso.Transform, torso) };
        foreach (var side in new[] { -0.12f, 0.12f })
        {
            var thigh = Bone("thigh", new(5 + side, 0.75f, 0), 0.09f, 0.45f, torso.Transform, torso);
            bones.Add(thigh);
            bones.Add(Bone("shin", new(5 + side, 0.3f, 0), 0.08f, 0.45f, thigh.Transform, thigh));
        }
        for (var i = 0; i < 50; i++)
        {
            // Only the rig moves, 50 * 0.02 = 1 along Z. The kinematic bones follow as its
            // descendants, so the head ends at z = 1.
            rig.Transform.Position += new Vector3(0, 0, 0.02f);
            Runtime.Frame(Step);
        }
        Near(new Vector3(5, 1.9f, 1), bones[1].Position);

        // The bones are all released before the push, so that it acts on a fully dynamic figure.
        foreach (var bone in bones)
            bone.IsKinematic = false;
        torso.AddForce(new Vector3(1, 0, 1), ForceMode.Impulse);
        Run(6);

        Assert.All(bones, bone => Assert.InRange(bone.Position.Y, 0.05f, 0.6f));
        // A limb that came off its joint would end up far from the torso, which the height check
        // alone wouldn't notice.
        Assert.All(bones, bone => Assert.InRange(Vector3.Distance(bone.Position, torso.Position), 0, 1.2f));
        Assert.All(bones, bone => Assert.InRange(bone.Velocity.Length(), 0, 0.1f));
    }

    private Rigidbody Connected<T>(Vector3 position)
        where T : Joint
    {
        var body = Body<BoxCollider>("held", position);
        var joint = body.SceneObject.AddComponent<T>();
        joint.ConnectedBody = _holder;
        return body;
    }

    private static Rigidbody Bone(
        string name,
        Vector3 position,
        float radius,
        float height,
        Transform parent,
        Rigidbody? connectedBody
    )
    {
        var bone = Body<CapsuleCollider>(name, position, parent);
        bone.IsKinematic = true;
        var capsule = bone.GetComponent<CapsuleCollider>()!;
        (capsule.Radius, capsule.Height) = (radius, height);
        if (connectedBody is null)
            return bone;
        var joint = bone.SceneObject.AddComponent<BallJoint>();
        joint.ConnectedBody = connectedBody;
        joint.Axis = Vector3.UnitY;
        // Puts the anchor at the end of the capsule that faces the connected bone. For the head at
        // 1.9 above the torso at 1.3 the sign is -1, giving -0.175, its lower end; a thigh gets
        // +0.225, its upper end. At equal heights the anchor would be the centre.
        joint.Anchor = new Vector3(0, MathF.Sign(connectedBody.Position.Y - position.Y) * height / 2, 0);
        return bone;
    }
}
