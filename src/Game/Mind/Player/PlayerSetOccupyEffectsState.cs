namespace Game;

/// <summary>Gives a new host the mind's health and multipliers. Enter it before the health relay.</summary>
public sealed class PlayerSetOccupyEffectsState : PlayerState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        CopyToHost(RQAttributes.HealthAttribute);
        CopyToHost(RQAttributes.CooldownMultiplier);
        CopyToHost(RQAttributes.AimingSpeedMultiplier);
    }

    /// <summary>Level objects lack most attributes.</summary>
    private void CopyToHost(GenericKey attribute) =>
        Player
            .HostMain?.TryGetDataSet<OrdynNumericAttributeDataSet>(attribute.ID)
            ?.CopyCurrentFrom(Main.GetDataSet<OrdynNumericAttributeDataSet>(attribute.ID));
}
