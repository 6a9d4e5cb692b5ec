/*
 * Goes from the card's blackboard to that of its item, where the icon and the cost are looked up.
 * The item must therefore be assigned before entry.
 */
namespace Vantor;

/// <summary>Shows the icon and the cost of a card's item, and finishes.</summary>
public sealed class InitializeStoreDisplayerState : MonoStateComponent
{
    [Serialized]
    private Image _iconImage;

    [Serialized]
    private Text _costText;

    [Serialized]
    private IVariableBlackboardCVK _itemBlackboardCVK;

    [Serialized]
    private floatCVK _costCVK;

    [Serialized]
    private SpriteCVK _iconCVK;

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var item = _itemBlackboardCVK.Get(VariableBlackboard)!.Value;
        _iconImage.Sprite = _iconCVK.Get(item)!.Value;
        // The cast cuts off the fraction, so a cost of 99.9 is shown as 99.
        _costText.Value = ((int)_costCVK.Get(item)!.Value).ToString();
        FinishIfNot();
    }
}
