namespace Vantor;

/// <summary>Spawns an explosion on every change that leaves the value at or above the threshold.</summary>
public sealed class OnFloatExplosionState : MonoStateComponent
{
    /// <summary>The threshold that triggers the explosion.</summary>
    [Serialized]
    private floatCVK _desiredValueCVK;

    [Serialized]
    private floatCVK _currentValueCVK;

    [Serialized]
    private ISceneObjectPoolKeeperCVK _modelSceneObjectPoolCVK;

    /// <summary>The explosion's variable that receives this actor's blackboard.</summary>
    [Serialized]
    private IVariableBlackboardCVK _explosionActorBlackboardKey;

    /// <summary>Must have an actor component.</summary>
    [Serialized]
    private SceneObject _explosionPrefab;

    /// <summary>Optional transform whose scale is passed to the explosion.</summary>
    [Serialized]
    private TransformCVK? _scaleDefinerTransformOptCVK;

    /// <summary>The explosion's variable that receives the scale.</summary>
    [Serialized]
    private floatCVK? _explosionScaleCVK;

    private readonly VariableSubscriptions<float> _changes;
    private IVariable<float>? _desiredValue;
    private IVariable<ISceneObjectPoolKeeper>? _pool;
    private IVariable<Transform>? _scaleDefiner;

    public OnFloatExplosionState() => _changes = new(Check);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _desiredValue = _desiredValueCVK.Get(VariableBlackboard);
        _pool = _modelSceneObjectPoolCVK.Get(VariableBlackboard);
        _scaleDefiner = null;
        if (Alive(_scaleDefinerTransformOptCVK) && VariableBlackboard is { } blackboard)
            _scaleDefinerTransformOptCVK.TryGet(blackboard, out _scaleDefiner);
        _changes.Subscribe(_currentValueCVK.Get(VariableBlackboard));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Check(float value)
    {
        if (!(value >= _desiredValue!.Value))
            return;
        var explosion = VActorActions.Take(
            _explosionPrefab,
            _pool!.Value,
            Transform,
            _explosionActorBlackboardKey,
            VariableBlackboard
        );
        if (
            _scaleDefiner is not null
            && Alive(_explosionScaleCVK)
            && _explosionScaleCVK.TryGet(explosion.VariableBlackboard, out var scale)
        )
            scale.Value = _scaleDefiner.Value.LossyScale.Length();
        VActorActions.BeginAt(explosion, Actor.MovementTransform);
    }
}
