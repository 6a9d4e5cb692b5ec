/*
 * On entry, resolves the attribute, sets or clears the tags by its present value, and repeats this
 * whenever the value changes.
 */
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

    public OrdynNumericAttributeDataSet Attribute => _attribute.Data;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _attribute.GetDataSet(Main);
        // The subscription reports later changes only, so the starting value has to be applied
        // here.
        Refresh();
        this.OnValueChanged(Attribute, (s, _, _, _) => s.Refresh());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Without the flag, the tags stay as the last refresh left them.
        if (_removeOnExit)
            Main.SetTags(_tags, false);
    }

    private void Refresh() => Main.SetTags(_tags, !Attribute.IsMinimum);
}
