namespace Vantor;

/// <summary>A state that may work in steps: every frame, every physics step or after every frame. They end with the state.</summary>
public abstract class SteppingState : MonoStateComponent
{
    private readonly UpdateListener _frames = new();
    private readonly FixedUpdateListener _physicsSteps = new();
    private readonly LateUpdateListener _afterFrames = new();

    protected SteppingState() => _frames.onInvoked = _physicsSteps.onInvoked = _afterFrames.onInvoked = Step;

    protected abstract void Step();

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StopSteps();
    }

    /// <summary>Does nothing while the steps of that moment come already.</summary>
    protected void StartSteps(UpdateMode moment)
    {
        if (moment == UpdateMode.Update)
            _frames.RegisterTry(UpdateBehaviour);
        else if (moment == UpdateMode.FixedUpdate)
            _physicsSteps.RegisterTry(FixedUpdateBehaviour);
        else
            _afterFrames.RegisterTry(LateUpdateBehaviour);
    }

    protected void StopSteps()
    {
        _frames.UnregisterTry();
        _physicsSteps.UnregisterTry();
        _afterFrames.UnregisterTry();
    }
}
