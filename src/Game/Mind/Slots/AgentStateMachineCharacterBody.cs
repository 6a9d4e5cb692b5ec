/*
 * Declares the transitions among the grounded, airborne, ability and disabled states, built on
 * conditions from the base class. Leaving the ability or disabled state goes through a pair of
 * transitions that picks grounded or airborne by IsGrounded. The enter subscribes to changes of
 * the disable flag, so that the machine is evaluated as soon as it flips.
 */
namespace Game;

/// <summary>The base body's slot. It starts abilities only on the ground, and reacts to a disable at once.</summary>
public sealed class AgentStateMachineCharacterBody() : BodySlotStateMachine("BaseBody")
{
    private const string DisableImmuneTag = "DisableImmune";

    [Serialized]
    private StateField _airborne = new();

    [Serialized]
    private StateField _grounded = new();

    [Serialized]
    private StateField _ability = new();

    [Serialized]
    private StateField _disabled = new();

    /// <summary>
    /// The tag cancels a disable unless the receiver overrides it: a disabled body with the tag
    /// counts as disabled only while IsImmunityOverridden is true.
    /// </summary>
    private bool IsDisabled =>
        DisableReceiver.IsDisabled && (!Main.ContainsTag(DisableImmuneTag) || DisableReceiver.IsImmunityOverridden);

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_airborne, _grounded, () => IsGrounded);
        AddCallbackTransition(_grounded, _airborne, () => !IsGrounded);
        // IsAbilityDesired tests the receiver's own flag, so an immune body starts no ability
        // while that flag is set.
        AddCallbackTransition(_grounded, _ability, () => IsAbilityDesired && Usage.CanUseAbilities && IsGrounded);
        AddReturn(_ability, _grounded, _airborne, () => IsAbilityOver);
        AddReturn(_disabled, _grounded, _airborne, () => !IsDisabled);
        AddAnyCallbackTransition(_disabled, () => IsDisabled);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        this.Subscribe(
            DisableReceiver,
            (d, h) => d.onIsDisabledChanged += h,
            (d, h) => d.onIsDisabledChanged -= h,
            (AgentStateMachineCharacterBody s, IMainBehaviour _, bool _, bool _) => s.Evaluate()
        );
    }
}
