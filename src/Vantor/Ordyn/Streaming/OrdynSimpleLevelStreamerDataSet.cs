/*
 * Holds the detectors and the element lists for other code to use; nothing here fills the lists or
 * reacts to a trigger. The detectors are switched off when the data is initialized and stay off
 * until SetDetectorsActive turns them on.
 */
namespace Vantor;

/// <summary>The three range triggers around the main that streams the level in, and the mains inside each.</summary>
public sealed class OrdynSimpleLevelStreamerDataSet : MBDataSet
{
    /// <summary>
    /// All three detectors must be assigned, because initialization already accesses their scene
    /// objects.
    /// </summary>
    [Serialized]
    private TriggerDetector _farRangeDetector;

    [Serialized]
    private TriggerDetector _midRangeDetector;

    [Serialized]
    private TriggerDetector _closeRangeDetector;

    public TriggerDetector FarRangeDetector => _farRangeDetector;

    public TriggerDetector MidRangeDetector => _midRangeDetector;

    public TriggerDetector CloseRangeDetector => _closeRangeDetector;

    /// <summary>One entry for each collider that is inside.</summary>
    public List<IMainBehaviour> FarRangeElements { get; } = [];

    /// <summary>
    /// A main with two colliders inside is listed twice, so removing one entry still leaves it
    /// inside.
    /// </summary>
    public List<IMainBehaviour> MidRangeElements { get; } = [];

    public List<IMainBehaviour> CloseRangeElements { get; } = [];

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        SetDetectorsActive(false);
    }

    /// <summary>
    /// Switches the detectors' whole scene objects, and leaves the entries in the three lists as
    /// they are.
    /// </summary>
    internal void SetDetectorsActive(bool active)
    {
        _farRangeDetector.SceneObject.SetActive(active);
        _midRangeDetector.SceneObject.SetActive(active);
        _closeRangeDetector.SceneObject.SetActive(active);
    }
}

public sealed class OrdynSimpleLevelStreamerManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynSimpleLevelStreamerDataSet> _data;

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}
