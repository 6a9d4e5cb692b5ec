using System.Collections;

namespace Game;

/// <summary>The state of the player's mind: its host, its allies and whether it may leave the host.</summary>
public sealed class RQPlayerDataSet : MBDataSet
{
    private const float KillVolume = 0.4f;

    /// <summary>Whether the exhale timer limits the time in a host.</summary>
    [Serialized]
    private bool _autoKillHostTimerEnabled;

    /// <summary>The player cannot voluntarily leave a host with this tag.</summary>
    [Serialized]
    private GenericKey _cannotBeKilledWillinglyTag;

    [Serialized]
    private GenericKey _tagAddedToHostOnOccupy;

    /// <summary>Marks the mind on a group-boss level, where it makes allies instead of taking hosts.</summary>
    [Serialized]
    private GenericKey _groupBossKillerTag;

    /// <summary>Effects that follow the mind or its host.</summary>
    [Serialized]
    private SceneObject? _playerEffectsObject;

    /// <summary>Seconds from taking a host to the ability choice; set to 0 after the first choice.</summary>
    [Serialized]
    public float AbilitySelectDelay;

    /// <summary>The formation positions around the mind that its allies walk to.</summary>
    [Serialized]
    private List<Transform> _allyingTransformList = [];

    /// <summary>The mind's visual while it has no host.</summary>
    [Serialized]
    public ParticleSystem? BlobParticle;

    /// <summary>Shown where the mind dies.</summary>
    [Serialized]
    public SceneObject? ExhaleFX;

    [Serialized]
    public AudioSource? AudioSource;

    [Serialized]
    public AudioClip? KillHostSound;

    private IMainBehaviour? _hostMain;
    private bool _hostCanBeKilledWillingly;
    private bool _canUseAbilitiesInsideHost;

    public event Action<IMainBehaviour, bool, bool>? onAutoKillHostTimerEnabledChanged;
    public event Action<IMainBehaviour, IMainBehaviour?, IMainBehaviour?>? onMainHostChanged;
    public event Action<IMainBehaviour, bool, bool>? onHostCanBeKilledWillinglyChanged;
    public event Action<IMainBehaviour, bool, bool>? onCanUseAbilitiesInsideHostChanged;

    /// <summary>Just before any host is killed, willingly or not.</summary>
    public event Action<IMainBehaviour>? onBeforeKillHostWillingly;

    public event Action<IMainBehaviour>? onInsideHost;

    public bool AutoKillHostTimerEnabled
    {
        get => _autoKillHostTimerEnabled;
        set => Change(ref _autoKillHostTimerEnabled, value, onAutoKillHostTimerEnabledChanged);
    }

    public string CannotBeKilledWillinglyTag => _cannotBeKilledWillinglyTag.ID;

    public string TagAddedToHostOnOccupy => _tagAddedToHostOnOccupy.ID;

    public GenericKey GroupBossKillerTag => _groupBossKillerTag;

    public SceneObject? PlayerEffectsObject => _playerEffectsObject;

    public UniqueList<IMainBehaviour> MindControlledList { get; } = new();

    public List<Transform> AllyingTransformList => _allyingTransformList;

    /// <summary>Runs out when the mind has been in a host for too long.</summary>
    public Timer ExhaleTimer { get; } = new(10, false);

    /// <summary>The character or object that the mind occupies.</summary>
    public IMainBehaviour? HostMain
    {
        get => Alive(_hostMain) ? _hostMain : null;
        set
        {
            if (_hostMain == value)
                return;
            var old = _hostMain;
            _hostMain = value;
            HostCanBeKilledWillingly = value is not null && !value.ContainsTag(CannotBeKilledWillinglyTag);
            onMainHostChanged?.Invoke(Main, old, value);
        }
    }

    public bool InsideHost => HostMain is not null;

    public bool HostCanBeKilledWillingly
    {
        get => _hostCanBeKilledWillingly;
        private set => Change(ref _hostCanBeKilledWillingly, value, onHostCanBeKilledWillinglyChanged);
    }

    /// <summary>Whether the mind casts its own abilities while inside a host.</summary>
    public bool CanUseAbilitiesInsideHost
    {
        get => _canUseAbilitiesInsideHost;
        set => Change(ref _canUseAbilitiesInsideHost, value, onCanUseAbilitiesInsideHostChanged);
    }

    /// <summary>The mind's skill index: 0 outside a host, 1 inside, 2 on a group-boss level.</summary>
    public int SkillIndex(GenericKey groupBossKiller) =>
        Main.ContainsTag(groupBossKiller.ID) ? 2
        : InsideHost ? 1
        : 0;

    public void NotifyInsideHost() => onInsideHost?.Invoke(Main);

    /// <summary>A routine that opens the ability choice; only the first request of a level waits for the delay.</summary>
    public IEnumerator RequestAbilitySelect(EventSignalContainer? request)
    {
        yield return Yielders.Get(AbilitySelectDelay);
        request?.Raise();
        AbilitySelectDelay = 0;
    }

    /// <summary>Makes the mind leave its host, which kills a character but not a level object.</summary>
    public void KillHostIfExists()
    {
        if (_hostMain is not { } host)
            return;
        onBeforeKillHostWillingly?.Invoke(Main);
        if (Alive(host))
            Kill(host);
        AudioSource.SafePlayOneShot(KillHostSound, KillVolume);
        HostMain = null;
    }

    private static void Kill(IMainBehaviour host)
    {
        if (host.TryGetDataSet<OrdynLivingDataSet>() is { } living)
            living.ShouldDieTrigger = true;
        if (host.TryGetDataSet<AgentConditionData>() is { } condition)
            condition.Occupied = false;
    }
}
