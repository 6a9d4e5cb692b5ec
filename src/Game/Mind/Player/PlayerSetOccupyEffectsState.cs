namespace Game;

/// <summary>
/// Gives each new host the mind's health and multipliers at once, so that no hit during the takeover meets the host's
/// own health. Enter it before the health relay.
/// </summary>
public sealed class PlayerSetOccupyEffectsState : PlayerState
{
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        OnHostChanged(Player.HostMain);
        SubscribeToHostChange();
    }

    protected override void OnHostChanged(IMainBehaviour? host)
    {
        Copy(host, RQAttributes.HealthAttribute);
        Copy(host, RQAttributes.CooldownMultiplier);
        Copy(host, RQAttributes.AimingSpeedMultiplier);
    }

    /// <summary>Level objects lack most attributes.</summary>
    private void Copy(IMainBehaviour? host, GenericKey attribute) =>
        host
            ?.TryGetDataSet<OrdynNumericAttributeDataSet>(attribute.ID)
            ?.CopyCurrentFrom(Main.GetDataSet<OrdynNumericAttributeDataSet>(attribute.ID));
}
