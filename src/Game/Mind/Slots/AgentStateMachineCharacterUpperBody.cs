/*
 * Moves the upper body between grounded, airborne, ability and disabled using the base class's
 * conditions. No transition leads from the ability state to airborne merely because the ground is
 * lost, so a running ability continues in the air. The enter subscribes to changes of
 * CanUseAbilities, which gates both the start from grounded and the end of an ability.
 */
namespace Game;

/// <summary>The upper body's slot. It ignores disable immunity, and may start an ability straight out of a disable.</summary>
public sealed class AgentStateMachineCharacterUpperBody() : BodySlotStateMachine("UpperBody")
{
    [Serialized]
    private StateField _groundedState = new();

    [Serialized]
    private StateField _airborneState = new();

    [Serialized]
    private StateField _disabledState = new();

    [Serialized]
    private StateField _ability = new();

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_groundedState, _ability, () => IsAbilityDesired && Usage.CanUseAbilities);
        // Losing CanUseAbilities ends the ability state too, even while the usage data is still
        // busy.
        AddReturn(_ability, _groundedState, _airborneState, () => IsAbilityOver);
        AddCallbackTransition(_groundedState, _airborneState, () => !IsGrounded);
        AddCallbackTransition(_airborneState, _groundedState, () => IsGrounded);
        // IsAbilityDesired is false during a disable, so this can pass only once the disable has
        // ended, under the same condition as the returns below.
        AddCallbackTransition(_disabledState, _ability, () => IsAbilityDesired);
        AddReturn(_disabledState, _groundedState, _airborneState, () => !DisableReceiver.IsDisabled);
        AddAnyCallbackTransition(_disabledState, () => DisableReceiver.IsDisabled);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            Usage,
            (d, h) => d.onCanUseAbilitiesChanged += h,
            (d, h) => d.onCanUseAbilitiesChanged -= h,
            (AgentStateMachineCharacterUpperBody s, IMainBehaviour _, bool _, bool _) => s.Evaluate()
        );
    }
}
