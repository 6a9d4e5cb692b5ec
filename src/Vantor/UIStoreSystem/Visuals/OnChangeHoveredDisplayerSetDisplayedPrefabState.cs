/*
 * Shows the card hovered at entry, then follows the variable. Each Show removes the previous
 * instance and goes from the card to its item's blackboard, and from there to the name and the
 * prefab, which is placed under the display point.
 */
namespace Vantor;

/// <summary>Shows the hovered card's item at a display point, and publishes its name.</summary>
public sealed class OnChangeHoveredDisplayerSetDisplayedPrefabState : MonoStateComponent
{
    [Serialized]
    private RelationVariableField<SceneObjectCVK, SceneObject> _hoveringObject = new();

    [Serialized]
    private RelationVariableField<TransformCVK, Transform> _displayPoint = new();

    [Serialized]
    private RelationVariableField<stringCVK, string> _itemNameVariableForSetting = new();

    [Serialized]
    private RelationVariableField<stringCVK, string> _itemNameInRepresentation = new();

    [Serialized]
    private RelationVariableField<IVariableBlackboardCVK, IVariableBlackboard> _itemBlackboard = new();

    [Serialized]
    private RelationVariableField<SceneObjectCVK, SceneObject> _displayPrefab = new();

    private SceneObject? _currentInstance;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var hovered = _hoveringObject.Get(VariableBlackboard);
        _displayPoint.Get(VariableBlackboard);
        _itemNameVariableForSetting.Get(VariableBlackboard);
        Show(_hoveringObject.Value);
        this.Subscribe(hovered, (s, card) => s.Show(card));
    }

    private void Show(SceneObject? card)
    {
        // Runs before the early returns, so moving off a card, or to an item without a prefab,
        // clears the display point.
        Destroy(_currentInstance);
        _currentInstance = null;
        if (!Alive(card))
            return;
        // Must come first: the prefab and the name are looked up in the blackboard bound here,
        // which differs from card to card.
        _itemBlackboard.Get(card.GetComponent<IVariableBlackboardOwner>()?.VariableBlackboard);
        _displayPrefab.Get(_itemBlackboard.Value);
        _itemNameInRepresentation.Get(_itemBlackboard.Value);
        _itemNameVariableForSetting.Value = _itemNameInRepresentation.Value;
        // The name has been published by now, so an item without a prefab still shows its name.
        if (_displayPrefab.Value is not { } template)
            return;
        var point = _displayPoint.Value;
        _currentInstance = Instantiate(template, point.Position, point.Rotation, point);
    }
}
