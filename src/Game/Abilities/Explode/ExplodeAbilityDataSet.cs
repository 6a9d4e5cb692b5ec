/*
 * Carries the prefab that ExplodeAbilityState spawns as its explosion. The manifest installs the
 * serialized data set on the ability's main, where the state fetches it with GetDataSet when its
 * routine runs.
 */
namespace Game;

public sealed class ExplodeAbilityDataSet : MBDataSet
{
    /// <summary>A main with a <see cref="PhysicalHitInfoDataSet"/>.</summary>
    [Serialized]
    private SceneObject _explosionMainPrefab;

    public SceneObject ExplosionMainPrefab
    {
        get => _explosionMainPrefab;
        set => _explosionMainPrefab = value;
    }
}

public sealed class ExplodeAbilityManifest : AbilityDataManifest
{
    [Serialized]
    private ExplodeAbilityDataSet _explodeAbility = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _explodeAbility);
    }
}
