using System.Collections;

namespace Game;

/// <summary>Answers the request for the next level: covers the screen, tidies the memory behind it and goes on.</summary>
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

    [Serialized]
    private float _nextLevelDelay;

    private Wait? _fadeDelay;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _fadeDelay = Wait.Seconds(_nextLevelDelay);
        Listen(_nextLevelRequestEvent, () => StartRoutine(GoOn()));
    }

    private IEnumerator GoOn()
    {
        _fadePanelEvent.Raise();
        yield return _fadeDelay;
        GC.Collect();
        VDebug.Log("GCCollected");
        _autoStartNextLevel.Get(null);
        _autoStartNextLevel.Value = true;
        _levelEndContinue.Raise();
    }
}
