/*
 * Adds the sniper data to the base manifest's installation, where SniperAbilityState looks it up
 * at each start.
 */
namespace Game;

public sealed class SniperAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private SniperAbilityDataSet _sniperAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _sniperAbility);
    }
}
