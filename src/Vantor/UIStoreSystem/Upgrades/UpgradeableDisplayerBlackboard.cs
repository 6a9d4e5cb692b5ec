/*
 * Each serialized field supplies a key and creates the variable stored under it; CreateBlackboard
 * gathers them into the card's dictionary. The class computes none of the values.
 */
namespace Vantor;

/// <summary>The flags of an upgrade's card, and the item that the page assigned to it.</summary>
public sealed class UpgradeableDisplayerBlackboard : CustomVariableBlackboard
{
    [Serialized]
    private VariableCreateField<CanvasGroupCVK, CanvasGroup> _canvasGroup = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isActive = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isHovered = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isRewardedOnly = new();

    /// <summary>
    /// A blackboard held as a value: an item's variable is reached in two steps, first this entry,
    /// then the item's own key.
    /// </summary>
    [Serialized]
    private VariableCreateField<IVariableBlackboardCVK, IVariableBlackboard> _itemBlackboard = new();

    [Serialized]
    private VariableCreateField<stringCVK, string> _itemKey = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isMaxReached = new();

    /// <summary>
    /// A new field needs an entry here to become part of the blackboard. A null key throws, while
    /// of two equal keys the later entry silently replaces the earlier one.
    /// </summary>
    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() =>
        new()
        {
            [_canvasGroup.Key!] = _canvasGroup.CreateVariable(),
            [_isActive.Key!] = _isActive.CreateVariable(),
            [_isHovered.Key!] = _isHovered.CreateVariable(),
            [_isRewardedOnly.Key!] = _isRewardedOnly.CreateVariable(),
            [_itemBlackboard.Key!] = _itemBlackboard.CreateVariable(),
            [_itemKey.Key!] = _itemKey.CreateVariable(),
            [_isMaxReached.Key!] = _isMaxReached.CreateVariable(),
        };
}
