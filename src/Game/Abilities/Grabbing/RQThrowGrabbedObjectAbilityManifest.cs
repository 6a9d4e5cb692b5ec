/*
 * Adds to the usual ability data the throw's animation data and its force, which
 * ThrowMomentHandlerState reads from the ability's main when the throw happens.
 */
namespace Game;

public sealed class RQThrowGrabbedObjectAbilityManifest : AbilityDataManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynAnimPlayDataSet> _mainAnimationData = new();

    [Serialized]
    private ObjectThrowAbilityDataSet _objectThrowAbilityData = new();

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        base.OnInstallManifestData(main);
        _mainAnimationData.InstallField(main);
        InstallData(main, _objectThrowAbilityData);
    }
}
