/*
 * Copies the bones collected by HumanoidBodyTransform into the solver's references, then prepares
 * the body, hand and foot effectors one by one. It needs that component below the root transform
 * with its bones already inserted, which CharacterBundleHandler does before it runs the steps
 * below its animator. Effectors that already have a living target are left alone, so the step can
 * be repeated.
 */
namespace Game;

/// <summary>Gives a full-body solver its bones, and each effector a target at weight 0.</summary>
public sealed class IKFullBodyAutomatable : PrefabAutomatable
{
    [Serialized]
    public Transform RootTransform;

    [Serialized]
    public FullBodyIK IK;

    [Serialized]
    public Grounder? GrounderFBIK;

    [Serialized]
    public Transform? BodyEffectorTarget;

    [Serialized]
    public Transform? RightHandEffectorTarget;

    [Serialized]
    public Transform? RightFootEffectorTarget;

    [Serialized]
    public Transform? LeftHandEffectorTarget;

    [Serialized]
    public Transform? LeftFootEffectorTarget;

    protected override void OnRun()
    {
        base.OnRun();
        // A missing component is not handled here: reading the hips from null would throw on the
        // next line.
        var body = RootTransform.GetComponentInChildren<HumanoidBodyTransform>()!;
        IK.RootNode = body.Hips;
        IK.References = new BipedReferences
        {
            Root = body.Root,
            Pelvis = body.Hips!,
            Spine = [body.LowerSpine!, body.MiddleSpine!, body.UpperSpine!],
            Head = body.Head,
            LeftArm = new Limb(body.LeftUpperArm!, body.LeftLowerArm!, body.LeftHand!),
            RightArm = new Limb(body.RightUpperArm!, body.RightLowerArm!, body.RightHand!),
            LeftLeg = new Limb(body.LeftThigh!, body.LeftCalf!, body.LeftFoot!),
            RightLeg = new Limb(body.RightThigh!, body.RightCalf!, body.RightFoot!),
        };
        // Passing the field by ref stores a newly created target in it, where the next run finds
        // it instead of creating another.
        SetUp(IK.Body, ref BodyEffectorTarget, "IKFB_BodyEffectorTarget");
        SetUp(IK.RightHand, ref RightHandEffectorTarget, "IKFB_RightHandEffectorTarget");
        SetUp(IK.LeftHand, ref LeftHandEffectorTarget, "IKFB_LeftHandEffectorTarget");
        SetUp(IK.RightFoot, ref RightFootEffectorTarget, "IKFB_RightFootEffectorTarget");
        SetUp(IK.LeftFoot, ref LeftFootEffectorTarget, "IKFB_LeftFootEffectorTarget");
    }

    /// <summary>Reuses the target of an earlier run, since the step runs again on every template built on this one.</summary>
    private void SetUp(IKEffector effector, ref Transform? target, string name)
    {
        // Keep an effector that content has already configured.
        if (Alive(effector.Target))
            return;
        // A new target is parented to this step's own transform, not to a bone. Both weights start
        // at 0, so the effector has no pull until something raises them.
        if (!Alive(target))
            target = new SceneObject(name, Transform).Transform;
        (effector.Target, effector.PositionWeight, effector.RotationWeight) = (target, 0, 0);
    }
}
