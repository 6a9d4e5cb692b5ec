namespace Vantor;

/// <summary>Takes the first actor that enters a zone as its target, and publishes whether that target lies ahead.</summary>
public sealed class ZoneDetectionHandlerState : MonoStateComponent
{
    [Serialized]
    private TriggerMainDetectionState _zoneDetector;

    /// <summary>Output: there is a target, and it lies ahead.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _zoneHasMain = new();

    /// <summary>Input: keeps the output false.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _balanceDisabled = new();

    /// <summary>Output: the tracked actor.</summary>
    [Serialized]
    private RelationVariableField<ActorCVK, Actor> _targetToSet = new();

    /// <summary>Its forward direction defines "ahead".</summary>
    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _aiTargetableDirection = new();

    private Subscription? _tracking;

    private bool HasTarget => Alive(_targetToSet.Value) && !_targetToSet.Value.IsInPool();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _balanceDisabled.Get(VariableBlackboard);
        _zoneHasMain.Get(VariableBlackboard);
        _targetToSet.Get(VariableBlackboard);
        _aiTargetableDirection.Get(VariableBlackboard);
        this.SubscribeMains(_zoneDetector, (s, args) => s.OnZoneEnter(args), (s, args) => s.OnZoneExit(args));
    }

    private void OnZoneEnter(TriggerEventArgs args)
    {
        if (HasTarget || args.CollidedMain is not Actor target)
            return;
        _targetToSet.Value = target;
        TestFacing();
        _tracking?.Release();
        _tracking = this.OnUpdate(s => s.Track());
    }

    private void OnZoneExit(TriggerEventArgs args)
    {
        if (_targetToSet.Value == args.CollidedMain as Actor)
            DropTarget();
    }

    /// <summary>A target that returns to its pool raises no exit event.</summary>
    private void Track()
    {
        if (HasTarget)
            TestFacing();
        else
            DropTarget();
    }

    private void DropTarget()
    {
        _tracking?.Release();
        _targetToSet.Value = null;
        _zoneHasMain.Value = false;
    }

    private void TestFacing() =>
        _zoneHasMain.Value =
            !_balanceDisabled.Value
            && Alive(_targetToSet.Value)
            && Vector3.Dot(
                _aiTargetableDirection.Value.Forward,
                _targetToSet.Value.MovementTransform.Position - Actor.MovementTransform.Position
            ) > 0;
}
