namespace Vantor;

/// <summary>Declares the name, the items and the active flag of a store page.</summary>
public sealed class StorePageVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<stringCVK, string> _pageName = new();

    [Serialized]
    private VariableCreateField<ItemRepresentationListCVK, ItemRepresentationList> _representationList = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isActive = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _pageName.InstallVariableTo(blackboard);
        _representationList.InstallVariableTo(blackboard);
        _isActive.InstallVariableTo(blackboard);
    }
}
