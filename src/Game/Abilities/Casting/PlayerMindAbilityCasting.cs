namespace Game;

/// <summary>The mind casts while it is bare, and inside a host only where the level allows it.</summary>
public sealed class PlayerMindAbilityCasting : BaseMindAbilityCasting
{
    private RQPlayerDataSet _playerCharacterData = null!;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerCharacterData = Main.GetDataSet<RQPlayerDataSet>();
        this.OnUpdate(s => s.Check());
    }

    private void Check()
    {
        // A host taken behind the start page would miss the rules that play sets up.
        if (RQMainGroups.LevelFlowData is { IsPlaying: false })
            return;
        if (!_playerCharacterData.InsideHost || _playerCharacterData.CanUseAbilitiesInsideHost)
            DoAbilityCastingCheck();
    }
}
