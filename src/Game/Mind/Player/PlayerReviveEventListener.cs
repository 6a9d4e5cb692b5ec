namespace Game;

/// <summary>Revives the mind on request, without the host in which it died and where there was last ground below it.</summary>
public sealed class PlayerReviveEventListener : PlayerState
{
    /// <summary>Height of the mind's center when it stands.</summary>
    private const float StandingHeight = 0.3f;

    /// <summary>How far below the feet ground still counts, in meters.</summary>
    private const float Reach = 0.7f;

    [Serialized]
    private LayerMask _groundLayers = LayerMask.Everything;

    private PlayerEventSignalDataSet _playerEventSignalData;
    private Vector3 _lastStand;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerEventSignalData = Main.GetDataSet<PlayerEventSignalDataSet>();
        this.Subscribe(_playerEventSignalData.ReviveRequest, s => s.Revive());
        _lastStand = Main.MovementTransform.Position;
        this.OnUpdate(s => s.FindGround());
    }

    private void Revive()
    {
        Time.Scale = 1;
        Main.GetDataSet<OrdynLivingDataSet>().ShouldReviveTrigger = true;
        Player.KillHostIfExists();
        Main.MovementTransform.Position = _lastStand;
        _playerEventSignalData.ReviveApplied?.Raise();
    }

    private void FindGround()
    {
        // The body of a dead host may fall off an edge and take the mind with it.
        if (Player.InsideHost && RQAttributes.GetHealth(Main).IsMinimum)
            return;
        var feet = (Player.HostMain ?? Main).MovementTransform.Position;
        if (
            Physics.Raycast(
                feet + Vector3.UnitY * StandingHeight,
                -Vector3.UnitY,
                out var ground,
                StandingHeight + Reach,
                _groundLayers
            )
        )
            _lastStand = ground.Point + Vector3.UnitY * StandingHeight;
    }
}
