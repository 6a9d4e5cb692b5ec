namespace Game;

/// <summary>Base of the abilities that take over the user's target at the time they start.</summary>
public abstract class OccupyAbilityState : TargetedRoutineAbilityState
{
    /// <summary>The point of the target at which the flight ends.</summary>
    [Serialized]
    private TransformCVK _middleSpineTargetCVK;

    private IMainBehaviour? _lockedInTarget;

    /// <summary>Null once the target has died or left the level.</summary>
    protected IMainBehaviour? LockedTarget => CanBeTaken(_lockedInTarget) ? _lockedInTarget : null;

    protected RQPlayerDataSet Player { get; private set; }

    protected override void BeforeStartAbilityRoutine()
    {
        base.BeforeStartAbilityRoutine();
        Player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        _lockedInTarget = CurrentTarget;
    }

    /// <summary>The user keeps its facing.</summary>
    protected override void OnAbilityUpdate() { }

    /// <summary>Shows the effect, plays the sound and returns the point to fly to.</summary>
    protected Transform BeginFlight(IMainBehaviour target)
    {
        var spine = target.Pivot(_middleSpineTargetCVK);
        var data = Main.GetDataSet<InhaleAbilityDataSet>();
        Spawn(data.InhaleFX, spine.Position);
        data.AudioSource.PlayOneShot(data.InhaleSound);
        return spine;
    }

    /// <summary>Health reaches its minimum a few frames before a character counts as dead.</summary>
    private static bool CanBeTaken(IMainBehaviour? target) =>
        Alive(target)
        && target.SceneObject is { ActiveInHierarchy: true, IsDestroyPending: false }
        && target.TryGetDataSet<OrdynLivingDataSet>() is not { IsAlive: false }
        && target.TryGetDataSet<OrdynNumericAttributeDataSet>(RQAttributes.HealthAttribute.ID)
            is not { IsMinimum: true };
}
