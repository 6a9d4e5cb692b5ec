namespace Game;

/// <summary>Strikes off the level's targets as they are killed, occupied or won over.</summary>
public sealed class RQLevelFlowKillOrOccupyModeState : MonoStateComponent
{
    private readonly Action<IMainBehaviour> _onAgentKilled;
    private readonly Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?> _onHostChanged;
    private readonly Action<UniqueList<IMainBehaviour>, IMainBehaviour> _onAllyAdded;
    private LevelFlowDataSet _levelFlowData;
    private RQPlayerDataSet _playerCharacterData;

    public RQLevelFlowKillOrOccupyModeState()
    {
        _onAgentKilled = OnAgentKilled;
        _onHostChanged = (_, _, host) => OnOccupied(host);
        _onAllyAdded = (_, ally) => Targets.Remove(ally);
    }

    private UniqueList<IMainBehaviour> Targets => _levelFlowData.NotPlayerControlledOrKilledLevelTargets;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _playerCharacterData = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        _levelFlowData.AgentKilledEvent.Register(_onAgentKilled);
        OnOccupied(_playerCharacterData.HostMain);
        _playerCharacterData.onMainHostChanged += _onHostChanged;
        _playerCharacterData.MindControlledList.onAdded += _onAllyAdded;
        Time.Scale = 1;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _levelFlowData.AgentKilledEvent.Unregister(_onAgentKilled);
        _playerCharacterData.MindControlledList.onAdded -= _onAllyAdded;
        _playerCharacterData.onMainHostChanged -= _onHostChanged;
    }

    private void OnOccupied(IMainBehaviour? host)
    {
        if (host is null)
            return;
        if (CanDebug)
            Log.Info("Occupied enemy = " + host.Name, host.Transform.SceneObject);
        Targets.Remove(host);
    }

    private void OnAgentKilled(IMainBehaviour killed)
    {
        if (!Targets.Contains(killed))
            return;
        _levelFlowData.KilledLevelTargetCount++;
        Targets.Remove(killed);
        if (CanDebug)
            Log.Info("Enemy killed = " + killed.Name);
    }
}
