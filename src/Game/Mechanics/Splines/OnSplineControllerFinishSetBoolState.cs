namespace Game;

/// <summary>Sets a flag when the body on a spline reaches the end.</summary>
public sealed class OnSplineControllerFinishSetBoolState : MonoStateComponent
{
    [Serialized]
    private SplineRigidbodyMovementCVK _splineRigidbodyMovementCVK;

    [Serialized]
    private boolCVK _booleanCVK;

    private readonly Action _finish;
    private SplineRigidbodyMovement _movement = null!;
    private IVariable<bool> _boolean = null!;

    public OnSplineControllerFinishSetBoolState() => _finish = () => _boolean.Value = true;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _movement = _splineRigidbodyMovementCVK.Get(VariableBlackboard!)!.Value!;
        _boolean = _booleanCVK.Get(VariableBlackboard!)!;
        _movement.onEndReached += _finish;
        // Last, because the written value may make the owner exit this state.
        _boolean.Value = false;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _movement.onEndReached -= _finish;
    }
}
