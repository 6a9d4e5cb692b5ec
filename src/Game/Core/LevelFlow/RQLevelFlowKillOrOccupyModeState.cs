/*
 * Shrinks NotPlayerControlledOrKilledLevelTargets as the player deals with the level's targets. A
 * kill event, a new host and an addition to the mind-controlled list each remove the character
 * concerned, but only a kill raises KilledLevelTargetCount. Other states learn of the removals by
 * subscribing to the list.
 */
namespace Game;

/// <summary>Removes level targets as they are killed, occupied or made allies.</summary>
public sealed class RQLevelFlowKillOrOccupyModeState : MonoStateComponent
{
    private LevelFlowDataSet _levelFlowData;
    private RQPlayerDataSet _playerCharacterData;

    private UniqueList<IMainBehaviour> Targets => _levelFlowData.NotPlayerControlledOrKilledLevelTargets;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _levelFlowData = Main.GetDataSet<LevelFlowDataSet>();
        _playerCharacterData = RQMainGroups.Player.GetDataSet<RQPlayerDataSet>();
        this.Subscribe(_levelFlowData.AgentKilledEvent, (s, killed) => s.OnAgentKilled(killed));
        // The present host is handled directly, as the subscription below reports only later
        // changes.
        OnOccupied(_playerCharacterData.HostMain);
        this.Subscribe(
            _playerCharacterData,
            (d, h) => d.onMainHostChanged += h,
            (d, h) => d.onMainHostChanged -= h,
            (RQLevelFlowKillOrOccupyModeState s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? host) =>
                s.OnOccupied(host)
        );
        this.Subscribe(
            _playerCharacterData.MindControlledList,
            (d, h) => d.onAdded += h,
            (d, h) => d.onAdded -= h,
            (RQLevelFlowKillOrOccupyModeState s, UniqueList<IMainBehaviour> _, IMainBehaviour ally) =>
                s.Targets.Remove(ally)
        );
        Time.Scale = 1;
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
        // Leaves out characters that are not targets and targets already occupied, allied or
        // counted, so a second event for the same kill adds nothing.
        if (!Targets.Contains(killed))
            return;
        // Raised before the removal, so that handlers set off by the list's change see the new
        // count.
        _levelFlowData.KilledLevelTargetCount++;
        Targets.Remove(killed);
        if (CanDebug)
            Log.Info("Enemy killed = " + killed.Name);
    }
}
