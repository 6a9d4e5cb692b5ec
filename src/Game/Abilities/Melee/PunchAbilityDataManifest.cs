/*
 * Installs the serialized punch data on the main, where TwoHitAbilityState fetches it when the
 * ability starts.
 */
namespace Game;

public sealed class PunchAbilityDataManifest : AbilityDataManifest
{
    [Serialized]
    private PunchAbilityDataSet _punchAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _punchAbility);
    }
}
