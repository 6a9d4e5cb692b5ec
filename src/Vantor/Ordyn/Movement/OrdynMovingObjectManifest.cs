/*
 * Installs a moving object's two data sets on its main, the movement data first and the move input
 * second.
 */
namespace Vantor;

public class OrdynMovingObjectManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynMoveInputDataSet> _moveInputData;

    [Serialized]
    private VantDataSetInstaller<OrdynMovementDataSet> _movementData;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _movementData.InstallField(main);
        _moveInputData.InstallField(main);
    }
}
