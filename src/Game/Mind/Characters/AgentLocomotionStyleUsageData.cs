/*
 * Holds the authored styles, the index of the one in use and the states that belong to it.
 * Initialization copies the authored list into Locomotions, so lookups by index work only after
 * that. Each current value is written through Change together with its own event, which lets other
 * code follow a switch of style without polling.
 */
namespace Game;

/// <summary>A character's indexed locomotion and equipment styles, and the states of the current one.</summary>
public sealed class AgentLocomotionStyleUsageData : MBDataSet, IValidatedContent
{
    /// <summary>Indexes must be unique.</summary>
    [Serialized]
    private List<LocomotionSetup> _locomotionSetups = [];

    /// <summary>The <see cref="LocomotionSetup.IDIndex"/> of the style in use.</summary>
    [Serialized]
    private int _currentLocomotionIndex;

    /// <summary>
    /// These states aren't serialized, so they are null until other code sets them.
    /// </summary>
    private MonoStateComponent? _currentBaseBodyGroundedState;
    private MonoStateComponent? _currentUpperBodyGroundedState;
    private MonoStateComponent? _currentEquipmentState;

    public event Action<IMainBehaviour, int, int>? onCurrentLocomotionIndexChanged;
    public event Action<
        IMainBehaviour,
        MonoStateComponent?,
        MonoStateComponent?
    >? onCurrentBaseBodyGroundedStateChanged;
    public event Action<
        IMainBehaviour,
        MonoStateComponent?,
        MonoStateComponent?
    >? onCurrentUpperBodyGroundedStateChanged;
    public event Action<IMainBehaviour, MonoStateComponent?, MonoStateComponent?>? onCurrentEquipmentStateChanged;

    public Dictionary<int, LocomotionSetup> Locomotions { get; } = [];

    /// <summary>
    /// The setter doesn't look the index up in Locomotions or update the three states below; code
    /// that switches styles has to do so.
    /// </summary>
    public int CurrentLocomotionIndex
    {
        get => _currentLocomotionIndex;
        set => Change(ref _currentLocomotionIndex, value, onCurrentLocomotionIndexChanged);
    }

    public MonoStateComponent? CurrentBaseBodyGroundedState
    {
        get => _currentBaseBodyGroundedState;
        set => Change(ref _currentBaseBodyGroundedState, value, onCurrentBaseBodyGroundedStateChanged);
    }

    public MonoStateComponent? CurrentUpperBodyGroundedState
    {
        get => _currentUpperBodyGroundedState;
        set => Change(ref _currentUpperBodyGroundedState, value, onCurrentUpperBodyGroundedStateChanged);
    }

    public MonoStateComponent? CurrentEquipmentState
    {
        get => _currentEquipmentState;
        set => Change(ref _currentEquipmentState, value, onCurrentEquipmentStateChanged);
    }

    /// <summary>
    /// Gives one error per repeated index, however often it occurs: indexes 0, 1, 1, 1 give a
    /// single error for 1.
    /// </summary>
    IEnumerable<ContentError> IValidatedContent.Validate() =>
        _locomotionSetups
            .GroupBy(static setup => setup.IDIndex)
            .Where(static same => same.Count() > 1)
            .Select(static same => new ContentError(
                $"there are several styles {same.Key}",
                nameof(LocomotionSetup.IDIndex),
                $"{same.Key}"
            ));

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // Add throws on a key that is already there, so a repeated index stops initialization
        // here; Validate reports the same condition as a content error.
        foreach (var setup in _locomotionSetups)
            Locomotions.Add(setup.IDIndex, setup);
    }

    /// <summary>
    /// As a struct it is copied into Locomotions, so later changes to a list element don't reach
    /// the dictionary.
    /// </summary>
    public record struct LocomotionSetup
    {
        /// <summary>The index by which skills and states select this style.</summary>
        [Serialized]
        public int IDIndex;

        /// <summary>Carries an <see cref="RQEquipmentStyle"/>.</summary>
        [Serialized]
        public SceneObject? StylePrefab;
    }
}
