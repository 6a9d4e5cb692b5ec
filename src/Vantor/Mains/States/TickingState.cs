namespace Vantor;

/// <summary>A state with one job that it does each frame, or each physics step, while it is entered for a main with a blackboard.</summary>
public abstract class TickingState : MonoStateComponent
{
    private readonly Action _tick;

    protected TickingState() => _tick = Tick;

    protected virtual UpdateMode TickMode => UpdateMode.Update;

    protected abstract void Tick();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        RegisterUpdate(TickMode, _tick);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        UnregisterUpdate(TickMode, _tick);
    }
}
