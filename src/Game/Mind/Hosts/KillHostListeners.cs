namespace Game;

/// <summary>Kills the host on request, unless it is tagged as impossible to leave voluntarily.</summary>
public sealed class PlayerWillinglyKillHostAbility : MonoStateComponent
{
    /// <summary>A host with this tag ignores the request.</summary>
    [Serialized]
    private GenericKey _canNotBeKilledWillingly;

    [Serialized]
    private EventSignalContainer _killHostRequest;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_killHostRequest, s => s.KillHost());
    }

    private void KillHost()
    {
        var player = Main.GetDataSet<RQPlayerDataSet>();
        if (player.HostMain is { } host && !host.ContainsTag(_canNotBeKilledWillingly.ID))
            player.KillHostIfExists();
    }
}

/// <summary>Kills the host on request, whatever its tags.</summary>
public sealed class PlayerForcedKillHostAbility : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _killHostRequest;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(_killHostRequest, s => s.Main.GetDataSet<RQPlayerDataSet>().KillHostIfExists());
    }
}
