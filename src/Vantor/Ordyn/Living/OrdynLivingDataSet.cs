namespace Vantor;

/// <summary>A main's life state, dying check, death style and death channel.</summary>
public class OrdynLivingDataSet : MBDataSet, ILivingDataSet
{
    /// <summary>Runs while the main is alive, and finishes when the main should die.</summary>
    [Serialized]
    private MonoStateComponent? _dyingCheck;

    [Serialized]
    private GenericKey? _livingTag;

    [Serialized]
    private bool _isDead;

    /// <summary>The template whose root state plays the death.</summary>
    [Serialized]
    private SceneObject? _dyingStylePrefab;

    [Serialized]
    private MBEventSignalContainer? _globalDeadEvent;

    public event Action<IMainBehaviour, MonoStateComponent?, MonoStateComponent?>? onDyingCheckChanged;

    public event Action<IMainBehaviour, bool, bool>? onIsDeadChanged;

    /// <summary>Raised on every write that leaves the main dead, even if it already was.</summary>
    public event Action? onIsDied;

    public event Action<IMainBehaviour, SceneObject?, SceneObject?>? onDyingStylePrefabChanged;

    public MonoStateComponent? DyingCheck
    {
        get => _dyingCheck;
        set
        {
            var old = _dyingCheck;
            _dyingCheck = value;
            if (!Differ(old, value))
                return;
            value?.InitializeFor(Main);
            onDyingCheckChanged?.Invoke(Main, old, value);
        }
    }

    public virtual bool ShouldDieTrigger { get; set; }

    public virtual bool IsDead
    {
        get => _isDead;
        set
        {
            Change(ref _isDead, value, onIsDeadChanged);
            if (_isDead)
                onIsDied?.Invoke();
        }
    }

    public virtual bool ShouldReviveTrigger { get; set; }

    public virtual bool IsAlive => !_isDead && !ShouldDieTrigger && !ShouldReviveTrigger;

    public SceneObject? DyingStylePrefab
    {
        get => _dyingStylePrefab;
        set
        {
            var old = _dyingStylePrefab;
            _dyingStylePrefab = value;
            if (Differ(old, value))
                onDyingStylePrefabChanged?.Invoke(Main, old, value);
        }
    }

    /// <summary>The global channel raised on death.</summary>
    public MBEventSignalContainer? GlobalDeadEvent => _globalDeadEvent;

    /// <summary>Marks the main as dead and raises the global death event.</summary>
    public void Die()
    {
        IsDead = true;
        if (Alive(_globalDeadEvent))
            _globalDeadEvent.Raise(Main);
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        MBDataSetRegistry<ILivingDataSet>.BindTo(main, this);
        if (Alive(_livingTag))
            main.Tags.Add(_livingTag.ID);
    }

    /// <summary>Destroyed objects count as null.</summary>
    private static bool Differ(EngineObject? old, EngineObject? now) => Alive(old) ? old != now : Alive(now);
}
