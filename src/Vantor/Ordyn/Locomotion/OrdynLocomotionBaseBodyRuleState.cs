namespace Vantor;

/// <summary>
/// Keeps the grounded or the airborne locomotion of one body part running, and requests it again
/// whenever another occupier releases a slot. The locomotion keeps running after the exit.
/// </summary>
public sealed class OrdynLocomotionBaseBodyRuleState : RunnerRequestState
{
    [Serialized]
    private VantDataSetGetter<OrdynVariableDataSet<SceneObject>> _airborneLocomotion = new();

    [Serialized]
    private VantDataSetGetter<OrdynVariableDataSet<SceneObject>> _groundedLocomotion = new();

    [Serialized]
    private VantDataSetGetter<OrdynMovementDataSet> _movement = new();

    [Serialized]
    private VantDataSetGetter<OrdynOccupiableSlotDataSet> _occupiableSlot = new();

    private SceneObject? _desiredPrefab;

    private bool IsGrounded => _movement.Data.IsOnWalkableGround;

    private SceneObject? FittingPrefab => (IsGrounded ? _groundedLocomotion : _airborneLocomotion).Data.Value;

    private OrdynOccupiableSlotDataSet Slots => _occupiableSlot.Data;

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _airborneLocomotion.GetDataSet(Main);
        _groundedLocomotion.GetDataSet(Main);
        _movement.GetDataSet(Main);
        _occupiableSlot.GetDataSet(Main);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Initial();
        this.OnValueChanged(_airborneLocomotion.Data, (s, _, old, now) => s.OnPrefabChanged(old, now, grounded: false));
        this.OnValueChanged(_groundedLocomotion.Data, (s, _, old, now) => s.OnPrefabChanged(old, now, grounded: true));
        this.Subscribe(
            _movement.Data,
            (d, h) => d.onIsOnWalkableGroundChanged += h,
            (d, h) => d.onIsOnWalkableGroundChanged -= h,
            (OrdynLocomotionBaseBodyRuleState s, IMainBehaviour _, bool _, bool _) =>
                s.EnsureLocomotionPrefabRunning(s.FittingPrefab)
        );
        this.OnSlotReleased(Slots, (s, _, released) => s.OnReleaseSlot(released));
    }

    private void Initial()
    {
        if (Slots.HoldsAnySlot(FittingPrefab))
            return;
        Log.Info(IsGrounded ? "Initial,Requesting start for grounded" : "Initial,Requesting start for airborne", this);
        RequestStart(_desiredPrefab = FittingPrefab, LocomotionRequestID);
    }

    private void EnsureLocomotionPrefabRunning(SceneObject? prefab)
    {
        if (prefab == _desiredPrefab)
            return;
        if (Slots.HoldsAnySlot(_desiredPrefab))
            RequestCancel(_desiredPrefab);
        Log.Info("Ensure,Requesting start for " + prefab?.Name, this);
        RequestStart(_desiredPrefab = prefab, LocomotionRequestID);
    }

    /// <summary>While the old template holds a slot, the change waits for the next takeoff or landing.</summary>
    private void OnPrefabChanged(SceneObject? old, SceneObject? now, bool grounded)
    {
        if (IsGrounded != grounded || Slots.HoldsAnySlot(old))
            return;
        RequestCancel(old);
        if (Alive(now) && IsGrounded == grounded)
            RequestStart(_desiredPrefab = now, LocomotionRequestID);
    }

    private void OnReleaseSlot(OccupationInfo released)
    {
        if (_desiredPrefab is null || released.Occupier?.PrefabID == _desiredPrefab.PoolID())
            return;
        Log.Info("Requesting start for reoccupy by = " + _desiredPrefab.Name, this);
        RequestStart(_desiredPrefab, LocomotionRequestID);
    }
}
