/*
 * Installs two data sets on a main through their own serialized installers: first the animation to
 * play, then the settings for matching it to movement.
 */
namespace Vantor;

/// <summary>Installs a move animation and its tuning.</summary>
public sealed class OrdynAnimatedMovementManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynAnimPlayDataSet> _playData;

    [Serialized]
    private VantDataSetInstaller<OrdynAnimatedMoveDataSet> _animatedMoveData;

    protected override void OnInstallManifestData(IMainBehaviour main)
    {
        _playData.InstallField(main);
        _animatedMoveData.InstallField(main);
    }
}
