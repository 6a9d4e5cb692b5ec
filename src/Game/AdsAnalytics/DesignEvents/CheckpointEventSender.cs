namespace Game;

/// <summary>Reports how many of the checkpoints below it were passed when the level is lost.</summary>
public sealed class CheckpointEventSender : ListeningGameModeBehaviour
{
    /// <summary>The level index.</summary>
    [Serialized]
    private VarField<intCVK, int> levelData = new();

    /// <summary>Output: the number of checkpoints passed.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentWayPoint = new();

    [Serialized]
    private EventSignalContainer _loseEvent;

    private int _index;
    private int _level;

    public void IncreaseIndex() => _currentWayPoint.Value = ++_index;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _currentWayPoint.Get(null);
        // A skipped level raises the lose event when the next level's index is already set.
        levelData.Get(null);
        _level = levelData.Value + 1;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_loseEvent, OnFail);
    }

    private void OnFail()
    {
        StopListening();
        RQAnalytics.SendToMx("GameFinish", _level, "outcome_FAIL", "Waypoint", _index);
    }
}
