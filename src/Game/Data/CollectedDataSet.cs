namespace Game;

/// <summary>What the player has picked up in this level.</summary>
public sealed class CollectedDataSet : MBDataSet
{
    [Serialized]
    private List<SceneObject> _collectedGateKeys = [];

    /// <summary>Carries the object of the key that was picked up.</summary>
    [Serialized]
    public SceneObjectEventSignalContainer KeyCollectedEvent;

    public List<SceneObject> CollectedGateKeys
    {
        get => _collectedGateKeys;
        set => _collectedGateKeys = value;
    }
}
