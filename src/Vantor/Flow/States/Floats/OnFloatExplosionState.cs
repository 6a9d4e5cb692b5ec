namespace Vantor;

/// <summary>Starts an explosion with every change that brings the value to the desired one or beyond.</summary>
public sealed class OnFloatExplosionState : MonoStateComponent
{
    [Serialized]
    private floatCVK _desiredValueCVK;

    [Serialized]
    private floatCVK _currentValueCVK;

    [Serialized]
    private ISceneObjectPoolKeeperCVK _modelSceneObjectPoolCVK;

    /// <summary>Where the explosion finds the blackboard of what explodes.</summary>
    [Serialized]
    private IVariableBlackboardCVK _explosionActorBlackboardKey;

    /// <summary>Carries an actor.</summary>
    [Serialized]
    private SceneObject _explosionPrefab;

    /// <summary>Whose size the explosion gets to know, if the blackboard has it.</summary>
    [Serialized]
    private TransformCVK? _scaleDefinerTransformOptCVK;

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
