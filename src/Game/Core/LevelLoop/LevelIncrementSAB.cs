/*
 * Moves the level counters forward when the override event is raised. The base class looks up the
 * counters and listens, while a subclass decides in OnIncrement whether to call MoveOn and which
 * rule gives the index after the last level. LevelCounters then does the counting from the level
 * list and that rule.
 */
namespace Game;

/// <summary>Advances the level counters in place of the level loop, which delegates through a channel.</summary>
public abstract class LevelIncrementSAB : ListeningApplicationBehaviour
{
    [Serialized]
    private VarField<intCVK, int> _currentAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelAttemptCount = new();

    [Serialized]
    private VarField<intCVK, int> _latestCompletedLevelIndex = new();

    [Serialized]
    private VarField<intCVK, int> _loadedLevelIndex = new();

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    [Serialized]
    private VarField<intCVK, int> _levelCount = new();

    [Serialized]
    private LevelListConfig _levelListConfig;

    [Serialized]
    private EventSignalContainer _overrideLevelIncrementEvent;

    /// <summary>
    /// Built anew at each access over the same fields, so nothing kept in the LevelCounters object
    /// itself lasts from Find to MoveOn.
    /// </summary>
    private LevelCounters Counters =>
        new(
            _loadedLevelIndex,
            _levelIndex,
            _levelCount,
            _latestCompletedLevelIndex,
            _latestCompletedLevelAttemptCount,
            _currentAttemptCount
        );

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // Looked up before listening, so the counters are ready when the first increment event
        // arrives.
        Counters.Find(null);
        Listen(_overrideLevelIncrementEvent, OnIncrement);
    }

    protected abstract void OnIncrement();

    /// <summary>
    /// Without a function the index wraps to the first level; a given function receives the number
    /// of levels and returns the index to use.
    /// </summary>
    protected void MoveOn(Func<int, int>? indexAfterLast = null) => Counters.MoveOn(_levelListConfig, indexAfterLast);
}

/// <summary>Wraps to the first level after the last, whatever the outcome.</summary>
public sealed class DefaultLevelIncrementSAB : LevelIncrementSAB
{
    protected override void OnIncrement()
    {
        Log.Info("Override Level Increment is Being Used...");
        MoveOn();
    }
}

/// <summary>Picks a random level after the last. Only a win advances.</summary>
public sealed class RandomIfOutOfLevelsLevelIncrementSAB : LevelIncrementSAB
{
    [Serialized]
    private VarField<GenericKeyCVK, GenericKey> _outcome = new();

    [Serialized]
    private GenericKey _winKey;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        // The base call looks up the counters and subscribes OnIncrement; this override only adds
        // the outcome that OnIncrement compares.
        base.OnApplicationPrepare(wasPrepared);
        _outcome.Get(null);
        Log.Info("Random Level Increment Initialized");
    }

    protected override void OnIncrement()
    {
        // Another outcome leaves the counters untouched, so the same level stays current. With 5
        // levels the function picks an index from 0 to 4.
        if (_outcome.Value == _winKey)
            MoveOn(static count => Rng.Range(0, count));
    }
}
