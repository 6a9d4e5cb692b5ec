namespace Game;

/// <summary>A state on the main of the level's flow.</summary>
public abstract class LevelFlowState : MonoStateComponent
{
    protected LevelFlowDataSet Level { get; private set; }

    protected RQPlayerDataSet Player { get; private set; }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        Level = Main.GetDataSet<LevelFlowDataSet>();
        Player = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
    }

    /// <summary>
    /// Reactivates the announcement, which restarts its animation; a null text keeps the previous one.
    /// </summary>
    protected void Announce(string? text)
    {
        if (Level.AnnouncerText is not { } announcer)
            return;
        announcer.Value = text ?? announcer.Value;
        announcer.SceneObject.SetActive(false);
        announcer.SceneObject.SetActive(true);
    }
}
