namespace Vantor;

/// <summary>Keeps tags on the main while one of its attributes is above the minimum.</summary>
public sealed class OrdynAddTagWhenAttributeNotMinimumState : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<OrdynNumericAttributeDataSet> _attribute = new();

    [Serialized]
    private List<GenericKey> _tags = [];

    [Serialized]
    private bool _removeOnExit;

    private readonly Action<IMainBehaviour, float, float> _onCurrentChanged;

    public OrdynAddTagWhenAttributeNotMinimumState() => _onCurrentChanged = (_, _, _) => Refresh();

    public OrdynNumericAttributeDataSet Attribute => _attribute.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _attribute.GetDataSet(Main);
        Refresh();
        Attribute.onCurrentChanged += _onCurrentChanged;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Attribute.onCurrentChanged -= _onCurrentChanged;
        if (_removeOnExit)
            Mark(false);
    }

    private void Refresh() => Mark(!Attribute.IsMinimum);

    private void Mark(bool isAbove)
    {
        foreach (var tag in _tags)
            Main.ModifyFlagTag(tag.ID, isAbove);
    }
}
