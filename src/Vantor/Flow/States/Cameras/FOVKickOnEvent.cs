namespace Vantor;

/// <summary>Briefly changes a camera's field of view each time its channel is raised.</summary>
public sealed class FOVKickOnEvent : SteppingState
{
    private const float RestingFieldOfView = 60;

    [Serialized]
    private EventSignalContainer _eventSignal;

    [Serialized]
    private VarField<CamrigVirtualCameraCVK, VirtualCamera> _virtualCamera = new();

    [Serialized]
    private Timer _timer = new();

    /// <summary>
    /// Kick strength over normalized time: 0 is the resting field of view and 1 is <see cref="_curveOneValue"/>.
    /// </summary>
    [Serialized]
    private AnimationCurve _curve = new();

    /// <summary>Field of view at full kick, in degrees.</summary>
    [Serialized]
    private float _curveOneValue;

    private readonly Action _onRaised;

    public FOVKickOnEvent() => _onRaised = OnRaised;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _virtualCamera.Get(VariableBlackboard);
        _eventSignal.Register(_onRaised);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        if (!_timer.IsFinished)
            ResetFieldOfView();
        _eventSignal.Unregister(_onRaised);
    }

    protected override void Step()
    {
        _timer.Tick(1);
        var kick = Math.Clamp(_curve.Evaluate(_timer.Percentage), 0, 1);
        _virtualCamera.Value.FieldOfView = RestingFieldOfView + (_curveOneValue - RestingFieldOfView) * kick;
        if (_timer.IsFinished)
            ResetFieldOfView();
    }

    private void OnRaised()
    {
        _timer.Reset();
        StartSteps(UpdateMode.Update);
    }

    private void ResetFieldOfView()
    {
        StopSteps();
        _virtualCamera.Value.FieldOfView = RestingFieldOfView;
    }
}
