namespace Game;

/// <summary>The mind casts while it has no host, and inside a host only where the level allows it.</summary>
public sealed class PlayerMindAbilityCasting : BaseMindAbilityCasting
{
    private RQPlayerDataSet _playerCharacterData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerCharacterData = Main.GetDataSet<RQPlayerDataSet>();
        this.OnUpdate(s => s.Check());
    }

    private void Check()
    {
        // A host taken while the start page is open would miss the rules that are set up when play begins.
        if (RQMainGroups.LevelFlowData is { IsPlaying: false })
            return;
        if (!_playerCharacterData.InsideHost || _playerCharacterData.CanUseAbilitiesInsideHost)
            DoAbilityCastingCheck();
    }
}
