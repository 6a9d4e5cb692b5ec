using System.Collections;

namespace Game;

/// <summary>Counts down after a loss, then requests a restart.</summary>
public sealed class LevelRestartTimer : ListeningApplicationBehaviour
{
    private const float Duration = 3.5f;

    [Serialized]
    private Animator? _skullTimerAnim;

    [Serialized]
    private Animator? _skullTimerAnim2;

    [Serialized]
    private EventSignalContainer _restartLevel;

    /// <summary>Starts the countdown.</summary>
    [Serialized]
    private EventSignalContainer _gameModeStopped;

    /// <summary>Cancels the countdown.</summary>
    [Serialized]
    private EventSignalContainer _gameModeContinue;

    /// <summary>A rewarded video is on the screen or about to open: the countdown waits.</summary>
    [Serialized]
    private VarField<boolCVK, bool> RVShown = new();

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        RVShown.Get(null);
        Listen(_gameModeStopped, () => StartRoutine(CountDown()));
        Listen(_gameModeContinue, StopAllRoutines);
    }

    private IEnumerator CountDown()
    {
        var time = 0f;
        // Once the level has ended, the player has already requested a restart; a second request would stop the next level.
        while (!GameModeStatusProvider.IsGameModeEnded)
        {
            if (!RVShown.Value)
            {
                if (time >= Duration)
                {
                    _restartLevel.Raise();
                    yield break;
                }
                time += Time.Delta;
                Show(_skullTimerAnim, time / Duration);
                Show(_skullTimerAnim2, time / Duration);
            }
            yield return null;
        }
    }

    private static void Show(Animator? skull, float time)
    {
        if (Alive(skull) && skull.SceneObject.ActiveInHierarchy)
            skull.SetFloat("time", time);
    }
}
