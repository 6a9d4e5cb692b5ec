namespace Game;

/// <summary>Sets a flag when the body on a spline reaches the end.</summary>
public sealed class OnSplineControllerFinishSetBoolState : MonoStateComponent
{
    [Serialized]
    private SplineRigidbodyMovementCVK _splineRigidbodyMovementCVK;

    [Serialized]
    private boolCVK _booleanCVK;

    private IVariable<bool> _boolean;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var movement = _splineRigidbodyMovementCVK.Get(VariableBlackboard!)!.Value!;
        _boolean = _booleanCVK.Get(VariableBlackboard!)!;
        this.Subscribe(
            movement,
            (m, h) => m.onEndReached += h,
            (m, h) => m.onEndReached -= h,
            s => s._boolean.Value = true
        );
        // Last, because the written value may make the owner exit this state.
        _boolean.Value = false;
    }
}
