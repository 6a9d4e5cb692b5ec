namespace Game;

/// <summary>Sets the speed of a body on a spline by a curve that belongs to the spline.</summary>
public sealed class SplineMovementState : MonoStateComponent
{
    [Serialized]
    private SplineRigidbodyMovementCVK _splineControllerCVK;

    [Serialized]
    private floatCVK _moveSpeedCVK;

    [Serialized]
    private SceneObjectCVK _splineObjectCVK;

    /// <summary>On the spline object's own blackboard. It must not begin with 0, else the body never leaves.</summary>
    [Serialized]
    private AnimationCurveCVK _moveSpeedCurveCVK;

    private readonly Action _setSpeed;
    private SplineRigidbodyMovement _splineController = null!;
    private IVariable<float> _moveSpeed = null!;
    private AnimationCurve _moveSpeedCurve = null!;

    public SplineMovementState() => _setSpeed = () => SetSpeed(_splineController.Percentage);

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard!;
        _splineController = _splineControllerCVK.Get(blackboard)!.Value!;
        _moveSpeed = _moveSpeedCVK.Get(blackboard)!;
        var splineBlackboard = _splineObjectCVK.Get(blackboard)!.Value!.GetComponent<BaseVariableBlackboard>()!;
        _moveSpeedCurve = _moveSpeedCurveCVK.Get(splineBlackboard)!.Value!;
        SetSpeed(0);
        RegisterUpdate(UpdateMode.Update, _setSpeed);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _splineController.MoveSpeed = 0;
        UnregisterUpdate(UpdateMode.Update, _setSpeed);
    }

    private void SetSpeed(float way) => _splineController.MoveSpeed = _moveSpeedCurve.Evaluate(way) * _moveSpeed.Value;
}
