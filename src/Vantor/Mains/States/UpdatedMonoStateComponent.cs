namespace Vantor;

/// <summary>A state that receives update, fixed update and late update calls while it runs.</summary>
public class UpdatedMonoStateComponent : MonoStateComponent
{
    [Serialized]
    protected bool _updateEnabled = true;

    [Serialized]
    protected bool _fixedUpdateEnabled = true;

    [Serialized]
    protected bool _lateUpdateEnabled = true;

    private readonly UpdateListener _frames = new();
    private readonly FixedUpdateListener _physicsSteps = new();
    private readonly LateUpdateListener _afterFrames = new();

    public UpdatedMonoStateComponent() =>
        (_frames.onInvoked, _physicsSteps.onInvoked, _afterFrames.onInvoked) = (OnUpdate, OnFixedUpdate, OnLateUpdate);

    protected virtual void OnFixedUpdate() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (_fixedUpdateEnabled)
            _physicsSteps.RegisterTry(FixedUpdateBehaviour);
        if (_updateEnabled)
            _frames.RegisterTry(UpdateBehaviour);
        if (_lateUpdateEnabled)
            _afterFrames.RegisterTry(LateUpdateBehaviour);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _physicsSteps.UnregisterTry();
        _frames.UnregisterTry();
        _afterFrames.UnregisterTry();
    }
}
