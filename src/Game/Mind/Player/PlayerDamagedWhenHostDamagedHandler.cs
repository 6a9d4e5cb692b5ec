namespace Game;

/// <summary>
/// Keeps the health of host and mind equal, except when the host is killed so that the mind can leave it.
/// </summary>
public sealed class PlayerDamagedWhenHostDamagedHandler : PlayerState
{
    private Subscription? _relay;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        OnHostChanged(Player.HostMain);
        SubscribeToHostChange();
        // Homing shots can be aimed at the mind inside its host; the host's next hit would undo their damage.
        this.OnValueChanged(RQAttributes.GetHealth(Main), (s, _, _, health) => s.LowerHostTo(health));
        this.Subscribe(
            Player,
            (d, h) => d.onBeforeKillHostWillingly += h,
            (d, h) => d.onBeforeKillHostWillingly -= h,
            (PlayerDamagedWhenHostDamagedHandler s, IMainBehaviour _) => s._relay?.Release()
        );
    }

    protected override void OnHostChanged(IMainBehaviour? host)
    {
        _relay?.Release();
        var hostHealth = host?.TryGetDataSet<OrdynNumericAttributeDataSet>(RQAttributes.HealthAttribute.ID);
        _relay = this.OnValueChanged(hostHealth, (s, _, _, health) => RQAttributes.GetHealth(s.Main).Current = health);
        // The host may have been hit since it was taken over.
        if (hostHealth?.Current < RQAttributes.GetHealth(Main).Current)
            RQAttributes.GetHealth(Main).Current = hostHealth.Current;
    }

    private void LowerHostTo(float health)
    {
        var host = Player.HostMain?.TryGetDataSet<OrdynNumericAttributeDataSet>(RQAttributes.HealthAttribute.ID);
        if (host?.Current > health)
            host.Current = health;
    }
}
