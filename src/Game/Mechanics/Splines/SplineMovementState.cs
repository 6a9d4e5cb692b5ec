namespace Game;

/// <summary>Sets the speed of a body on a spline by a curve that belongs to the spline.</summary>
public sealed class SplineMovementState : SteppingState
{
    [Serialized]
    private SplineRigidbodyMovementCVK _splineControllerCVK;

    [Serialized]
    private floatCVK _moveSpeedCVK;

    [Serialized]
    private SceneObjectCVK _splineObjectCVK;

    /// <summary>On the spline object's own blackboard. It must not start at 0, or the body never moves.</summary>
    [Serialized]
    private AnimationCurveCVK _moveSpeedCurveCVK;

    private SplineRigidbodyMovement _splineController;
    private IVariable<float> _moveSpeed;
    private AnimationCurve _moveSpeedCurve;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard!;
        _splineController = _splineControllerCVK.Get(blackboard)!.Value!;
        _moveSpeed = _moveSpeedCVK.Get(blackboard)!;
        var splineBlackboard = _splineObjectCVK.Get(blackboard)!.Value!.GetComponent<BaseVariableBlackboard>()!;
        _moveSpeedCurve = _moveSpeedCurveCVK.Get(splineBlackboard)!.Value!;
        SetSpeed(0);
        StartSteps(UpdateMode.Update);
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _splineController.MoveSpeed = 0;
    }

    protected override void Step() => SetSpeed(_splineController.Percentage);

    private void SetSpeed(float progress) =>
        _splineController.MoveSpeed = _moveSpeedCurve.Evaluate(progress) * _moveSpeed.Value;
}
