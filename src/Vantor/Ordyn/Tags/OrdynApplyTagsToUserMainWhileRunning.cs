namespace Vantor;

/// <summary>Tags the user of a used main until the use ends. Leaving the state first is an error and leaves the tags on.</summary>
public sealed class OrdynApplyTagsToUserMainWhileRunning : MonoStateComponent
{
    [Serialized]
    private List<GenericKey> _appliedTags = [];

    [Serialized]
    private VantDataSetGetter<VantMainUsedMainDataSet> _userData = new();

    private bool _isApplied;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _userData.GetDataSet(Main);
        Apply(true);
        this.OnUseEnded(_userData.Data, (s, _) => s.Apply(false));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_isApplied)
            Log.Error("Something may go wrong with this, exited without cancel or finish event", this);
    }

    private void Apply(bool isApplied)
    {
        _userData.Data.User?.SetTags(_appliedTags, isApplied);
        _isApplied = isApplied;
    }
}
