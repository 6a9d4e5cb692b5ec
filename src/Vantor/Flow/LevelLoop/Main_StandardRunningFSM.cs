/*
 * Chains the load state and the game mode state, starting with the load state. By default the
 * finish of each leads to the other, so levels follow one another without end. With the finish
 * flag set, the way back is left out, and the machine finishes together with the game mode state.
 */
namespace Vantor;

/// <summary>Loads and runs levels in an endless loop.</summary>
public sealed class Main_StandardRunningFSM : StateMachineComponent
{
    [Serialized]
    private StateField _loadGameModeState = new();

    [Serialized]
    private StateField _gameModeState = new();

    /// <summary>Finishes after one level instead of loading the next.</summary>
    [Serialized]
    private bool _finishWhenGameModeStateFinishes;

    private readonly Action<IActorState> _onGameModeStateFinish;

    public Main_StandardRunningFSM() => _onGameModeStateFinish = OnGameModeStateFinish;

    public override void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        // The finish flag is read here and again on entry and exit. Changing it after
        // initialization would leave the machine with both the way back and the finish listener,
        // or with neither.
        if (!IsInitialized)
        {
            _loadGameModeState.InitializeIfNeedsInitialize(scriptableObjectPool);
            _gameModeState.InitializeIfNeedsInitialize(scriptableObjectPool);
            StateMachine.AddFinishTransition(_loadGameModeState.State, _gameModeState.State);
            if (!_finishWhenGameModeStateFinishes)
                StateMachine.AddFinishTransition(_gameModeState.State, _loadGameModeState.State);
        }
        base.Initialize(scriptableObjectPool);
    }

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        data.Bindings = [];
        data.InitialState = _loadGameModeState.State;
    }

    /// <summary>
    /// The listener is needed only when no transition leads out of the game mode state.
    /// </summary>
    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        if (_finishWhenGameModeStateFinishes)
            _gameModeState.State.onStateFinish += _onGameModeStateFinish;
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_finishWhenGameModeStateFinishes)
            _gameModeState.State.onStateFinish -= _onGameModeStateFinish;
    }

    private void OnGameModeStateFinish(IActorState state) => FinishIfNot();
}
