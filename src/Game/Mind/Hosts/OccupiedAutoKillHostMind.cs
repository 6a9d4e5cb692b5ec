using System.Collections;

namespace Game;

/// <summary>Drops the host and takes over a target that carries both tags, such as a kneeling boss.</summary>
public sealed class OccupiedAutoKillHostMind : PlayerState
{
    private const string NormalEnemyTag = "NormalEnemy";
    private const float Pause = 0.5f;

    /// <summary>The entry of the mind's skills with which it takes the target.</summary>
    [Serialized]
    private int _occupyAbilityIndex;

    [Serialized]
    private GenericKey _autoOccupyTag;

    [Serialized]
    private GenericKey _occupyOnHealthMinimumTag;

    private AgentTargetingDataSet _targetingData;
    private Routine? _autoKillRoutine;

    public IMainBehaviour? CurrentTarget => _targetingData.CurrentTarget;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _targetingData = Main.GetDataSet<AgentTargetingDataSet>();
        this.OnUpdate(s => s.Watch());
    }

    private void Watch()
    {
        if (CurrentTarget is not { } target || target == Player.HostMain)
            return;
        if (!target.ContainsTag(_occupyOnHealthMinimumTag.ID) || !target.ContainsTag(_autoOccupyTag.ID))
            return;
        VDebug.Log("autokillroutine");
        if (_autoKillRoutine is null && Player.HostMain is { } host)
            _autoKillRoutine = StartRoutine(TakeOver(host, target));
    }

    private IEnumerator TakeOver(IMainBehaviour host, IMainBehaviour target)
    {
        if (host.ContainsTag(NormalEnemyTag))
        {
            RQAttributes.GetBaseBodyAbilityUsage(host).CanUseAbilities = false;
            RQAttributes.GetUpperBodyAbilityUsage(host).CanUseAbilities = false;
        }
        yield return Yielders.Get(Pause);
        Log.Info("KillHostIfExist");
        Player.KillHostIfExists();
        yield return Yielders.Get(Pause);
        _autoKillRoutine = null;
        var usage = RQAttributes.GetBaseBodyAbilityUsage(Main);
        // The mind may have targeted another host in the meantime; two hosts would respond to the same input.
        if (Player.InsideHost || usage.IsBusyUsingAbility || !Alive(target))
            yield break;
        _targetingData.CurrentTarget = target;
        RQAttributes.GetSkillData(Main).CurrentSkillIndex = _occupyAbilityIndex;
        usage.IsDesireUseAbility = true;
    }
}
