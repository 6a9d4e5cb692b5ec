/*
 * Creates one variable for each key, so that the card's states can find shared values by key
 * instead of knowing each other. The canvas group variable starts with the object assigned here;
 * the flags, the item blackboard and the item key get no starting value from this class and are
 * filled in later.
 */
namespace Vantor;

/// <summary>The flags of a store card, and the item that the page assigned to it.</summary>
public sealed class StoreItemDisplayerBlackboard : CustomVariableBlackboard
{
    [Serialized]
    public CanvasGroupCVK CanvasGroupCVK;

    [Serialized]
    public CanvasGroup CanvasGroup;

    [Serialized]
    public boolCVK IsObtainableCVK;

    [Serialized]
    public boolCVK IsObtainedCVK;

    [Serialized]
    public boolCVK IsActivatedCVK;

    [Serialized]
    public boolCVK IsSelectedCVK;

    [Serialized]
    public boolCVK IsHoveredCVK;

    /// <summary>
    /// The page builder writes this and the item key before it initializes the card, because states
    /// that run from then on read them.
    /// </summary>
    [Serialized]
    public IVariableBlackboardCVK ItemBlackboardCVK;

    [Serialized]
    public stringCVK ItemKeyCVK;

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isOnlyPurchasableByRewarded = new();

    [Serialized]
    private VariableCreateField<boolCVK, bool> _isUnlocked = new();

    /// <summary>
    /// Every field needs a key of its own: with two equal keys the later entry silently replaces
    /// the earlier one, as the index form does not throw on duplicates.
    /// </summary>
    protected override Dictionary<IVariableKeyProvider, IVariable> CreateBlackboard() =>
        new()
        {
            [CanvasGroupCVK] = CanvasGroupCVK.CreateVariable(CanvasGroup),
            [IsObtainableCVK] = IsObtainableCVK.CreateVariable(),
            [IsObtainedCVK] = IsObtainedCVK.CreateVariable(),
            [IsSelectedCVK] = IsSelectedCVK.CreateVariable(),
            [IsActivatedCVK] = IsActivatedCVK.CreateVariable(),
            [ItemBlackboardCVK] = ItemBlackboardCVK.CreateVariable(),
            [ItemKeyCVK] = ItemKeyCVK.CreateVariable(),
            [IsHoveredCVK] = IsHoveredCVK.CreateVariable(),
            [_isUnlocked.Key!] = _isUnlocked.CreateVariable(),
            [_isOnlyPurchasableByRewarded.Key!] = _isOnlyPurchasableByRewarded.CreateVariable(),
        };
}
