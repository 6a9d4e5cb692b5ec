/*
 * Installs what a laser obstacle needs on its main: the beam settings that LaserCastingState works
 * from, the targeting and targetable data, and the damage as an attribute under the key "Power".
 */
namespace Game;

public sealed class LaserObstacleManifest : MBDataSetManifest
{
    [Serialized]
    private LaserObstacleDataSet _laserObstacleData = new();

    /// <summary>Its tag rules decide who takes damage.</summary>
    [Serialized]
    private AgentTargetingDataSet _targetingData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    /// <summary>The damage of one hit.</summary>
    [Serialized]
    private OrdynNumericAttributeDataSet _power = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _laserObstacleData);
        InstallData(main, _targetingData);
        InstallData(main, _targetableData);
        InstallDictionaryDataElement(main, "Power", _power);
    }
}
