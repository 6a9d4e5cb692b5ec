namespace Game;

/// <summary>Kills the player's host and runs, untargetable, to the next escape point. Another state runs the path agent.</summary>
public sealed class BossEscapeState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _killPlayerHostEvent;

    /// <summary>The escape ends after this time wherever the boss is.</summary>
    [Serialized]
    private Timer _timeOutTimer = new(10, false);

    private EscapingBossDataSet _escapingBossData;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        var agent = Main.GetDataSet<AIAgentDataSet>().Agent;
        _escapingBossData = Main.GetDataSet<EscapingBossDataSet>();
        _killPlayerHostEvent.Raise();
        RQAttributes.GetBaseBodyAbilityUsage(Main).RequestCancelCurrentAbility();
        _timeOutTimer.Reset();
        // Reaching the end of the fight's last path must not end the escape.
        agent.ClearPath();
        agent.destination = (_escapingBossData.GetCurrentPoint() ?? Main.MovementTransform).Position;
        SetTargetable(false);
        VDebug.Log("EnteredEscapeState");
        this.Subscribe(agent, (a, h) => a.onTargetReached += h, (a, h) => a.onTargetReached -= h, s => s.OnArrived());
        this.OnUpdate(s => s.Tick());
        // Any health change, such as a shot that was still in flight, makes a living character targetable again.
        this.OnValueChanged(RQAttributes.GetHealth(Main), (s, _, _, _) => s.SetTargetable(false));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        SetTargetable(true);
        _escapingBossData.CurrentPointIndex++;
    }

    private void SetTargetable(bool value) => Main.GetDataSet<AgentTargetableDataSet>().IsTargetable = value;

    private void Tick()
    {
        _timeOutTimer.Tick(1);
        if (_timeOutTimer.IsFinished)
            FinishIfNot();
    }

    private void OnArrived()
    {
        FinishIfNot();
        VDebug.Log("OnTargetReacheddd");
    }
}
