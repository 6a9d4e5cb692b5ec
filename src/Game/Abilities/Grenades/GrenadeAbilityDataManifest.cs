/*
 * Installs the grenade data on the main from which GrenadeReleaseAbilityState fetches it before
 * each routine.
 */
namespace Game;

public sealed class GrenadeAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private GrenadeAbilityDataSet _grenadeAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _grenadeAbility);
    }
}
