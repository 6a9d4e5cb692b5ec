namespace Vantor;

/// <summary>A state that is called every frame, physics step and after-frame while it runs.</summary>
public class UpdatedMonoStateComponent : MonoStateComponent
{
    [Serialized]
    protected bool _updateEnabled = true;

    [Serialized]
    protected bool _fixedUpdateEnabled = true;

    [Serialized]
    protected bool _lateUpdateEnabled = true;

    private readonly Action _onUpdate;
    private readonly Action _onFixedUpdate;
    private readonly Action _onLateUpdate;
    private IUpdateBehaviour? _updates;
    private IFixedUpdateBehaviour? _fixedUpdates;
    private ILateUpdateBehaviour? _lateUpdates;

    public UpdatedMonoStateComponent() =>
        (_onUpdate, _onFixedUpdate, _onLateUpdate) = (OnUpdate, OnFixedUpdate, OnLateUpdate);

    protected virtual void OnFixedUpdate() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (_fixedUpdateEnabled)
            (_fixedUpdates = FixedUpdateBehaviour).onFixedUpdate += _onFixedUpdate;
        if (_updateEnabled)
            (_updates = UpdateBehaviour).onUpdate += _onUpdate;
        if (_lateUpdateEnabled)
            (_lateUpdates = LateUpdateBehaviour).onLateUpdate += _onLateUpdate;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (_fixedUpdates is not null)
            _fixedUpdates.onFixedUpdate -= _onFixedUpdate;
        if (_updates is not null)
            _updates.onUpdate -= _onUpdate;
        if (_lateUpdates is not null)
            _lateUpdates.onLateUpdate -= _onLateUpdate;
        (_fixedUpdates, _updates, _lateUpdates) = (null, null, null);
    }
}
