namespace Vantor;

/// <summary>Takes the first actor that enters a zone as its target, and publishes whether that target is near.</summary>
public sealed class DistanceBasedMainDetectionState : MonoStateComponent
{
    [Serialized]
    private TriggerMainDetectionState _triggerDetector;

    /// <summary>Output. It keeps its last value while there is no target.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _hasValidTarget = new();

    /// <summary>Output: the tracked actor.</summary>
    [Serialized]
    private RelationVariableField<ActorCVK, Actor> _targetToSet = new();

    [Serialized]
    private RelationVariableField<floatCVK, float> _distance = new();

    private bool HasTarget => Alive(_targetToSet.Value) && !_targetToSet.Value.IsInPool();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _hasValidTarget.Get(VariableBlackboard);
        _targetToSet.Get(VariableBlackboard);
        _distance.Get(VariableBlackboard);
        this.SubscribeMains(_triggerDetector, (s, args) => s.OnZoneEnter(args), (s, args) => s.OnZoneExit(args));
        this.OnUpdate(s => s.Measure());
    }

    private void OnZoneEnter(TriggerEventArgs args)
    {
        if (!HasTarget)
            _targetToSet.Value = args.CollidedMain as Actor;
    }

    private void OnZoneExit(TriggerEventArgs args)
    {
        if (ReferenceEquals(_targetToSet.Value, args.CollidedMain))
            _targetToSet.Value = null;
    }

    private void Measure()
    {
        // A target that returns to its pool raises no exit event.
        if (!HasTarget)
            _targetToSet.Value = null;
        else if (_triggerDetector.DetectionDictionary.Count > 0)
            _hasValidTarget.Value =
                Vector3.Distance(_targetToSet.Value.Transform.Position, Actor.MovementTransform.Position)
                < _distance.Value;
    }
}
