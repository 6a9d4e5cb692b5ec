namespace Game;

/// <summary>Whether a character fights for the player without being the host, and where its post is.</summary>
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

    /// <summary>The ally's post, in world space.</summary>
    public Vector3 Destination { get; set; }
}

public sealed class MindControllableAIManifest : MBDataSetManifest
{
    [Serialized]
    private MindControllableDataSet _mindControllable = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => InstallData(main, _mindControllable);
}
