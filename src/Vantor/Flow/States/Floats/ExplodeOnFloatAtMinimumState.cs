namespace Vantor;

/// <summary>Spawns an explosion at its main on every change that leaves the value at or below its minimum.</summary>
public sealed class ExplodeOnFloatAtMinimumState : MonoStateComponent
{
    [Serialized]
    private VariableField<floatCVK, float> _current = new();

    /// <summary>Changes to it trigger the check, but its value is not used.</summary>
    [Serialized]
    private VariableField<floatCVK, float> _max = new();

    [Serialized]
    private VariableField<floatCVK, float> _min = new();

    [Serialized]
    private VariableField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _pool = new();

    [Serialized]
    private SceneObject _explosionPrefab;

    [Serialized]
    private bool _alsoStopActor;

    private readonly VariableSubscriptions<float> _changes;

    public ExplodeOnFloatAtMinimumState() => _changes = new(_ => Check());

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _pool.Get(VariableBlackboard);
        _changes.Subscribe(_current.Get(VariableBlackboard));
        _changes.Subscribe(_max.Get(VariableBlackboard));
        _changes.Subscribe(_min.Get(VariableBlackboard));
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _changes.UnsubscribeAll();
    }

    private void Check()
    {
        if (!(_current.Value <= _min.Value))
            return;
        if (_pool.Value?.Retrieve(_explosionPrefab) is { } explosion)
            explosion.Transform.Position = Main.MovementTransform.Position;
        if (_alsoStopActor)
            Actor.StopIfNot();
    }
}
