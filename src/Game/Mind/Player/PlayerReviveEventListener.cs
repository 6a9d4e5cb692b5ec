namespace Game;

/// <summary>Revives the mind on request, without the host in which it died.</summary>
public sealed class PlayerReviveEventListener : PlayerState
{
    private PlayerEventSignalDataSet _playerEventSignalData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerEventSignalData = Main.GetDataSet<PlayerEventSignalDataSet>();
        this.Subscribe(_playerEventSignalData.ReviveRequest, s => s.Revive());
    }

    private void Revive()
    {
        Time.Scale = 1;
        Main.GetDataSet<OrdynLivingDataSet>().ShouldReviveTrigger = true;
        Player.KillHostIfExists();
        _playerEventSignalData.ReviveApplied?.Raise();
    }
}
