namespace Game;

/// <summary>Shows the level's start text on request, once per level.</summary>
public sealed class RQLevelFlowGameStartAnnounce : LevelFlowState
{
    [Serialized]
    private EventSignalContainer _showAnnounceEvent;

    private bool _showedAnnounce;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.Subscribe(_showAnnounceEvent, s => s.AnnounceOnce());
    }

    private void AnnounceOnce()
    {
        if (_showedAnnounce)
            return;
        _showedAnnounce = true;
        var text = Level.BossLevel ? Level.BossLevelStartAnnounce : Level.LevelStartAnnounce;
        // An empty text would wipe an announcement that is showing.
        if (text.Length > 0)
            Announce(text);
    }
}
