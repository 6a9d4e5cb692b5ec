/*
 * Installs the variables that the store relies on into the blackboards given to ApplyOverrides.
 * Each field pairs a key with an initial value, both authored in the asset, and InstallVariableTo
 * is called once per field. Only the references class prepares a value first, because its keeper
 * needs a filled table.
 */
namespace Vantor;

/// <summary>Declares the selected item of two categories, in the player inventory's blackboard.</summary>
public sealed class PlayerInventoryDefaultStoreAdditionsVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<stringCVK, string> _selectedItemType1 = new();

    [Serialized]
    private VariableCreateField<stringCVK, string> _selectedItemType2 = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _selectedItemType1.InstallVariableTo(blackboard);
        _selectedItemType2.InstallVariableTo(blackboard);
    }
}

/// <summary>Declares the hovered store card and the name of the previewed item.</summary>
public sealed class UIDefaultStoreAdditionsVBO : VariableBlackboardOverrider
{
    [Serialized]
    private VariableCreateField<SceneObjectCVK, SceneObject> _hoverObject = new();

    [Serialized]
    private VariableCreateField<stringCVK, string> _previewedItemName = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        _hoverObject.InstallVariableTo(blackboard);
        _previewedItemName.InstallVariableTo(blackboard);
    }
}

/// <summary>Declares the representation keeper, already filled, and the lists of three store pages.</summary>
public sealed class ReferencesDefaultStoreAdditionsVBO : VariableBlackboardOverrider
{
    /// <summary>
    /// Looks items up through its own serialized lists, not the three below. An item that is added
    /// only to a market list can't be found here by key.
    /// </summary>
    [Serialized]
    private VariableCreateField<InventoryRepresentationKeeperCVK, InventoryRepresentationKeeper> _keeper = new();

    [Serialized]
    private VariableCreateField<ItemRepresentationListCVK, ItemRepresentationList> _market1List = new();

    /// <summary>
    /// Installed as authored, without flattening. A reader that wants the items of sub-lists too
    /// must call GetRepresentationsWithSubLists.
    /// </summary>
    [Serialized]
    private VariableCreateField<ItemRepresentationListCVK, ItemRepresentationList> _market2List = new();

    [Serialized]
    private VariableCreateField<ItemRepresentationListCVK, ItemRepresentationList> _upgradeMarketList = new();

    public override void ApplyOverrides(BaseVariableBlackboard blackboard)
    {
        // Must precede the install: the keeper's dictionary starts empty, and lookups by key would
        // fail until it is filled.
        _keeper.InitialValue.Initialize();
        _keeper.InstallVariableTo(blackboard);
        _market1List.InstallVariableTo(blackboard);
        _market2List.InstallVariableTo(blackboard);
        _upgradeMarketList.InstallVariableTo(blackboard);
    }
}
