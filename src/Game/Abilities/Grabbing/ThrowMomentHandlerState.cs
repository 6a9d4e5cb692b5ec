/*
 * Turns a named moment of the throw animation into the actual throw. Entering fetches the
 * ability's data and subscribes to the moment; when it comes, the held object is released, given a
 * cooldown and pushed towards the target.
 */
namespace Game;

/// <summary>Throws the user's held object at its target, or where a target that was lost since then stood last.</summary>
public sealed class ThrowMomentHandlerState : InitializedMonoStateComponent
{
    private const float AimHeight = 0.5f;
    private const float GrabCooldown = 2;

    [Serialized]
    private string _throwMomentID = "";

    private OrdynAnimationMomentState _momentState;
    private OrdynGeneralAbilityDataSet _abilityData;

    /// <summary>
    /// Usable only after OnBBMainEnter has fetched the ability data.
    /// </summary>
    public IMainBehaviour User => _abilityData.AbilityUser;

    protected override void OnInitialize(IScriptableObjectPool? pool) =>
        _momentState = GetComponent<OrdynAnimationMomentState>()!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _abilityData = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        this.OnMoment(_momentState.GetMoment(_throwMomentID), (s, _) => s.OnThrowMoment());
    }

    private void OnThrowMoment()
    {
        if (User.TryGetDataSet<ObjectGrabberDataSet>() is not { GrabbedObject: { } held } grabber)
            return;
        var target = User.GetDataSet<AgentTargetingDataSet>().TargetPosition;
        // With the user at (0, 0, 0) and the target at (0, 0, 4), the aim point is (0, 0.5, 4) and
        // the direction about (0, 0.12, 0.99).
        var direction = MathUtil.Normalized(target.AddY(AimHeight) - User.MovePosition());
        // The release must precede the push: it leads through GrabHandlingState and GrabObjectSMC
        // to a body that is no longer kinematic, and a kinematic body ignores forces.
        grabber.GrabbedObject = null;
        if (!Alive(held))
            return;
        held.GetDataSet<GrabObjectDataSet>().SetGrabCooldown(GrabCooldown);
        var force = Main.GetDataSet<ObjectThrowAbilityDataSet>().ThrowForce;
        held.GetDataSet<OrdynMovementDataSet>().Rigidbody.AddForce(direction * force, ForceMode.Impulse);
    }
}
