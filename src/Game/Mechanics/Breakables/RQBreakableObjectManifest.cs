/*
 * Gives a breakable its data: health under the key "Health", its two models, and the targetable
 * flag that RQBreakableObjectState clears when the object breaks.
 */
namespace Game;

public sealed class RQBreakableObjectManifest : MBDataSetManifest
{
    [Serialized]
    private OrdynNumericAttributeDataSet _health = new(1, 1, 0);

    [Serialized]
    private RQBreakableObjectDataSet _breakableObjectData = new();

    [Serialized]
    private AgentTargetableDataSet _targetableData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallDictionaryDataElement(main, "Health", _health);
        InstallData(main, _breakableObjectData);
        InstallData(main, _targetableData);
    }
}
