namespace Game;

/// <summary>Decides whether one body slot of a character is grounded, airborne, using an ability or disabled.</summary>
public abstract class BodySlotStateMachine : MoldedStateMachineComponent
{
    /// <summary>The id of the slot's ability usage data.</summary>
    [Serialized]
    private string _handledBodyPart;

    /// <summary>Must be one of the machine's other states; any other state would have no outgoing transition.</summary>
    [Serialized]
    private StateField _initialState = new();

    private AgentConditionData _agentConditionData;

    protected BodySlotStateMachine(string bodyPart) => _handledBodyPart = bodyPart;

    protected override StateField InitialState => _initialState;

    protected OrdynDisableReceiverDataSet DisableReceiver { get; private set; }

    protected AbilityUsageDataSet Usage { get; private set; }

    protected bool IsGrounded => _agentConditionData.IsGrounded;

    protected bool IsAbilityDesired =>
        Usage is { IsDesireUseAbility: true, IsBusyUsingAbility: false } && !DisableReceiver.IsDisabled;

    protected bool IsAbilityOver => !Usage.IsBusyUsingAbility || !Usage.CanUseAbilities;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        DisableReceiver = Main.GetDataSet<OrdynDisableReceiverDataSet>();
        Usage = Main.GetDataSet<AbilityUsageDataSet>(_handledBodyPart);
    }

    /// <summary>Adds the transitions back to the grounded or the airborne state.</summary>
    protected void AddReturn(StateField from, StateField grounded, StateField airborne, Func<bool> condition)
    {
        AddCallbackTransition(from, grounded, () => condition() && IsGrounded);
        AddCallbackTransition(from, airborne, () => condition() && !IsGrounded);
    }
}
