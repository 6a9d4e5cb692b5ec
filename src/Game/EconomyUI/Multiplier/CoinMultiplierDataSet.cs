namespace Game;

/// <summary>The parts of the multiplier panel that its state and the end-of-level flow share.</summary>
public sealed class CoinMultiplierDataSet : MBDataSet
{
    [Serialized]
    private SceneObject _panelGO;

    [Serialized]
    private Button _okayButton;

    [Serialized]
    private Button _rvButton;

    /// <summary>Invoked when the video closes, whether or not it was watched to the end.</summary>
    [Serialized]
    public EngineEvent onRvClosed = new();

    public SceneObject PanelGO => _panelGO;

    public Button OkayButton => _okayButton;

    public Button RvButton => _rvButton;
}

public sealed class CoinMultiplierManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<CoinMultiplierDataSet> _data = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}
