namespace Vantor;

/// <summary>
/// A state that can run <see cref="Step"/> on update, fixed update or late update. Stepping stops on exit.
/// </summary>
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

    /// <summary>Does nothing if the state is already stepping in that mode, or has been exited meanwhile.</summary>
    protected void StartSteps(UpdateMode mode)
    {
        if (!IsRunning)
            return;
        if (mode == UpdateMode.Update)
            _frames.RegisterTry(UpdateBehaviour);
        else if (mode == UpdateMode.FixedUpdate)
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
