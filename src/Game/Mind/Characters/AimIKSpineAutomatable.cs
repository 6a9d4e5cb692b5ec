/*
 * Each run finds the animator below the root transform, places an aim target under the bone chosen
 * by name, and gives the solver that target together with the spine, chest and upper chest bones.
 */
namespace Game;

/// <summary>Sets up a solver to aim the upper body.</summary>
public sealed class AimIKSpineAutomatable : PrefabAutomatable
{
    [Serialized]
    public Transform RootTransform;

    [Serialized]
    public Vector3 SpineTargetLocalAngles = new(-90, 0, 90);

    [Serialized]
    public AimIK AimIK;

    /// <summary>The aimed transform; created when missing.</summary>
    [Serialized]
    public Transform? SpineTargeter;

    /// <summary>One of <see cref="HumanBones"/>.</summary>
    [Serialized]
    public string SpineTargeterParent = HumanBones.UpperChest;

    protected override void OnRun()
    {
        base.OnRun();
        var animator = RootTransform.GetComponentInChildren<Animator>()!;
        var parent = animator.GetBone(SpineTargeterParent)!;
        // A target that is still alive is reused, so repeated runs do not pile up objects.
        if (!Alive(SpineTargeter))
            SpineTargeter = new SceneObject(nameof(SpineTargeter), parent).Transform;
        // A reused target may hang under another bone, so it is reparented before its local pose
        // is written relative to the new parent.
        SpineTargeter.SetParent(parent);
        (SpineTargeter.LocalPosition, SpineTargeter.LocalEulerAngles) = (Vector3.Zero, SpineTargetLocalAngles);
        AimIK.AimTransform = SpineTargeter;
        AimIK.Bones = [Bone(HumanBones.Spine), Bone(HumanBones.Chest), Bone(HumanBones.UpperChest)];

        AimBone Bone(string name) => new(animator.GetBone(name)!, 1);
    }
}
