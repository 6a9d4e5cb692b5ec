/*
 * Hands the level flow and collected data sets to the main behaviour it is given, which is where
 * the flow's states look up LevelFlowDataSet.
 */
namespace Game;

/// <summary>Installs the level flow's data sets.</summary>
public sealed class RQLevelFlowManifest : MBDataSetManifest
{
    [Serialized]
    private LevelFlowDataSet _levelFlowData = new();

    [Serialized]
    private CollectedDataSet _collectedDataSet = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _levelFlowData);
        InstallData(main, _collectedDataSet);
    }
}
