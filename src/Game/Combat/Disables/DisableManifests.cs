/*
 * Each manifest with a data set installs it on the disable's main, where the matching state
 * fetches it by type when it begins. A state that asks for another type won't find it through that
 * manifest.
 */
namespace Game;

/// <summary>
/// Installs nothing extra, because DoNothingDisableState works only on the user's own data.
/// </summary>
public sealed class DoNothingDisableDataManifest : AbilityDataManifest;

/// <summary>
/// CloningDisableState reads this data too, but only for its animation.
/// </summary>
public sealed class StunDisableDataManifest : AbilityDataManifest
{
    [Serialized]
    private StunnedDisableDataSet _stunData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _stunData);
    }
}

public sealed class KneelDisableDataManifest : AbilityDataManifest
{
    [Serialized]
    private KneelDisableDataSet _kneelData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _kneelData);
    }
}

public sealed class StaggerDisableDataManifest : AbilityDataManifest
{
    [Serialized]
    private StaggerDisableDataSet _staggerData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _staggerData);
    }
}

/// <summary>
/// Holds no animation, as the freeze halts the one that is playing.
/// </summary>
public sealed class FreezeDisableDataManifest : AbilityDataManifest
{
    [Serialized]
    private FreezeDisableDataSet _freezeData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        InstallData(main, _freezeData);
    }
}
