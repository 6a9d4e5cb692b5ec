/*
 * Turns a next-level request into a timed routine that ends by raising the continue event. The
 * auto-start variable is set before that event, so its listeners already read true.
 */
using System.Collections;

namespace Game;

/// <summary>Handles the next-level request: fades out, collects garbage behind the fade and continues.</summary>
public sealed class RQDefaultNextLevelRequester : ListeningApplicationBehaviour
{
    [Serialized]
    private EventSignalContainer _nextLevelRequestEvent;

    [Serialized]
    private VarField<boolCVK, bool> _autoStartNextLevel = new();

    [Serialized]
    private EventSignalContainer _levelEndContinue;

    [Serialized]
    private EventSignalContainer _fadePanelEvent;

    /// <summary>Seconds to wait for the fade.</summary>
    [Serialized]
    private float _nextLevelDelay;

    private Wait? _fadeDelay;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        // Built once and reused by each request, so changing _nextLevelDelay after preparation
        // does not alter the wait.
        _fadeDelay = Wait.Seconds(_nextLevelDelay);
        Listen(_nextLevelRequestEvent, () => StartRoutine(FadeAndContinue()));
    }

    private IEnumerator FadeAndContinue()
    {
        _fadePanelEvent.Raise();
        yield return _fadeDelay;
        // A forced collection can stall the frame, so the delay must be long enough for the fade
        // to cover it.
        GC.Collect();
        VDebug.Log("GCCollected");
        _autoStartNextLevel.Get(null);
        _autoStartNextLevel.Value = true;
        _levelEndContinue.Raise();
    }
}
