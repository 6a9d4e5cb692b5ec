namespace Game;

/// <summary>Looks at the run every frame and keeps the state running that fits it.</summary>
public abstract class GameModeBranchState : BranchMonoStateComponent
{
    /// <summary>None to stay in the present state.</summary>
    private protected abstract StateField? Choose();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnUpdate(s => s.Follow());
    }

    private void Follow()
    {
        if (Choose() is { } chosen)
            SwitchStateIfNotEntered(chosen.State);
    }
}
