/*
 * Moves a phone booth between empty, occupied and ringing through conditions on two data sets of
 * its main. Ringing can only be entered from occupied, and it lasts until PhoneRinging is false,
 * which PhoneRingingState sees to when its clip ends. Whether the booth is still occupied then
 * decides the next state.
 */
namespace Game;

/// <summary>A booth finishes ringing even if the player leaves in the meantime.</summary>
public sealed class PhoneBoothStateMachine : MoldedStateMachineComponent
{
    [Serialized]
    private StateField _occupied = new();

    [Serialized]
    private StateField _notOccupied = new();

    [Serialized]
    private StateField _phoneRinging = new();

    [Serialized]
    private VantDataSetGetter<PhoneBoothDataSet> _phoneBoothData = new();

    private AgentConditionData _agentConditionData;

    protected override StateField InitialState => _notOccupied;

    private bool Occupied => _agentConditionData.Occupied;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_occupied, _notOccupied, () => !Occupied);
        AddCallbackTransition(_notOccupied, _occupied, () => Occupied);
        AddCallbackTransition(_occupied, _phoneRinging, () => _phoneBoothData.Data.PhoneRinging);
        // Occupied tells this exit from the next one, so just one of the two can hold once the
        // ringing is over.
        AddCallbackTransition(_phoneRinging, _occupied, () => Occupied && !_phoneBoothData.Data.PhoneRinging);
        AddCallbackTransition(_phoneRinging, _notOccupied, () => !Occupied && !_phoneBoothData.Data.PhoneRinging);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _agentConditionData = Main.GetDataSet<AgentConditionData>();
        _phoneBoothData.GetDataSet(Main);
    }
}
