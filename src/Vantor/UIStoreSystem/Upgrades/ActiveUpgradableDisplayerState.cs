namespace Vantor;

/// <summary>Shows the icon of an upgrade's level, and its next price or that it is at its maximum.</summary>
public sealed class ActiveUpgradableDisplayerState : InventoryItemState
{
    [Serialized]
    private Image _icon;

    [Serialized]
    private Text _costText;

    [Serialized]
    private List<SceneObject> _activatedOnMax = [];

    [Serialized]
    private List<SceneObject> _deactivatedOnMax = [];

    /// <summary>Output: the upgrade is at its maximum level.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _isMaxReached = new();

    [Serialized]
    private RelationVariableField<SpriteCVK, Sprite> _maxSprite = new();

    /// <summary>The price at each current level.</summary>
    [Serialized]
    private RelationVariableField<ListintCVK, List<int>> _costList = new();

    /// <summary>The icon of each level.</summary>
    [Serialized]
    private RelationVariableField<ListSpriteCVK, List<Sprite>> _spriteList = new();

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _isMaxReached.Get(VariableBlackboard);
        _maxSprite.Get(VariableBlackboard);
        _costList.Get(VariableBlackboard);
        _spriteList.Get(VariableBlackboard);
        Show();
        this.OnItemChanged(Inventory, (s, key, _) => s.OnItemChanged(key));
    }

    private void OnItemChanged(string key)
    {
        if (key == ItemKey)
            Show();
    }

    private void Show()
    {
        _icon.Sprite = Level < _spriteList.Value.Count ? _spriteList.Value[Level] : _maxSprite.Value;
        var isMax = Level >= _costList.Value.Count;
        _isMaxReached.Value = isMax;
        _activatedOnMax.SetActiveAll(isMax);
        _deactivatedOnMax.SetActiveAll(!isMax);
        if (!isMax)
            _costText.Value = _costList.Value[Level].ToString();
    }
}
