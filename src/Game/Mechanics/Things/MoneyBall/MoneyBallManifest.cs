/*
 * Installs the ball's data on its main, where its state machine and rolling state fetch it.
 */
namespace Game;

public sealed class MoneyBallManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<MoneyBallDataSet> _moneyBallData = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _moneyBallData.InstallField(main);
}
