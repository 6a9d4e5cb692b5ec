/*
 * Adds the arrow data to what the base manifest installs, so that ArrowAbilityState can fetch it
 * from its main.
 */
namespace Game;

public sealed class ArrowAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private ArrowAbilityDataSet _arrowAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _arrowAbility);
    }
}
