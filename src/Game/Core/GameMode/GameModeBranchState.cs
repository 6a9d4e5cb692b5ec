namespace Game;

/// <summary>Looks at the run every frame and keeps the state running that fits it.</summary>
public abstract class GameModeBranchState : BranchMonoStateComponent
{
    private readonly Action _onUpdate;

    protected GameModeBranchState() => _onUpdate = OnUpdate;

    /// <summary>None to stay in the present state.</summary>
    private protected abstract StateField? Choose();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        UpdateBehaviour.onUpdate += _onUpdate;
    }

    protected override void OnAnyExit()
    {
        UpdateBehaviour.onUpdate -= _onUpdate;
        base.OnAnyExit();
    }

    private void OnUpdate()
    {
        if (Choose() is { } chosen)
            SwitchStateIfNotEntered(chosen.State);
    }
}
