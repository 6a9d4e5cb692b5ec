namespace Vantor;

/// <summary>Makes an owned item the selected one of its category when its button is clicked, and keeps the card's selected flag.</summary>
public sealed class StoreItemSelectedHandlerState : MonoStateComponent
{
    [Serialized]
    private boolCVK _isObtainedCVK;

    [Serialized]
    private boolCVK _isSelectedCVK;

    [Serialized]
    private stringCVK _itemKeyCVK;

    [Serialized]
    private BlackboardKey _playerInventoryKey;

    /// <summary>In the inventory's blackboard, one for each category.</summary>
    [Serialized]
    private stringCVK _selectedItemKeyCVK;

    [Serialized]
    private Button _selectionButton;

    private IVariable<bool> _isObtained;
    private IVariable<bool> _isSelected;
    private IVariable<string> _itemKey;
    private IVariable<string> _selectedItemKey;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _selectedItemKey = _selectedItemKeyCVK.GetGlobal(_playerInventoryKey)!;
        _isObtained = _isObtainedCVK.Get(VariableBlackboard)!;
        _isSelected = _isSelectedCVK.Get(VariableBlackboard)!;
        _itemKey = _itemKeyCVK.Get(VariableBlackboard)!;
        this.Subscribe(_selectedItemKey, (s, _) => s.Evaluate());
        this.OnClick(_selectionButton, s => s.Select());
        Evaluate();
    }

    private void Evaluate() => _isSelected.Value = _selectedItemKey.Value == _itemKey.Value;

    private void Select()
    {
        if (_isObtained.Value && !_isSelected.Value)
            _selectedItemKey.Value = _itemKey.Value;
    }
}
