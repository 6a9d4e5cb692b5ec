/*
 * Installs the serialized stab data on the main, where StabAbilityState fetches it; the katana's
 * manifest inherits this unchanged.
 */
namespace Game;

public class StabAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private StabAbilityDataSet _stabAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _stabAbility);
    }
}

public sealed class KatanaAbilityDataManifest : StabAbilityDataManifest;
