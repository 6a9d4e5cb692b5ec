/*
 * Stores three independent range flags and announces their changes. Each setter goes through Set,
 * which ignores an unchanged value and otherwise updates the flag, the tag, the range's own event
 * and onAnyChanged, in that order.
 */
namespace Vantor;

/// <summary>Which of the streamer's ranges a main is inside. Each flag is mirrored as a tag on the main.</summary>
public sealed class OrdynSimpleLevelStreamableDataSet : MBDataSet
{
    [Serialized]
    private GenericKey _insideFarRangeTag;

    [Serialized]
    private GenericKey _insideMidRangeTag;

    [Serialized]
    private GenericKey _insideCloseRangeTag;

    /// <summary>
    /// The two booleans are the old and the new value.
    /// </summary>
    public event Action<IMainBehaviour, bool, bool>? onIsInsideFarRangeChanged;
    public event Action<IMainBehaviour, bool, bool>? onIsInsideMidRangeChanged;
    public event Action<IMainBehaviour, bool, bool>? onIsInsideCloseRangeChanged;
    public event Action<IMainBehaviour>? onAnyChanged;

    public bool IsInsideFarRange
    {
        get;
        set => Set(ref field, value, _insideFarRangeTag, onIsInsideFarRangeChanged);
    }

    public bool IsInsideMidRange
    {
        get;
        set => Set(ref field, value, _insideMidRangeTag, onIsInsideMidRangeChanged);
    }

    public bool IsInsideCloseRange
    {
        get;
        set => Set(ref field, value, _insideCloseRangeTag, onIsInsideCloseRangeChanged);
    }

    private void Set(ref bool flag, bool value, GenericKey tag, Action<IMainBehaviour, bool, bool>? changed)
    {
        // Flags start as false, so a first assignment of false neither touches the tag nor raises
        // an event.
        if (flag == value)
            return;
        // Stored before the events are raised, because listeners such as
        // OrdynSimpleLevelStreamableAdditiveState read the properties again instead of taking the
        // value from the event.
        flag = value;
        Main.ModifyFlagTag(tag.ID, value);
        // The values differ here, so the old one is the negation: entering a range sends false,
        // then true.
        changed?.Invoke(Main, !value, value);
        onAnyChanged?.Invoke(Main);
    }
}

public sealed class OrdynSimpleLevelStreamableManifest : MBDataSetManifest
{
    [Serialized]
    private VantDataSetInstaller<OrdynSimpleLevelStreamableDataSet> _data;

    protected override void OnInstallManifestData(IMainBehaviour main) => _data.InstallField(main);
}
