namespace Game;

/// <summary>A character's current target, and the tag rule that targets must pass.</summary>
public sealed class AgentTargetingDataSet : MBDataSet
{
    /// <summary>Degrees; informational only.</summary>
    [Serialized]
    private float _targetingAngle = 180;

    [Serialized]
    private List<GenericKey> _mustExistTagsOnTargetSetup = [];

    [Serialized]
    private List<GenericKey> _mustNotExistTagsOnTargetSetup = [];

    /// <summary>Layers that block the line of fire.</summary>
    [Serialized]
    private LayerMask _targetingBlockTestLayer;

    private readonly Action<IMainBehaviour> _forgetTarget;
    private IMainBehaviour? _currentTarget;

    public AgentTargetingDataSet() => _forgetTarget = _ => CurrentTarget = null;

    public event Action<IMainBehaviour>? onTargetingConditionsChanged;
    public event Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?>? onCurrentTargetChanged;

    public HashSet<string> MustExistTagsOnTarget { get; } = [];

    public HashSet<string> MustNotExistTagsOnTarget { get; } = [];

    public LayerMask TargetingBlockTestLayer => _targetingBlockTestLayer;

    public Vector3 TargetLastSeenPosition { get; set; }

    /// <summary>The target's position when it was last selected.</summary>
    public Vector3 TargetPosition { get; set; }

    /// <summary>Whether a target in range is behind an obstacle. The casting decision updates it only within range.</summary>
    public bool IsShotBlocked { get; set; }

    public float TargetingAngle
    {
        get => _targetingAngle;
        set => _targetingAngle = value;
    }

    /// <summary>Cleared when the target is destroyed.</summary>
    public IMainBehaviour? CurrentTarget
    {
        get => _currentTarget;
        set
        {
            if (_currentTarget == value)
                return;
            if (_currentTarget is not null)
                _currentTarget.onDestroyMain -= _forgetTarget;
            if (value is not null)
                value.onDestroyMain += _forgetTarget;
            Change(ref _currentTarget, value, onCurrentTargetChanged);
        }
    }

    public void AddMustExistTag(GenericKey key) => RaiseChangedIf(MustExistTagsOnTarget.Add(key.ID));

    public void RemoveMustExistTag(GenericKey key) => RaiseChangedIf(MustExistTagsOnTarget.Remove(key.ID));

    public void AddMustNotExistTag(GenericKey key) => RaiseChangedIf(MustNotExistTagsOnTarget.Add(key.ID));

    public void RemoveMustNotExistTag(GenericKey key) => RaiseChangedIf(MustNotExistTagsOnTarget.Remove(key.ID));

    /// <summary>Whether the main's tags allow it as a target.</summary>
    public bool Allows(IMainBehaviour target)
    {
        foreach (var tag in MustExistTagsOnTarget)
            if (!target.ContainsTag(tag))
                return false;
        foreach (var tag in MustNotExistTagsOnTarget)
            if (target.ContainsTag(tag))
                return false;
        return true;
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        foreach (var key in _mustExistTagsOnTargetSetup)
            MustExistTagsOnTarget.Add(key.ID);
        foreach (var key in _mustNotExistTagsOnTargetSetup)
            MustNotExistTagsOnTarget.Add(key.ID);
    }

    private void RaiseChangedIf(bool isChanged)
    {
        if (isChanged)
            onTargetingConditionsChanged?.Invoke(Main);
    }
}
