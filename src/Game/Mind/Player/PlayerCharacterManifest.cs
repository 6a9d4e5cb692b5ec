/*
 * Installs its two serialized data sets into the main behaviour, where states look them up by type
 * with GetDataSet.
 */
namespace Game;

public sealed class PlayerCharacterManifest : MBDataSetManifest
{
    [Serialized]
    private RQPlayerDataSet _playerCharacterData = new();

    [Serialized]
    private PlayerEventSignalDataSet _playerEventSignalData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        InstallData(main, _playerCharacterData);
        InstallData(main, _playerEventSignalData);
    }
}
