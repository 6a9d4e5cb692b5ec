namespace Game;

/// <summary>Selects a sub-state from the game mode's status every frame.</summary>
public abstract class GameModeBranchState : BranchMonoStateComponent
{
    /// <summary>Returns null to stay in the current state.</summary>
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
