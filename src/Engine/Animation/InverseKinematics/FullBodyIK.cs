namespace Engine;

/// <summary>Pulls a biped's body, hands and feet toward targets. Feet without a target stay where the animation has them.</summary>
public sealed class FullBodyIK : IK
{
    [Serialized]
    public BipedReferences References = new();

    /// <summary>The bone that the body effector moves; the pelvis when null.</summary>
    [Serialized]
    public Transform? RootNode;

    [Serialized]
    public IKEffector Body = new();

    [Serialized]
    public IKEffector LeftHand = new();

    [Serialized]
    public IKEffector RightHand = new();

    [Serialized]
    public IKEffector LeftFoot = new();

    [Serialized]
    public IKEffector RightFoot = new();

    private protected override void Solve()
    {
        var (leftFoot, rightFoot) = (References.LeftLeg.End.Position, References.RightLeg.End.Position);
        var body = RootNode ?? References.Pelvis;
        Record(body);
        body.SetPositionAndRotation(Body.Blend(body.Position, Weight), Body.Blend(body.Rotation, Weight));
        var forward = References.Root.Forward;
        Pull(References.LeftLeg, LeftFoot, leftFoot, forward);
        Pull(References.RightLeg, RightFoot, rightFoot, forward);
        Pull(References.LeftArm, LeftHand, References.LeftArm.End.Position, -forward);
        Pull(References.RightArm, RightHand, References.RightArm.End.Position, -forward);
    }

    private void Pull(Limb limb, IKEffector effector, Vector3 from, Vector3 bendDirection)
    {
        SolveLimb(limb, effector.Blend(from, Weight), bendDirection);
        limb.End.Rotation = effector.Blend(limb.End.Rotation, Weight);
    }
}
