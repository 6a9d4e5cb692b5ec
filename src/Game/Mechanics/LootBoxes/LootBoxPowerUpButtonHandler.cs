using System.Globalization;

namespace Game;

/// <summary>Keeps the loot box's panel above the box and sells its two offers.</summary>
public sealed class LootBoxPowerUpButtonHandler : MonoStateComponent
{
    [Serialized]
    private VantDataSetGetter<LootBoxDataSet> _lootBoxData = new();

    /// <summary>The variable that a speed purchase overwrites.</summary>
    [Serialized]
    private VarField<floatCVK, float> _movementSpeedMultiplier = new();

    [Serialized]
    private ItemKeyProvider _coinItemKey;

    private LootBoxDataSet Box => _lootBoxData.Data;

    private static RQPlayerDataSet Player => RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _lootBoxData.GetDataSet(Main);
        _movementSpeedMultiplier.Get(VariableBlackboard);
        Box.HealthPriceText.Value = Box.HealthPrice.ToString(CultureInfo.InvariantCulture);
        Box.SpeedPriceText.Value = Box.SpeedPrice.ToString(CultureInfo.InvariantCulture);
        Box.NotEnoughCoinText.SetActive(false);
        // Speed doesn't add up, so a player who has it from another box has nothing to buy.
        Box.SpeedCollected |= _movementSpeedMultiplier.Value >= Box.MovementSpeedMultiplier;
        Box.SpeedPowerUpButton.SceneObject.SetActive(!Box.SpeedCollected);
        this.OnClick(Box.HealthPowerUpButton, s => s.BuyHealth());
        this.OnClick(Box.SpeedPowerUpButton, s => s.BuySpeed());
        this.OnLateUpdate(s => s.MovePanel());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Box.NotEnoughCoinText.SetActive(false);
    }

    private void MovePanel()
    {
        if (Camera.Main is not { } camera)
            return;
        // Clamp it to the screen, so that its buttons stay reachable.
        var limit = new Vector3(
            Vector2.Max(Box.Canvas.RectTransform.Size - Box.PanelTransform.Size, Vector2.Zero) / 2,
            0
        );
        Box.PanelTransform.LocalPosition = Vector3.Clamp(
            Box.Canvas.GetWorldToCanvasPoint(camera, Box.PanelPoint),
            -limit,
            limit
        );
    }

    private void BuySpeed()
    {
        if (Box.SpeedCollected || !TryPay(Box.SpeedPrice))
            return;
        _movementSpeedMultiplier.Value = Box.MovementSpeedMultiplier;
        Box.SpeedCollected = true;
        Box.SpeedPowerUpButton.SceneObject.SetActive(false);
        if (Player.PlayerEffectsObject is { } effects)
            DefaultPoolProvider.GetGOPool()?.Retrieve(Box.SpeedEffect, effects.Transform);
    }

    private void BuyHealth()
    {
        if (Box.HealCollected || !TryPay(Box.HealthPrice))
            return;
        // A host relays its health to the mind, and would overwrite health given only to the mind.
        var body = Player.HostMain ?? RQMainGroups.Player;
        RQAttributes.GetPlayerHealth(body).Current += Box.HealthBonusAmount;
        Box.HealCollected = true;
        Box.HealthPowerUpButton.SceneObject.SetActive(false);
        DefaultPoolProvider.Retrieve(Box.HealEffect, body.MovementTransform.Position, Quaternion.Identity);
    }

    private bool TryPay(float price)
    {
        // Deactivated first, so that the notice starts over at each refusal.
        Box.NotEnoughCoinText.SetActive(false);
        if (price > DefaultPlayerInventory.GetItemCount(_coinItemKey))
        {
            Box.NotEnoughCoinText.SetActive(true);
            return false;
        }
        DefaultPlayerInventory.RemoveItem(_coinItemKey, (int)price);
        return true;
    }
}
