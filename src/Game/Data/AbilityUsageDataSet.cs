namespace Game;

/// <summary>The ability state of one body slot: use request, busy flag and cooldown.</summary>
public sealed class AbilityUsageDataSet : MBDataSet
{
    /// <summary>The id of the ability list to start with.</summary>
    [Serialized]
    private GenericKey? _startingAbilityMode;

    private string _abilityMode;
    private bool _isDesireUseAbility;
    private float _globalCooldown;
    private bool _canUseAbilities = true;
    private bool _isBusyUsingAbility;

    public event Action<IMainBehaviour, string, string>? onAbilityModeChanged;
    public event Action<IMainBehaviour, bool, bool>? onIsDesireUseAbilityChanged;
    public event Action<IMainBehaviour, float, float>? onGlobalCooldownChanged;
    public event Action? onRequestCancelCurrentAbility;
    public event Action<IMainBehaviour, bool, bool>? onCanUseAbilitiesChanged;
    public event Action<IMainBehaviour>? onAbilityFinished;
    public event Action<IMainBehaviour, bool, bool>? onIsBusyUsingAbilityChanged;

    /// <summary>The id of the main's ability list that is in use.</summary>
    public string AbilityMode
    {
        get => _abilityMode;
        set => Change(ref _abilityMode, value, onAbilityModeChanged);
    }

    public bool IsDesireUseAbility
    {
        get => _isDesireUseAbility;
        set => Change(ref _isDesireUseAbility, value, onIsDesireUseAbilityChanged);
    }

    /// <summary>Seconds until the next ability; the casting state counts it down, also below 0.</summary>
    public float GlobalCooldown
    {
        get => _globalCooldown;
        set => Change(ref _globalCooldown, value, onGlobalCooldownChanged);
    }

    public bool CanUseAbilities
    {
        get => _canUseAbilities;
        set => Change(ref _canUseAbilities, value, onCanUseAbilitiesChanged);
    }

    public bool IsBusyUsingAbility
    {
        get => _isBusyUsingAbility;
        set => Change(ref _isBusyUsingAbility, value, onIsBusyUsingAbilityChanged);
    }

    public void RequestCancelCurrentAbility() => onRequestCancelCurrentAbility?.Invoke();

    /// <summary>Called for an ability that completed, not for a cancelled one.</summary>
    public void NotifyAbilityFinish() => onAbilityFinished?.Invoke(Main);

    public AbilityTypeDataSet GetCurrentAbilityType() => Main.GetDataSet<AbilityTypeDataSet>(AbilityMode);

    /// <summary>Null without a mode, or without a list for it.</summary>
    public AbilityTypeDataSet? TryGetCurrentAbilityType() =>
        AbilityMode is null ? null : Main.TryGetDataSet<AbilityTypeDataSet>(AbilityMode);

    /// <summary>Sets the mode from a key, for event bindings in content.</summary>
    public void TestSetAbilityMode(GenericKey modeKey) => AbilityMode = modeKey.ID;

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        if (Alive(_startingAbilityMode))
            AbilityMode = _startingAbilityMode.ID;
    }
}
