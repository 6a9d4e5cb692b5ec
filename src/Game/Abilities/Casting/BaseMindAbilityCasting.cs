namespace Game;

/// <summary>
/// Decides whether a body slot requests its ability: off cooldown, with a target in range and a clear line of fire.
/// </summary>
public abstract class BaseMindAbilityCasting : InitializedMonoStateComponent
{
    private const float EyeHeight = 0.75f;

    /// <summary>The middle of a bullet's capsule above the shooter's feet.</summary>
    private const float ShotHeight = 0.77f;
    private const float ShotHalfHeight = 0.47f;

    /// <summary>Bullets reach 0.27 m to the side. A few centimeters more, because one that grazes an edge is stopped.</summary>
    private const float ShotHalfWidth = 0.3f;

    /// <summary>Seconds between two checks for obstacles, which a chaser needs even while it can't cast.</summary>
    private const float ObstacleCheckInterval = 0.2f;
    private const string Cast = "casts its ability";
    private const string CoolingDown = "cooling down";
    private static readonly Collider[] Crossed = new Collider[8];

    /// <summary>Only abilities with the same key are cast. Unset, the slot is "BaseBody".</summary>
    [Serialized]
    private GenericKey? _bodyType;

    /// <summary>The line of fire is clear when the first collider on it has one of these engine tags.</summary>
    [Serialized, TagName]
    private List<string> _allowedColliderTags = [];

    /// <summary>Length of the line of fire. It limits an ability with a longer range.</summary>
    [Serialized]
    private float _raycastDistance = 20;

    private AgentTargetingDataSet _agentTargetingData;
    private OrdynMovementDataSet _agentMovementData;
    private OrdynDisableReceiverDataSet? _disableData;
    private double _nextObstacleCheck;
    private (string Decision, SceneObject? Disable) _logged;

    public LayerMask LayerMask => _agentTargetingData.TargetingBlockTestLayer;

    protected AbilityUsageDataSet Usage { get; private set; }

    protected override void OnInitialize(IScriptableObjectPool? pool) { }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentTargetingData = Main.GetDataSet<AgentTargetingDataSet>();
        _agentMovementData = Main.GetDataSet<OrdynMovementDataSet>();
        _disableData = Main.TryGetDataSet<OrdynDisableReceiverDataSet>();
        Usage = Main.GetDataSet<AbilityUsageDataSet>(_bodyType?.ID ?? "BaseBody");
        _logged = default;
        _nextObstacleCheck = 0;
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
        if (CanDebug)
            LogIfChanged(decision);
    }

    /// <summary>A disabled character still decides to cast, but the request waits until the disable ends.</summary>
    private void LogIfChanged(string decision)
    {
        var disable = ReferenceEquals(decision, Cast) ? _disableData?.ActiveDisablePrefab : null;
        if (ReferenceEquals(decision, _logged.Decision) && disable == _logged.Disable)
            return;
        _logged = (decision, disable);
        var reason = disable is null ? decision : $"disabled by {disable.Name}";
        Log.Info($"{Main.Name} {_bodyType?.ID ?? "BaseBody"}: {reason}", this);
    }

    /// <summary>Returns <see cref="Cast"/>, or else the reason not to, as constants that need no allocation.</summary>
    private string Decide()
    {
        if (Usage.TryGetCurrentAbilityType() is not { HasCurrentAbility: true } abilities)
            return "no ability";
        var ability = abilities.GetCurrentAbilityData();
        // Before the target, so that only the ability's own slot logs what happens to that.
        if (ability.BodyType != _bodyType)
            return "the ability uses another body slot";
        if (_agentTargetingData.CurrentTarget is not { } target)
            return "no target";
        if (target.TryGetDataSet<AgentTargetableDataSet>() is not { IsTargetable: true })
            return "the target is not targetable";
        var distance = Vector3.Distance(_agentMovementData.MoveTransform.Position, target.MovementTransform.Position);
        if (!(distance < ability.AbilityRange))
            return "the target is out of range";
        var (isReady, isCheckDue) = (Usage.GlobalCooldown <= 0, Time.Now >= _nextObstacleCheck);
        if (!isReady && !isCheckDue)
            return CoolingDown;
        var collider = target.TryGetDataSet<CharacterDataSet>()?.Collider ?? target.GetComponent<Collider>();
        var decision = CheckLineOfFire(target, collider);
        if (isCheckDue)
        {
            _nextObstacleCheck = Time.Now + ObstacleCheckInterval;
            _agentTargetingData.IsShotBlocked = !ReferenceEquals(decision, Cast) || !HasRoomForShot(target, collider);
        }
        return isReady ? decision : CoolingDown;
    }

    /// <summary>
    /// Aims at the collider's center: a horizontal ray would pass over a low target, and one aimed at the feet would
    /// graze it.
    /// </summary>
    private string CheckLineOfFire(IMainBehaviour target, Collider? collider)
    {
        var origin = Main.MovementTransform.Position + Vector3.UnitY * EyeHeight;
        var aim = collider?.Bounds.Center ?? target.MovementTransform.Position;
        if (!Physics.Raycast(origin, aim - origin, out var hit, _raycastDistance, LayerMask))
            return "the line of fire hits nothing within _raycastDistance";
        return _allowedColliderTags.Contains(hit.Collider!.SceneObject.Tag) ? Cast : "the line of fire is blocked";
    }

    /// <summary>
    /// Whether nothing stands in the space that a bullet crosses on its way to the target's surface, from the knees to the
    /// neck. A ray would pass between a bench's seat and the ground, or beside a lamp post.
    /// </summary>
    private bool HasRoomForShot(IMainBehaviour target, Collider? collider)
    {
        var (origin, end) = (Main.MovementTransform.Position, target.MovementTransform.Position);
        var start = origin + Vector3.UnitY * ShotHeight;
        // The mind's position is its center, and the colliders of some machines reach below the ground.
        var feet = Math.Max(collider?.Bounds.Min.Y ?? end.Y, Math.Min(origin.Y, end.Y));
        var line = end.WithY(feet) - origin;
        var length = collider is null ? line.Length() : Vector3.Distance(start, collider.ClosestPoint(start));
        var center = start + MathUtil.Normalized(line) * (length / 2);
        var half = new Vector3(ShotHalfWidth, ShotHalfHeight, length / 2);
        var count = Physics.OverlapBox(center, half, MathUtil.LookRotation(line), Crossed, LayerMask);
        var isFree = true;
        for (var i = 0; i < count; i++)
            isFree &= !IsObstacle(Crossed[i]);
        Array.Clear(Crossed);
        return isFree;
    }

    /// <summary>The player is no obstacle, or his allies would walk around him before each shot.</summary>
    private bool IsObstacle(Collider collider) =>
        collider.AttachedRigidbody != _agentMovementData.Rigidbody
        && collider.SceneObject.Tag != "Player"
        && !_allowedColliderTags.Contains(collider.SceneObject.Tag);
}
