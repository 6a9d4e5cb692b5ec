/*
 * Walks a fixed table of body segments from the hips outward and, for each whose first bone exists
 * under the root, sets up that bone and records a limb. Each limb's joint leads to a limb built
 * earlier, so the table's order carries through to the returned list, which Ragdoll stores and
 * later switches on and off. Running it again refits the components already on the bones.
 */
using static Engine.HumanBones;

namespace Engine;

/// <summary>Gives a humanoid's main bones a body, a box fitted to their "Shape" blocks, and a joint; all disabled.</summary>
internal static class RagdollBuilder
{
    private const string ShapeName = "Shape";

    /// <summary>
    /// A parent segment must come before its children, because Build looks for a parent only among
    /// the limbs already made. The mass fractions add up to 1.
    /// </summary>
    private static readonly Segment[] Segments =
    [
        new([Hips], 0.18f),
        new([Spine, Chest, UpperChest], 0.28f, Swing: 35, Twist: 25),
        new([Head], 0.1f, Swing: 45, Twist: 45),
        new([LeftUpperArm], 0.05f, Swing: 140, Twist: 180),
        new([RightUpperArm], 0.05f, Swing: 140, Twist: 180),
        new([LeftLowerArm, LeftHand], 0.04f, Hinge: (-125, 12)),
        new([RightLowerArm, RightHand], 0.04f, Hinge: (-125, 12)),
        new([LeftUpperLeg], 0.07f, Swing: 70, Twist: 30),
        new([RightUpperLeg], 0.07f, Swing: 70, Twist: 30),
        new([LeftLowerLeg, LeftFoot], 0.06f, Hinge: (0, 130)),
        new([RightLowerLeg, RightFoot], 0.06f, Hinge: (0, 130)),
    ];

    public static List<RagdollLimb> Build(Transform root, float mass, int layer)
    {
        var limbs = new List<RagdollLimb>();
        foreach (var segment in Segments)
        {
            // A missing bone drops its segment along with its share of the mass; segments below it
            // connect to the next limb up.
            if (Animator.FindBone(root, segment.Bones[0]) is not { } bone)
                continue;
            bone.SceneObject.Layer = layer;
            var body = Disabled<Rigidbody>(bone);
            (body.Mass, body.Friction, body.Damping, body.AngularDamping) = (
                mass * segment.MassFraction,
                0.9f,
                0.2f,
                3
            );
            // Kinematic until Ragdoll.SetSimulated clears it on activation.
            body.IsKinematic = body.Interpolates = body.IsContinuous = true;
            // With parents first, the last match is the nearest ancestor: a lower arm gets its
            // upper arm, not the chest. The hips match nothing, and the default limb's null body
            // leaves them without a joint.
            var parent = limbs.FindLast(limb => bone.IsChildOf(limb.Body.Transform)).Body;
            limbs.Add(
                new RagdollLimb
                {
                    Body = body,
                    Collider = FitBox(bone, segment),
                    Joint = parent is null ? null : Connect(bone, parent, segment),
                }
            );
        }
        return limbs;
    }

    private static BoxCollider FitBox(Transform bone, Segment segment)
    {
        // Starts as a 0.1 cube around the bone, so a segment without blocks still gets a collider.
        // A block 0.2 high centered at Y 0.3 extends Y to -0.05..0.4: center 0.175, size 0.45.
        var (min, max) = (new Vector3(-0.05f), new Vector3(0.05f));
        foreach (var name in segment.Bones)
        {
            var part = name == bone.Name ? bone : Animator.FindBone(bone, name);
            if (part?.Find(ShapeName)?.GetComponent<Block>() is not { } block)
                continue;
            var center = bone.InverseTransformPoint(block.Transform.Position);
            (min, max) = (Vector3.Min(min, center - block.Size / 2), Vector3.Max(max, center + block.Size / 2));
        }
        var box = Disabled<BoxCollider>(bone);
        (box.Center, box.Size) = ((min + max) / 2, max - min);
        return box;
    }

    private static Joint Connect(Transform bone, Rigidbody parent, Segment segment)
    {
        // A hinge takes precedence; Swing and Twist are then ignored.
        if (segment.Hinge is var (min, max))
        {
            var hinge = Disabled<HingeJoint>(bone);
            (hinge.ConnectedBody, hinge.IsLimited, hinge.MinAngle, hinge.MaxAngle) = (parent, true, min, max);
            return hinge;
        }
        var ball = Disabled<BallJoint>(bone);
        (ball.ConnectedBody, ball.Axis, ball.Swing, ball.Twist) = (parent, Vector3.UnitY, segment.Swing, segment.Twist);
        return ball;
    }

    private static T Disabled<T>(Transform bone)
        where T : Component
    {
        // Reuses an existing component, so that authoring twice adds no duplicates.
        var component = bone.GetComponent<T>() ?? bone.SceneObject.AddComponent<T>();
        component.Enabled = false;
        return component;
    }

    /// <param name="Bones">The first carries the body; the others move with it.</param>
    /// <param name="Hinge">The limits of an elbow or a knee in degrees; null for a ball joint.</param>
    private sealed record Segment(
        string[] Bones,
        float MassFraction,
        float Swing = 0,
        float Twist = 0,
        (float Min, float Max)? Hinge = null
    );
}
