/*
 * Defines the status and mode values of a toggleable, the arguments of its events, and two
 * manifests that install its data set or a group's on a main.
 */
namespace Game;

public enum ToggleableStatus
{
    /// <summary>
    /// The default value. Members are not in transition order, so compare them for equality, not by
    /// size.
    /// </summary>
    Closed,
    Closing,
    Opened,
    Opening,
}

public enum ToggleableProcessMode
{
    Immediate,

    /// <summary>Follows a clip.</summary>
    Animation,

    /// <summary>Follows <see cref="ToggleableDataSet.UpdateVisibility"/>.</summary>
    Custom,
}

public record struct ToggleArgs(IMainBehaviour Sender, ToggleableDataSet DataSet);

public sealed class OrdynToggleableManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<ToggleableDataSet> _data = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}

public sealed class ToggleableGroupManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<ToggleableGroupDataSet> _toggleableGroup = new();

    protected override void OnInstallManifestData(IMainBehaviour main) => _toggleableGroup.InstallField(main);
}
