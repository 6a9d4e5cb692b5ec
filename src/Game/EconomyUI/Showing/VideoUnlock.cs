namespace Game;

/// <summary>Enables rewarded videos from a given level on. Their buttons observe its flag.</summary>
public sealed class VideoUnlock : ListeningApplicationBehaviour
{
    [Serialized]
    private EventSignalContainer _gameModeGreet;

    [Serialized]
    private VarField<intCVK, int> _levelNumber = new();

    /// <summary>The first level number that offers videos.</summary>
    [Serialized]
    private int _firstLevel;

    [Serialized]
    private VarField<boolCVK, bool> _areVideosAllowed = new();

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _levelNumber.Get(null);
        _areVideosAllowed.Get(null);
        Listen(_gameModeGreet, () => _areVideosAllowed.Value = _levelNumber.Value >= _firstLevel);
    }
}
