/*
 * Four sealed states share the entry code of two base classes and differ just in the flags they
 * pass to the constructors. Entry writes the active flag of every object concerned, true or false,
 * and exit restores nothing, so each state overwrites what the one before it left.
 */
namespace Vantor;

/// <summary>Shows the buttons that fit one display state of a card.</summary>
public abstract class StoreItemButtonsState(bool showsPurchase, bool showsSelect) : MonoStateComponent
{
    [Serialized]
    private SceneObject _purchaseButtonParent;

    [Serialized]
    private SceneObject? _rewardedButtonParent;

    [Serialized]
    private SceneObject _selectButtonParent;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _purchaseButtonParent.SetActive(showsPurchase);
        // The rewarded button is optional and appears together with the purchase button.
        _rewardedButtonParent?.SetActive(showsPurchase);
        _selectButtonParent.SetActive(showsSelect);
    }
}

public sealed class StoreItemNotObtainableState() : StoreItemButtonsState(showsPurchase: false, showsSelect: false);

public sealed class StoreItemObtainableState() : StoreItemButtonsState(showsPurchase: true, showsSelect: false);

/// <summary>Shows the select button of an owned item with one of its two labels.</summary>
public abstract class StoreItemOwnedState(bool isSelected)
    : StoreItemButtonsState(showsPurchase: false, showsSelect: true)
{
    [Serialized]
    private SceneObject _selectLabelParent;

    [Serialized]
    private SceneObject _selectedLabelParent;

    /// <summary>
    /// The base shows the select button; this step then activates exactly one of the two labels,
    /// "select" for an owned item and "selected" for the chosen one.
    /// </summary>
    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _selectLabelParent.SetActive(!isSelected);
        _selectedLabelParent.SetActive(isSelected);
    }
}

public sealed class StoreItemObtainedState() : StoreItemOwnedState(isSelected: false);

public sealed class StoreItemSelectedState() : StoreItemOwnedState(isSelected: true);
