/*
 * Times a level from its start to its win or lose signal and reports the result with the elapsed
 * time. Each start renews the start time, the listeners and the level number, and disabling the
 * component ends the listening.
 */
namespace Game;

/// <summary>Reports how long a level took, in steps of five seconds.</summary>
public sealed class PlayTimeEventSender : ListeningGameModeBehaviour
{
    private const double StepSeconds = 5;

    [Serialized]
    private EventSignalContainer _loseEvent;

    [Serialized]
    private EventSignalContainer _winEvent;

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    private int _startedLevel;
    private double _time;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _time = Time.Now;
        VDebug.Log("Time Sender Start");
        // Drops listeners left from an earlier start; otherwise one result would be reported
        // twice.
        StopListening();
        Listen(_loseEvent, () => Send("FAIL"));
        Listen(_winEvent, () => Send("COMPLETE"));
        _levelIndex.Get(null);
        // Stored now, so the report keeps this level's number even if the index moves on before
        // the signal.
        _startedLevel = _levelIndex.Value + 1;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopListening();
    }

    /// <summary>
    /// Rounds up to whole steps: 12 seconds give 2.4 and are sent as 3, while exactly 10 give 2.
    /// </summary>
    private void Send(string outcome) =>
        RQAnalytics.SendToMx(
            "GameFinish",
            _startedLevel,
            "outcome_" + outcome,
            "ParsedTime",
            (int)Math.Ceiling((Time.Now - _time) / StepSeconds)
        );
}
