/*
 * Installs a character's model data, then also binds it as IClipsterDataSet for code that needs
 * only the player.
 */
namespace Vantor;

public sealed class OrdynAnimatedObjectManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynAnimatedCharacterDataSet> _data;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _data.InstallField(main);
        _data.BindField<IClipsterDataSet>(main);
    }
}
