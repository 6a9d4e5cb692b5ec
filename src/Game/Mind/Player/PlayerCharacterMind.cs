namespace Game;

/// <summary>Switches the mind between its outside and inside-host states.</summary>
public sealed class PlayerCharacterMind : MoldedStateMachineComponent
{
    /// <summary>Must be one of the two states below; any other state would have no outgoing transition.</summary>
    [Serialized]
    private StateField _initialState = new();

    [Serialized]
    private StateField _insideHost = new();

    [Serialized]
    private StateField _outside = new();

    private RQPlayerDataSet _playerCharacterData;

    protected override StateField InitialState => _initialState;

    protected override void OnRequireAddTransitions()
    {
        AddCallbackTransition(_outside, _insideHost, () => _playerCharacterData.InsideHost);
        AddCallbackTransition(_insideHost, _outside, () => !_playerCharacterData.InsideHost);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _playerCharacterData = Main.GetDataSet<RQPlayerDataSet>();
        Main.GetDataSet<AgentConditionData>().Occupied = true;
    }
}
