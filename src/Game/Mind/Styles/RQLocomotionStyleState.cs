/*
 * Runs a state that a subclass picks from the shared locomotion data, and keeps it in step with
 * that data. On entry or a mode change, the base class subscribes through SubscribeToData and then
 * calls Refresh; a change event calls Refresh again. AgentLocomotionStyleSelectionState supplies
 * the states.
 */
namespace Game;

/// <summary>Runs one of the three states of the character's current style, and swaps it when the style changes.</summary>
public abstract class RQLocomotionStyleState : LocomotionModeState
{
    private MonoStateComponent? _currentState;

    /// <summary>A label for display.</summary>
    public abstract string StyleType { get; }

    protected abstract MonoStateComponent? DesiredState { get; }

    /// <summary>
    /// Subclasses pass only how to add and remove the handler. The event's arguments are ignored,
    /// because Refresh reads DesiredState afresh.
    /// </summary>
    protected Subscription? SubscribeToStateChange(
        Action<AgentLocomotionStyleUsageData, Action<IMainBehaviour, MonoStateComponent?, MonoStateComponent?>> add,
        Action<AgentLocomotionStyleUsageData, Action<IMainBehaviour, MonoStateComponent?, MonoStateComponent?>> remove
    ) => this.Subscribe(LocomotionData, add, remove, (s, _, _, _) => s.Refresh());

    protected override void Refresh()
    {
        // The old state is left before the new one is entered. A change from A to B calls A with
        // false, then B with true; if B is null, nothing runs afterwards.
        ExitCurrent();
        _currentState = DesiredState;
        _currentState?.CheckoutIf(Main, true);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        ExitCurrent();
    }

    /// <summary>
    /// Clears the field before leaving the state, so a nested call finds null and does not leave it
    /// twice.
    /// </summary>
    private void ExitCurrent()
    {
        (var left, _currentState) = (_currentState, null);
        left?.CheckoutIf(Main, false);
    }
}

/// <summary>
/// DesiredState and the subscribed event must concern the same slot, or a change of the state would
/// go unnoticed.
/// </summary>
public sealed class BaseBodyGroundedLocomotionStyleState : RQLocomotionStyleState
{
    public override string StyleType => "BaseBody Grounded style";

    protected override MonoStateComponent? DesiredState => LocomotionData.CurrentBaseBodyGroundedState;

    protected override Subscription? SubscribeToData() =>
        SubscribeToStateChange(
            (d, h) => d.onCurrentBaseBodyGroundedStateChanged += h,
            (d, h) => d.onCurrentBaseBodyGroundedStateChanged -= h
        );
}

public sealed class UpperBodyGroundedLocomotionStyleState : RQLocomotionStyleState
{
    public override string StyleType => "Upper Body Style";

    protected override MonoStateComponent? DesiredState => LocomotionData.CurrentUpperBodyGroundedState;

    protected override Subscription? SubscribeToData() =>
        SubscribeToStateChange(
            (d, h) => d.onCurrentUpperBodyGroundedStateChanged += h,
            (d, h) => d.onCurrentUpperBodyGroundedStateChanged -= h
        );
}

public sealed class EquipmentStyleState : RQLocomotionStyleState
{
    public override string StyleType => "Equipment style";

    protected override MonoStateComponent? DesiredState => LocomotionData.CurrentEquipmentState;

    protected override Subscription? SubscribeToData() =>
        SubscribeToStateChange(
            (d, h) => d.onCurrentEquipmentStateChanged += h,
            (d, h) => d.onCurrentEquipmentStateChanged -= h
        );
}
