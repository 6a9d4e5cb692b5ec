namespace Game;

/// <summary>Writes blackboards to disk at the end of each frame in which one of the channels was raised.</summary>
public sealed class SaveOnEvent : ListeningApplicationBehaviour, IAfterFrameTick
{
    [Serialized]
    private List<EventSignalContainer> _events = [];

    [Serialized]
    private List<BlackboardKey> _blackboards = [];

    private bool _isDue;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        foreach (var channel in _events)
            Listen(channel, () => _isDue = true);
    }

    public void AfterFrameTick()
    {
        if (!_isDue)
            return;
        _isDue = false;
        foreach (var key in _blackboards)
            GlobalBlackboardKeeper.Get(key)?.SaveBlackboardToFile();
    }
}
