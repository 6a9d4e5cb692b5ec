namespace Game;

/// <summary>Whether a character is the player's ally (not the host), and its formation position.</summary>
public sealed class MindControllableDataSet : MBDataSet
{
    [Serialized]
    private bool _isMindControlled;

    public event Action<IMainBehaviour, bool, bool>? onIsMindControlledChanged;

    public bool IsMindControlled
    {
        get => _isMindControlled;
        set => Change(ref _isMindControlled, value, onIsMindControlledChanged);
    }

    /// <summary>The ally's formation position, in world space.</summary>
    public Vector3 Destination { get; set; }
}

public sealed class MindControllableAIManifest : MBDataSetManifest
{
    [Serialized]
    private MindControllableDataSet _mindControllable = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _mindControllable);
}
