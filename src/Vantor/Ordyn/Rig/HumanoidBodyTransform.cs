/*
 * Answers where a humanoid's bones and hand points are, from two sources. Bones are asked of the
 * animator on each read, so they need a live animator and store nothing here. Grab and aim points
 * are searched once by InsertBones and kept in serialized fields, so they stay as they were until
 * it runs again. Authoring runs that search when an animator is set.
 */
namespace Vantor;

/// <summary>The main bones of a humanoid rig, and the points with which its hands grab and aim. A missing one is null.</summary>
public sealed class HumanoidBodyTransform : Component, IAuthoringStep
{
    [Serialized]
    private Animator _animator;

    [Serialized]
    private Transform? _root;

    /// <summary>A hand's grab point is its child with the hand's name and this suffix.</summary>
    [Serialized]
    private string _grabSuffix = "_grab";

    /// <summary>
    /// InsertBones overwrites this and the other three hand points, with null where the hand or its
    /// child is not found.
    /// </summary>
    [Serialized]
    private Transform? _handRightGrab;

    [Serialized]
    private Transform? _handLeftGrab;

    [Serialized]
    private string _aimSuffix = "_aim";

    [Serialized]
    private Transform? _handRightAim;

    [Serialized]
    private Transform? _handLeftAim;

    public Animator Animator
    {
        get => _animator;
        // The bone properties follow a new animator at once, but the grab and aim points still
        // belong to the old rig until InsertBones is called.
        set => _animator = value;
    }

    /// <summary>Defaults to this object.</summary>
    public Transform Root
    {
        get => _root ?? Transform;
        set => _root = value;
    }

    public Transform? Hips => GetBodyPoint(HumanBones.Hips);

    public Transform? LowerSpine => GetBodyPoint(HumanBones.Spine);

    public Transform? MiddleSpine => GetBodyPoint(HumanBones.Chest);

    public Transform? UpperSpine => GetBodyPoint(HumanBones.UpperChest);

    public Transform? Neck => GetBodyPoint(HumanBones.Neck);

    public Transform? Head => GetBodyPoint(HumanBones.Head);

    public Transform? RightHand => GetBodyPoint(HumanBones.RightHand);

    public Transform? RightLowerArm => GetBodyPoint(HumanBones.RightLowerArm);

    public Transform? RightUpperArm => GetBodyPoint(HumanBones.RightUpperArm);

    public Transform? RightShoulder => GetBodyPoint(HumanBones.RightShoulder);

    public Transform? RightThigh => GetBodyPoint(HumanBones.RightUpperLeg);

    public Transform? RightCalf => GetBodyPoint(HumanBones.RightLowerLeg);

    public Transform? RightFoot => GetBodyPoint(HumanBones.RightFoot);

    public Transform? LeftHand => GetBodyPoint(HumanBones.LeftHand);

    public Transform? LeftLowerArm => GetBodyPoint(HumanBones.LeftLowerArm);

    public Transform? LeftUpperArm => GetBodyPoint(HumanBones.LeftUpperArm);

    public Transform? LeftShoulder => GetBodyPoint(HumanBones.LeftShoulder);

    public Transform? LeftThigh => GetBodyPoint(HumanBones.LeftUpperLeg);

    public Transform? LeftCalf => GetBodyPoint(HumanBones.LeftLowerLeg);

    public Transform? LeftFoot => GetBodyPoint(HumanBones.LeftFoot);

    public Transform? HandRightGrab => _handRightGrab;

    public Transform? HandLeftGrab => _handLeftGrab;

    public Transform? HandRightAim => _handRightAim;

    public Transform? HandLeftAim => _handLeftAim;

    void IAuthoringStep.Author()
    {
        if (Alive(_animator))
            InsertBones();
    }

    /// <summary>Reads the rig again after it has changed.</summary>
    public void InsertBones()
    {
        // Comes before the searches, because RightHand and LeftHand below ask this animator for
        // their bones.
        _animator.Rebind();
        (_handRightGrab, _handLeftGrab) = (PointOf(RightHand, _grabSuffix), PointOf(LeftHand, _grabSuffix));
        (_handRightAim, _handLeftAim) = (PointOf(RightHand, _aimSuffix), PointOf(LeftHand, _aimSuffix));
    }

    /// <param name="bone">One of <see cref="HumanBones"/>.</param>
    public Transform? GetBodyPoint(string bone) => _animator.GetBone(bone);

    public Transform? GetAimPoint(string bone) => ByHand(bone, _handLeftAim, _handRightAim);

    public Transform? GetGrabPoint(string bone) => ByHand(bone, _handLeftGrab, _handRightGrab);

    /// <summary>
    /// A hand named "Hand_R" with the suffix "_grab" is searched for a child "Hand_R_grab". A rig
    /// without that hand gives null instead of throwing.
    /// </summary>
    private static Transform? PointOf(Transform? hand, string suffix) => hand?.Find(hand.Name + suffix);

    /// <summary>
    /// Only the two hands have such points, so GetAimPoint(HumanBones.Head) is null even when the
    /// rig has a head.
    /// </summary>
    private static Transform? ByHand(string bone, Transform? left, Transform? right) =>
        bone switch
        {
            HumanBones.LeftHand => left,
            HumanBones.RightHand => right,
            _ => null,
        };
}

public sealed class HumanoidBodyTransformCVK : CustomVariableKey<HumanoidBodyTransform>;
