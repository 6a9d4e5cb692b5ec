/*
 * Groups the serialized event fields of a toggleable behind read-only properties, so that other
 * components can get them from one data set. It raises none of them and registers no handlers. The
 * notifications carry ToggleArgs, which pairs the sending main with its ToggleableDataSet.
 */
namespace Game;

/// <summary>Names the keyed events of a toggleable for other components to read.</summary>
public sealed class ToggleableEventDataSet : MBDataSet<ToggleableEventDataSet>
{
    [Serialized]
    private OrdynEventField<ToggleArgs> _onClosed = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _onBeginClosing = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _onOpened = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _onBeginOpening = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _whileClosing = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _whileOpening = new();

    [Serialized]
    private OrdynEventField<ToggleArgs> _onStatusChanged = new();

    /// <summary>
    /// This field and the next are commands instead of notifications, so they carry no ToggleArgs.
    /// ToggleableDataSet registers OpenIfNot and CloseIfNot on event fields of its own, not on
    /// these.
    /// </summary>
    [Serialized]
    private OrdynEventField _openIfNot = new();

    [Serialized]
    private OrdynEventField _closeIfNot = new();

    public OrdynEventField<ToggleArgs> onClosed => _onClosed;
    public OrdynEventField<ToggleArgs> onBeginClosing => _onBeginClosing;
    public OrdynEventField<ToggleArgs> onOpened => _onOpened;
    public OrdynEventField<ToggleArgs> onBeginOpening => _onBeginOpening;
    public OrdynEventField<ToggleArgs> whileClosing => _whileClosing;
    public OrdynEventField<ToggleArgs> whileOpening => _whileOpening;
    public OrdynEventField<ToggleArgs> onStatusChanged => _onStatusChanged;
    public OrdynEventField openIfNot => _openIfNot;
    public OrdynEventField closeIfNot => _closeIfNot;
}
