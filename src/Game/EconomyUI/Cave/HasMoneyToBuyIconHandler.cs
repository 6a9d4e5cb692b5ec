/*
 * Combines the shop's money flag with the pieces still missing, and recomputes the badge whenever
 * that flag changes.
 */
namespace Game;

/// <summary>Shows a badge while a rocket piece is affordable.</summary>
public sealed class HasMoneyToBuyIconHandler : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _hasMoneyToBuy = new();

    [Serialized]
    private SceneObject _icon;

    /// <summary>The level index.</summary>
    [Serialized]
    private VarField<intCVK, int> _currentLevel = new();

    /// <summary>
    /// The shop keeps the last piece locked below LastPieceLevel, whatever the balance. The stored
    /// level is zero-based: 38 gives 39 &lt; 40 and hides the badge, 39 lets it show. Without a
    /// shop instance this is false.
    /// </summary>
    private bool IsOnlyLockedPieceLeft =>
        RocketShopHandler.Instance?._unpurchasedItems.Count == 1
        && _currentLevel.Value + 1 < RocketShopHandler.LastPieceLevel;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        Unsubscribe();
        _currentLevel.Get(null);
        _hasMoneyToBuy.Get(null)?.onVariableValueChanged += Show;
        // The event reports only later changes, so the present value is applied here.
        Show(_hasMoneyToBuy.Value);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        Unsubscribe();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
    }

    private void Unsubscribe() => _hasMoneyToBuy.Variable?.onVariableValueChanged -= Show;

    private void Show(bool hasMoney) => _icon.SetActive(hasMoney && !IsOnlyLockedPieceLeft);
}
