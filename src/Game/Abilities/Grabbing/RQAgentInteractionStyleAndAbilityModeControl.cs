/*
 * Matches a character's locomotion style and the ability mode of its two body slots to whether it
 * holds an object. A change of the held object is applied at once if both slots are idle.
 * Otherwise a flag marks each busy slot, and the switch is made when a marked slot reports that it
 * is free.
 */
namespace Game;

/// <summary>Switches to the interaction style and abilities while an object is held. A running ability ends first.</summary>
public sealed class RQAgentInteractionStyleAndAbilityModeControl : MonoStateComponent
{
    [Serialized]
    private string _defaultLocomotionMode = "LocomotionStyle";

    [Serialized]
    private string _interactionLocomotionMode = "InteractionStyle";

    [Serialized]
    private string _defaultAbilityMode = "Skill";

    [Serialized]
    private string _interactionAbilityMode = "Interaction";

    [Serialized]
    private VarField<stringCVK, string> _locomotionMode = new();

    private ObjectGrabberDataSet _grabDataSet;
    private AbilityUsageDataSet _baseBody;
    private AbilityUsageDataSet _upperBody;
    /// <summary>
    /// Set while a switch is pending because the base body was busy; UpdateModes clears it.
    /// </summary>
    private bool _delayedBecauseBaseBody;
    private bool _delayedBecauseUpperBody;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _grabDataSet = Main.GetDataSet<ObjectGrabberDataSet>();
        _baseBody = RQAttributes.GetBaseBodyAbilityUsage(Main);
        _upperBody = RQAttributes.GetUpperBodyAbilityUsage(Main);
        _locomotionMode.Get(VariableBlackboard);
        // A switch left pending when the state was last active must not carry over.
        _delayedBecauseBaseBody = _delayedBecauseUpperBody = false;
        this.Subscribe(
            _grabDataSet,
            (d, h) => d.onGrabbedObjectChanged += h,
            (d, h) => d.onGrabbedObjectChanged -= h,
            (RQAgentInteractionStyleAndAbilityModeControl s, IMainBehaviour _, IMainBehaviour? _, IMainBehaviour? _) =>
                s.OnGrabbedObjectChanged()
        );
        // The flag is read when the event fires, not when the subscription is made, so the handler
        // sees whether a switch is pending at that moment.
        Watch(_baseBody, (s, _, _, isBusy) => s.OnBusyChanged(isBusy, s._delayedBecauseBaseBody));
        Watch(_upperBody, (s, _, _, isBusy) => s.OnBusyChanged(isBusy, s._delayedBecauseUpperBody));
    }

    private void Watch(
        AbilityUsageDataSet slot,
        Action<RQAgentInteractionStyleAndAbilityModeControl, IMainBehaviour, bool, bool> handler
    ) =>
        this.Subscribe(
            slot,
            (d, h) => d.onIsBusyUsingAbilityChanged += h,
            (d, h) => d.onIsBusyUsingAbilityChanged -= h,
            handler
        );

    private void OnGrabbedObjectChanged()
    {
        // Or-ing keeps a mark set by an earlier change that is still pending.
        _delayedBecauseBaseBody |= _baseBody.IsBusyUsingAbility;
        _delayedBecauseUpperBody |= _upperBody.IsBusyUsingAbility;
        if (!_delayedBecauseBaseBody && !_delayedBecauseUpperBody)
            UpdateModes();
    }

    private void OnBusyChanged(bool isBusy, bool wasWaitedFor)
    {
        // A slot that becomes free with no pending mark changes nothing, so ordinary ability use
        // leaves the modes alone.
        if (!isBusy && wasWaitedFor)
            UpdateModes();
    }

    private void UpdateModes()
    {
        _delayedBecauseBaseBody = _delayedBecauseUpperBody = false;
        // Read now, not remembered from the event. If an object is grabbed during a base body
        // ability and dropped before it ends, the default modes are what gets applied.
        var isHolding = _grabDataSet.GrabbedObject is not null;
        _locomotionMode.Value = isHolding ? _interactionLocomotionMode : _defaultLocomotionMode;
        _baseBody.AbilityMode = _upperBody.AbilityMode = isHolding ? _interactionAbilityMode : _defaultAbilityMode;
    }
}
