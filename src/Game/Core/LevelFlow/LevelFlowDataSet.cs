namespace Game;

/// <summary>The shared state of the running level. Every level starts with a new one.</summary>
public sealed class LevelFlowDataSet : MBDataSet
{
    public const string GroupBossLevelTag = "GroupBossLevel";

    private const int ShortLevelMinTargets = 4;
    private const int ShortLevelMaxTargets = 7;

    /// <summary>Keeps the host alive when the halfway rule applies.</summary>
    [Serialized]
    private bool _dontKillHostHalfWay;

    [Serialized]
    private bool _killHostButtonDisabled;

    [Serialized]
    private bool _neverEnableAutoKillHostTimer;

    [Serialized]
    private List<GenericKey> _levelTagSetup = [];

    [Serialized]
    private ILevelHud _uiManager;

    [Serialized]
    private EventSignalContainer _announceEnemiesLeftEvent;

    [Serialized]
    private EventSignalContainer _createDeckOpenedEvent;

    [Serialized]
    private EventSignalContainer _createDeckClosedEvent;

    [Serialized]
    private EventSignalContainer _chooseAbilityEvent;

    [Serialized]
    private ItemKeyEventSignalContainer _powerSelectedEvent;

    [Serialized]
    private bool _isKillHostButtonTutorial;

    /// <summary>The key of the health attribute.</summary>
    [Serialized]
    private GenericKey _healthAttKey;

    [Serialized]
    private LevelSetup _levelSetup;

    /// <summary>A host with this tag keeps its ability: no choice is offered.</summary>
    [Serialized]
    private GenericKey _dontSelectAbilityEnemyTag;

    [Serialized]
    private GenericKey _occupiedTag;

    [Serialized]
    private GenericKey _agentArchetype;

    [Serialized]
    private GenericKey _playerTag;

    [Serialized]
    private EventSignalContainer _killHostEvent;

    [Serialized]
    private EventSignalContainer _forceKillHostEvent;

    [Serialized]
    private MBEventSignalContainer _agentKilledEvent;

    [Serialized]
    private EventSignalContainer _openLevelEndDoorEvent;

    [Serialized]
    private EventSignalContainer _closeLevelEndDoorEvent;

    [Serialized]
    private EventSignalContainer _winEvent;

    [Serialized]
    private EventSignalContainer _loseEvent;

    [Serialized]
    private EventSignalContainer _allEnemiesKilledEvent;

    [Serialized]
    private GenericKey? _groupBossTag;

    [Serialized]
    private GenericKey? _goldenBonusTag;

    [Serialized]
    private GenericKey? _chaseBossTag;

    [Serialized]
    private VarField<TransformCVK, Transform> _levelEndPoint = new();

    [Serialized]
    private VarField<BaseTriggerDetectorCVK, BaseTriggerDetector> _doorEndTrigger = new();

    [Serialized]
    private VarField<BaseTriggerDetectorCVK, BaseTriggerDetector> _endAreaTrigger = new();

    private float _highestPlayerTravelledCoursePercentage;
    private bool _isPlaying;
    private bool _shouldEndTrigger;
    private bool _isChoosingAbility;
    private bool _levelEndDoorIsOpened;
    private bool _isEnding;
    private bool _isEnded;
    private bool _isCreatingDeck;
    private int _killedLevelTargetCount;
    private float _playerTravelledCoursePercentage;
    private float _playerTravelledCourseDistance;

    public int CollectedCoinThisLevel;
    public int CollectedGemThisLevel;

    /// <summary>What a video has multiplied the collected coins and gems by after the win.</summary>
    public int EarningsMultiplier = 1;

    /// <summary>The mind's position when play began.</summary>
    public Vector3 PlayerStartedPosition;

    public Spline? LevelCourseSpline;

    public event Action<IMainBehaviour, float, float>? onHighestPlayerTravelledCoursePercentageChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsPlayingChanged;

    public event Action<IMainBehaviour, bool, bool>? onShouldEndTriggerChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsChoosingAbilityChanged;

    public event Action<IMainBehaviour, bool, bool>? onLevelEndDoorIsOpenedChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsEndingChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsEndedChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsCreatingDeckChanged;

    public event Action<IMainBehaviour, int, int>? onKilledEnemyCountChanged;

    public bool DontKillHostHalfWay => _dontKillHostHalfWay;

    public bool KillHostButtonDisabled => _killHostButtonDisabled;

