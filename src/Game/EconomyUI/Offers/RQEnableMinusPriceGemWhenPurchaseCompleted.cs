/*
 * Waits for the purchase event of _unlockAbilityRv, then writes the negated price, such as " -30"
 * for 30, and activates its object. The handler unsubscribes itself first, so it reacts to one
 * purchase only.
 */
namespace Game;

/// <summary>Shows what an offered card cost once it is paid.</summary>
public sealed class RQEnableMinusPriceGemWhenPurchaseCompleted : DirezizGameModeBehaviour
{
    [Serialized]
    private UnlockAbilityRV _unlockAbilityRv;

    [Serialized]
    private SceneObject _minusPriceSceneObject;

    [Serialized]
    private Text _priceText;

    protected override void OnStart()
    {
        base.OnStart();
        _unlockAbilityRv.OnPurchaseHappened += ShowPrice;
    }

    private void ShowPrice()
    {
        _unlockAbilityRv.OnPurchaseHappened -= ShowPrice;
        _priceText.Value = $" -{_unlockAbilityRv._buyPrice}";
        _minusPriceSceneObject.SetActive(true);
    }
}
