/*
 * Builds a minimal biped from bare transforms, pins its left hand to a target and checks the
 * solved pose after some frames. The constructor prepares the rig for each test through Limb and
 * Bone; a test then adds what it needs, such as a Grounder over lowered ground, and advances Clock
 * so that the solvers run. Bone positions are read only after that.
 */
namespace Tests;

public sealed class InverseKinematicsTests : PhysicsTest
{
    private readonly FullBodyIK _biped;
    private readonly Transform _target;

    /// <summary>A biped without animation: its arms point straight ahead and its legs straight down.</summary>
    public InverseKinematicsTests()
    {
        _target = new SceneObject("target").Transform;
        var root = new SceneObject("biped").Transform;
        var pelvis = Bone(root, new(0, 1, 0));
        _biped = root.SceneObject.AddComponent<FullBodyIK>();
        _biped.References = new BipedReferences
        {
            Root = root,
            Pelvis = pelvis,
            LeftArm = Limb(pelvis, new(-0.2f, 0.5f, 0), new(0, 0, 0.3f)),
            RightArm = Limb(pelvis, new(0.2f, 0.5f, 0), new(0, 0, 0.3f)),
            LeftLeg = Limb(pelvis, new(-0.2f, 0, 0), new(0, -0.5f, 0)),
            RightLeg = Limb(pelvis, new(0.2f, 0, 0), new(0, -0.5f, 0)),
        };
        (_biped.LeftHand.Target, _biped.LeftHand.PositionWeight) = (_target, 1);
        // The left shoulder is at (-0.2, 1.5, 0), about 0.33 from this target, while the arm is
        // 0.6 long. The hand can get there only by bending an elbow that starts out perfectly
        // straight.
        _target.Position = new(-0.1f, 1.4f, 0.3f);
    }

    private Transform Hand => _biped.References.LeftArm.End;

    [Fact]
    public void Arm_that_points_straight_ahead_bends_to_reach_a_near_target()
    {
        Clock.Frames(1);
        Near(_target.Position, Hand.Position);
    }

    [Fact]
    public void Hand_stays_on_its_target_while_the_grounder_lowers_the_pelvis()
    {
        StandInHollow();
        // The feet start at height 0 and the ground drops by 0.3, so the pelvis goes from 1 to
        // 0.7.
        Assert.Equal(0.7f, _biped.References.Pelvis.Position.Y, 0.01);
        Near(_target.Position, Hand.Position);
    }

    [Fact]
    public void Solvers_on_the_same_bones_leave_no_offset_after_the_character_was_deactivated()
    {
        // The hand position is read before any frame has run, so it is the unsolved pose that must
        // come back.
        var (pelvis, hand) = (_biped.References.Pelvis, Hand.Position);
        (_biped.Body.Target, _biped.Body.PositionWeight) = (_target, 0.5f);
        StandInHollow();

        _biped.SceneObject.SetActive(false);
        Clock.Frames(1);

        Near(new(0, 1, 0), pelvis.Position);
        Near(hand, Hand.Position);
    }

    [Fact]
    public void Character_that_shrinks_to_almost_nothing_keeps_a_finite_pose()
    {
        _biped.Transform.LocalScale = new(1e-4f);
        Clock.Frames(1);
        // The target stays over a metre away from an arm now 0.00006 long. A NaN would fail this
        // comparison too.
        Near(Vector3.Zero, Hand.Position);
    }

    private void StandInHollow()
    {
        Ground().Transform.Position -= new Vector3(0, 0.3f, 0);
        Authored.With(_biped.SceneObject.AddComponent<Grounder>(), "_biped", _biped);
        Clock.Run(0.3f);
    }

    /// <summary>
    /// The segment is applied twice, so a limb is twice as long as it: 0.6 for arms, 1 for legs.
    /// </summary>
    private static Limb Limb(Transform parent, Vector3 start, Vector3 segment)
    {
        var upper = Bone(parent, start);
        var lower = Bone(upper, segment);
        return new Limb(upper, lower, Bone(lower, segment));
    }

    private static Transform Bone(Transform parent, Vector3 localPosition)
    {
        var bone = new SceneObject("bone", parent).Transform;
        bone.LocalPosition = localPosition;
        return bone;
    }
}