    public bool NeverEnableAutoKillHostTimer => _neverEnableAutoKillHostTimer;

    /// <summary>The ids of the level's tags.</summary>
    public HashSet<string> LevelTagSet { get; } = [];

    public ILevelHud UIManager => _uiManager;

    /// <summary>True while the deck screen is open and play waits. <see cref="IsCreatingDeck"/> is the observable version.</summary>
    public bool CreatingDeck { get; set; }

    public EventSignalContainer AnnounceEnemiesLeftEvent => _announceEnemiesLeftEvent;

    public EventSignalContainer CreateDeckOpenedEvent => _createDeckOpenedEvent;

    public EventSignalContainer CreateDeckClosedEvent => _createDeckClosedEvent;

    public EventSignalContainer ChooseAbilityEvent => _chooseAbilityEvent;

    public ItemKeyEventSignalContainer PowerSelectedEvent => _powerSelectedEvent;

    public bool IsKillHostButtonTutorial => _isKillHostButtonTutorial;

    public string DisallowAbilitySelectWhenInhaleTag => _dontSelectAbilityEnemyTag.ID;

    public string OccupiedTag => _occupiedTag.ID;

    public string AgentArchetypeID => _agentArchetype.ID;

    public string PlayerTag => _playerTag.ID;

    /// <summary>Requests the host's death, if the host's rules allow it.</summary>
    public EventSignalContainer KillHostEvent => _killHostEvent;

    /// <summary>Kills the host regardless of its rules.</summary>
    public EventSignalContainer ForceKillHostEvent => _forceKillHostEvent;

    public MBEventSignalContainer AgentKilledEvent => _agentKilledEvent;

    public EventSignalContainer OpenLevelEndDoorEvent => _openLevelEndDoorEvent;

    public EventSignalContainer CloseLevelEndDoorEvent => _closeLevelEndDoorEvent;

    public EventSignalContainer WinEvent => _winEvent;

    public EventSignalContainer LoseEvent => _loseEvent;

    public EventSignalContainer AllEnemiesKilledEvent => _allEnemiesKilledEvent;

    public float HighestPlayerTravelledCoursePercentage
    {
        get => _highestPlayerTravelledCoursePercentage;
        set =>
            Change(ref _highestPlayerTravelledCoursePercentage, value, onHighestPlayerTravelledCoursePercentageChanged);
    }

    /// <summary>From 0 to 1.</summary>
    public float PlayerTravelledCoursePercentage
    {
        get => _playerTravelledCoursePercentage;
        set
        {
            _playerTravelledCoursePercentage = value;
            if (value > HighestPlayerTravelledCoursePercentage)
                HighestPlayerTravelledCoursePercentage = value;
        }
    }

    public float HighestPlayerTravelledCourseDistance { get; set; }

    /// <summary>Meters.</summary>
    public float PlayerTravelledCourseDistance
    {
        get => _playerTravelledCourseDistance;
        set
        {
            _playerTravelledCourseDistance = value;
            HighestPlayerTravelledCourseDistance = MathF.Max(HighestPlayerTravelledCourseDistance, value);
        }
    }

    public CourseHandleMethod CourseTravelHandleMethod { get; set; }

    /// <summary>The level's screen effects; null if it has none.</summary>
    public PostProcessing? PostProcessing { get; set; }

    public Vignette? Vignette { get; set; }

    /// <summary>Clear it to make the mind leave its host after two kills in a short level. No level does.</summary>
    public bool HasExhaledAfterTwoKills { get; set; } = true;

    public bool IsPlaying
    {
        get => _isPlaying;
        set => Change(ref _isPlaying, value, onIsPlayingChanged);
    }

    /// <summary>Requests the end of play, whatever the result; consumed by the level flow.</summary>
    public bool ShouldEndTrigger
    {
        get => _shouldEndTrigger;
        set => Change(ref _shouldEndTrigger, value, onShouldEndTriggerChanged);
    }

    public bool IsChoosingAbility
    {
        get => _isChoosingAbility;
        set => Change(ref _isChoosingAbility, value, onIsChoosingAbilityChanged);
    }

    public bool LevelEndDoorIsOpened
    {
        get => _levelEndDoorIsOpened;
        set => Change(ref _levelEndDoorIsOpened, value, onLevelEndDoorIsOpenedChanged);
    }

    public bool IsEnding
    {
        get => _isEnding;
        set => Change(ref _isEnding, value, onIsEndingChanged);
    }

