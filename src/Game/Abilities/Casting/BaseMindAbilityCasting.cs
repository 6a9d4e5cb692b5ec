namespace Game;

/// <summary>
/// Decides whether a body slot requests its ability: off cooldown, with a target in range and a clear line of fire.
/// </summary>
public abstract class BaseMindAbilityCasting : InitializedMonoStateComponent
{
    private const float EyeHeight = 0.75f;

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

    public LayerMask LayerMask => _agentTargetingData.TargetingBlockTestLayer;

    protected AbilityUsageDataSet Usage { get; private set; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentTargetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _agentMovementData = Main.GetDataSet<OrdynMovementDataSet>();
        Usage = Main.GetDataSet<AbilityUsageDataSet>(_bodyType?.ID ?? "BaseBody");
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
        Usage.IsDesireUseAbility = _agentTargetingData.CurrentTarget is { } target && CanCastAt(target);
    }

    private bool CanCastAt(IMainBehaviour target)
    {
        if (Usage.GlobalCooldown > 0 || Usage.TryGetCurrentAbilityType() is not { HasCurrentAbility: true } abilities)
            return false;
        var ability = abilities.GetCurrentAbilityData();
        return ability.BodyType == _bodyType
            && target.TryGetDataSet<AgentTargetableDataSet>() is { IsTargetable: true }
            && Vector3.Distance(_agentMovementData.MoveTransform.Position, target.MovementTransform.Position)
                < ability.AbilityRange
            && IsLineOfFireClear(target);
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
