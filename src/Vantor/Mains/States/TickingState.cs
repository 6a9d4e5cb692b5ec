namespace Vantor;

/// <summary>A state that steps every frame or physics step while it is entered for a main with a blackboard.</summary>
public abstract class TickingState : SteppingState
{
    protected virtual UpdateMode Moment => UpdateMode.Update;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        StartSteps(Moment);
    }
}
