namespace Game;

/// <summary>
/// Decides whether a body slot requests its ability: off cooldown, with a target in range and a clear line of fire.
/// </summary>
public abstract class BaseMindAbilityCasting : InitializedMonoStateComponent
{
    private const float EyeHeight = 0.75f;
    private const string Cast = "casts its ability";

    /// <summary>Only abilities with the same key are cast. Unset, the slot is "BaseBody".</summary>
    [Serialized]
    private GenericKey? _bodyType;

    /// <summary>The line of fire is clear when the first collider on it has one of these engine tags.</summary>
    [Serialized, TagName]
    private List<string> _allowedColliderTags = [];

    [Serialized]
    private float _raycastDistance = 20;

    private AgentTargetingDataSet _agentTargetingData;
    private OrdynMovementDataSet _agentMovementData;
    private string _lastDecision;

    public LayerMask LayerMask => _agentTargetingData.TargetingBlockTestLayer;

    protected AbilityUsageDataSet Usage { get; private set; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentTargetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _agentMovementData = Main.GetDataSet<OrdynMovementDataSet>();
        Usage = Main.GetDataSet<AbilityUsageDataSet>(_bodyType?.ID ?? "BaseBody");
        _lastDecision = "";
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        Usage.IsDesireUseAbility = false;
    }

    /// <summary>Call once per frame: it also counts the cooldown down.</summary>
    public void DoAbilityCastingCheck()
    {
        if (!IsRunning)
            return;
        if (!Usage.IsBusyUsingAbility)
            Usage.GlobalCooldown -= Time.Delta;
        var decision = Decide();
        Usage.IsDesireUseAbility = ReferenceEquals(decision, Cast);
        if (ReferenceEquals(decision, _lastDecision))
            return;
        _lastDecision = decision;
        if (CanDebug)
            Log.Info($"{Main.Name} {_bodyType?.ID ?? "BaseBody"}: {decision}", this);
    }

    /// <summary>Returns <see cref="Cast"/>, or else the reason not to, as constants that need no allocation.</summary>
    private string Decide()
    {
        if (_agentTargetingData.CurrentTarget is not { } target)
            return "no target";
        if (Usage.GlobalCooldown > 0)
            return "cooling down";
        if (Usage.TryGetCurrentAbilityType() is not { HasCurrentAbility: true } abilities)
            return "no ability";
        var ability = abilities.GetCurrentAbilityData();
        if (ability.BodyType != _bodyType)
            return "the ability uses another body slot";
        if (target.TryGetDataSet<AgentTargetableDataSet>() is not { IsTargetable: true })
            return "the target is not targetable";
        var distance = Vector3.Distance(_agentMovementData.MoveTransform.Position, target.MovementTransform.Position);
        if (!(distance < ability.AbilityRange))
            return "the target is out of range";
        return IsLineOfFireClear(target) ? Cast : "the line of fire is blocked";
    }

    /// <summary>
    /// Aims at the collider's center: a horizontal ray would pass over a low target, and one aimed at the feet would
    /// graze it.
    /// </summary>
    private bool IsLineOfFireClear(IMainBehaviour target)
    {
        var origin = Main.MovementTransform.Position + Vector3.UnitY * EyeHeight;
        var collider = target.TryGetDataSet<CharacterDataSet>()?.Collider ?? target.GetComponent<Collider>();
        var aim = collider?.Bounds.Center ?? target.MovementTransform.Position;
        return Physics.Raycast(origin, aim - origin, out var hit, _raycastDistance, LayerMask)
            && _allowedColliderTags.Contains(hit.Collider!.SceneObject.Tag);
    }
}
