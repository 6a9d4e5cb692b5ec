/*
 * Publishes the equipment, base body and upper body states of a pooled style instance in the
 * shared locomotion data, where the RQLocomotionStyleState subclasses listen for changes. The base
 * class calls Refresh on entry and when the mode changes, and SubscribeToData adds a call when the
 * current index changes. The instance is held until the next Refresh or the exit.
 */
namespace Game;

/// <summary>Takes the selected style from the pool and publishes its states. Enter it before the states that run them.</summary>
public sealed class AgentLocomotionStyleSelectionState : LocomotionModeState
{
    [Serialized]
    private MonoStateComponent? _defaultBaseBodyGroundedState;

    [Serialized]
    private MonoStateComponent? _defaultUpperBodyGroundedState;

    [Serialized]
    private MonoStateComponent? _defaultEquipmentState;

    private SceneObject? _currentInstance;

    protected override Subscription? SubscribeToData() =>
        this.Subscribe(
            LocomotionData,
            (d, h) => d.onCurrentLocomotionIndexChanged += h,
            (d, h) => d.onCurrentLocomotionIndexChanged -= h,
            (AgentLocomotionStyleSelectionState s, IMainBehaviour _, int _, int _) => s.Refresh()
        );

    protected override void Refresh()
    {
        // The old instance goes back before another is taken, so this state never holds two.
        ReturnStyle();
        var data = LocomotionData;
        if (data.Locomotions.GetValueOrDefault(data.CurrentLocomotionIndex).StylePrefab is { } template)
            _currentInstance = GOPool?.Retrieve(template);
        // Without a prefab or a pool the instance stays null, and the states come from the default
        // fields. A style that fills only some slots gets defaults for the rest.
        var style = _currentInstance?.GetComponent<RQEquipmentStyle>();
        data.CurrentEquipmentState = Initialized(style?.Equipment ?? _defaultEquipmentState);
        data.CurrentBaseBodyGroundedState = Initialized(
            style?.BaseBodyGroundedMovement ?? _defaultBaseBodyGroundedState
        );
        data.CurrentUpperBodyGroundedState = Initialized(
            style?.UpperBodyGroundedMovement ?? _defaultUpperBodyGroundedState
        );
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        ReturnStyle();
    }

    private MonoStateComponent? Initialized(MonoStateComponent? state)
    {
        state.InitializeFor(Main);
        return state;
    }

    private void ReturnStyle()
    {
        // A destroyed instance is only forgotten, not returned.
        if (Alive(_currentInstance))
            _currentInstance.GetComponent<ISceneObjectPoolMember>()?.ReturnPool();
        _currentInstance = null;
    }
}
