/*
 * Adds the gun data to the base manifest's installation, for GunAbilityState to fetch from its
 * main.
 */
namespace Game;

public sealed class GunAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private GunAbilityDataSet _gunAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _gunAbility);
    }
}
