/*
 * When run, points the solver at the right hand's grab transform and replaces its bones with a
 * chain from the middle spine to the right hand.
 */
namespace Game;

/// <summary>Sets up a solver to aim what the right hand holds.</summary>
public sealed class AimIKRightHandGrabAutomatable : PrefabAutomatable
{
    [Serialized]
    public Transform RootTransform;

    [Serialized]
    public AimIK AimIK;

    protected override void OnRun()
    {
        base.OnRun();
        // The root needs a HumanoidBodyTransform on or below it.
        var body = RootTransform.GetComponentInChildren<HumanoidBodyTransform>()!;
        AimIK.AimTransform = body.HandRightGrab;
        AimIK.Bones =
        [
            new(body.MiddleSpine!, 0.3f),
            new(body.UpperSpine!, 0.6f),
            new(body.RightUpperArm!, 0.7f),
            new(body.RightLowerArm!, 1),
            new(body.RightHand!, 1),
        ];
    }
}
