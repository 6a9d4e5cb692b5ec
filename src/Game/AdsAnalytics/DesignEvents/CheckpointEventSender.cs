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

    public void IncreaseIndex() => _currentWayPoint.Value = ++_index;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _currentWayPoint.Get(null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_loseEvent, OnFail);
    }

    private void OnFail()
    {
        StopListening();
        levelData.Get(null);
        RQAnalytics.SendToMx("GameFinish", levelData.Value + 1, "outcome_FAIL", "Waypoint", _index);
    }
}
