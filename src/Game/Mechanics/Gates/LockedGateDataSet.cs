namespace Game;

public sealed class LockedGateDataSet : MBDataSet
{
    /// <summary>Receives the trigger "Open".</summary>
    [Serialized]
    private Animator _animator;

    /// <summary>The collectables' own objects.</summary>
    [Serialized]
    private List<SceneObject> _requiredKeysToOpen = [];

    public Animator Animator => _animator;

    public List<SceneObject> RequiredKeysToOpen => _requiredKeysToOpen;
}