    /// <summary>From the start of the winning sequence, at whose end the result is raised. The mind may die meanwhile.</summary>
    public bool IsBeingWon { get; set; }

    public bool IsEnded
    {
        get => _isEnded;
        set => Change(ref _isEnded, value, onIsEndedChanged);
    }

    public bool IsEndingOrEnded => IsEnding || IsEnded;

    public bool IsCreatingDeck
    {
        get => _isCreatingDeck;
        set => Change(ref _isCreatingDeck, value, onIsCreatingDeckChanged);
    }

    /// <summary>The remaining level targets: neither killed nor under the player's control.</summary>
    public UniqueList<IMainBehaviour> NotPlayerControlledOrKilledLevelTargets { get; } = new();

    public int KilledLevelTargetCount
    {
        get => _killedLevelTargetCount;
        set => Change(ref _killedLevelTargetCount, value, onKilledEnemyCountChanged);
    }

    /// <summary>Where a winning mind is moved to.</summary>
    public Transform? LevelEndPoint => _levelEndPoint.Value;

    /// <summary>At the threshold of the end door.</summary>
    public BaseTriggerDetector? EndDoorTrigger => _doorEndTrigger.Value;

    /// <summary>The area that the player must reach.</summary>
    public BaseTriggerDetector? EndAreaTrigger => _endAreaTrigger.Value;

    public bool BonusLevel => _levelSetup.BonusLevel;

    public bool BossLevel => _levelSetup.BossLevel;

    public bool TutorialLevel => _levelSetup.TutorialLevel;

    public Transform LevelParentTransform => _levelSetup.GlobalParent;

    public string[] KilledAllEnemiesAnnounce => _levelSetup.killedAllEnemiesAnnounce;

    public string LevelStartAnnounce => _levelSetup.levelStartAnnounce;

    public string BossLevelStartAnnounce => _levelSetup.BossLevelStartAnnounce;

    public Text? AnnouncerText => _levelSetup.announcerTxt;

    public SceneObject? KillHostButtonTutorialPointer =>
        Alive(_uiManager) ? _uiManager.KillHostButtonTutorialPointer : null;

    /// <summary>Whether the level has few enough targets for the two-kill rule.</summary>
    public bool ExhaleAfterTwoKills =>
        Alive(Main)
        && RQMainGroups.LevelTargetEnemyGroup
            is { MainList.Count: >= ShortLevelMinTargets and <= ShortLevelMaxTargets };

    /// <summary>Whether no target remains and this kind of level kills the last host.</summary>
    public bool KillLastHostIfLastEnemyCondition =>
        NotPlayerControlledOrKilledLevelTargets.Elements.Count == 0
        && !HasTag(_groupBossTag)
        && !HasTag(_chaseBossTag)
        && !HasTag(_goldenBonusTag);

    public OrdynNumericAttributeDataSet GetHealth(IMainBehaviour main) =>
        main.GetDataSet<OrdynNumericAttributeDataSet>(_healthAttKey.ID);

    public bool HasTag(GenericKey? tag) => Alive(tag) && LevelTagSet.Contains(tag.ID);

    /// <summary>A position's progress along the course, from 0 to 1. The distance is negative behind the start.</summary>
    public float CalculateCoursePercentage(Vector3 position, out float travelledDistance)
    {
        travelledDistance = 0;
        if (CourseTravelHandleMethod == CourseHandleMethod.DistanceFromEndPoint && LevelEndPoint is { } end)
        {
            var total = Vector3.Distance(end.Position, PlayerStartedPosition);
            var remaining = Vector3.Distance(position, end.Position);
            travelledDistance = total - remaining;
            return total > 0 ? Math.Clamp(1 - remaining / total, 0, 1) : 0;
        }
        if (CourseTravelHandleMethod == CourseHandleMethod.Spline && Alive(LevelCourseSpline))
        {
            var parameter = LevelCourseSpline.NearestParameter(position);
            travelledDistance = LevelCourseSpline.DistanceAt(parameter);
            return parameter;
        }
        return 0;
    }

    public float CalculateCourseTravelledDistance(Vector3 position)
    {
        CalculateCoursePercentage(position, out var travelledDistance);
        return travelledDistance;
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        foreach (var tag in _levelTagSetup)
            LevelTagSet.Add(tag.ID);
        var blackboard = main.MainBlackboard();
        _levelEndPoint.Get(blackboard);
        _doorEndTrigger.Get(blackboard);
        _endAreaTrigger.Get(blackboard);
    }
}
