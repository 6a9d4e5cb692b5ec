/*
 * Orders the steps that bring a level in: the starting state, then the unload state if a level is
 * marked as loaded, then the load state. Initialize wires these transitions, and two callbacks
 * choose the branch once the starting state has finished. While the machine is entered it listens
 * for the load state's finish, which finishes the machine as well.
 */
namespace Vantor;

/// <summary>Runs the starting state, marks the current level as unloaded if there is one, and loads the next.</summary>
public sealed class Main_GameModeLoadFSM : StateMachineComponent
{
    [Serialized]
    private VarField<boolCVK, bool> _isLevelLoaded = new();

    [Serialized]
    private StateField _startingState = new();

    [Serialized]
    private StateField _unloadState = new();

    [Serialized]
    private StateField _loadState = new();

    private readonly Action<IActorState> _onLoadStateFinished;

    public Main_GameModeLoadFSM() => _onLoadStateFinished = OnLoadStateFinished;

    public override void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        // The transitions are added only while the machine is uninitialized, since a repeated call
        // would add them again. The state fields are initialized first because the transitions
        // take their State.
        if (!IsInitialized)
        {
            _startingState.InitializeIfNeedsInitialize(scriptableObjectPool);
            _unloadState.InitializeIfNeedsInitialize(scriptableObjectPool);
            _loadState.InitializeIfNeedsInitialize(scriptableObjectPool);
            AddCallbackTransition(_startingState.State, _unloadState.State, IsCurrentlyGameModeLevelLoaded);
            AddCallbackTransition(_startingState.State, _loadState.State, IsCurrentlyGameModeLevelNotLoaded);
            StateMachine.AddFinishTransition(_unloadState.State, _loadState.State);
        }
        base.Initialize(scriptableObjectPool);
    }

    /// <summary>
    /// This and the next condition differ only in the flag, so they never hold together: true leads
    /// through the unload state to the load state, false directly to the load state.
    /// </summary>
    public bool IsCurrentlyGameModeLevelLoaded() => _startingState.State.IsFinished && _isLevelLoaded.Value;

    public bool IsCurrentlyGameModeLevelNotLoaded() => _startingState.State.IsFinished && !_isLevelLoaded.Value;

    protected override void OnInitializeWithData(ActorStateMachineData data)
    {
        base.OnInitializeWithData(data);
        data.Bindings = [];
        data.InitialState = _startingState.State;
    }

    protected override void OnGetVariablesFromActor()
    {
        base.OnGetVariablesFromActor();
        _isLevelLoaded.Get(VariableBlackboard);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _loadState.State.onStateFinish += _onLoadStateFinished;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        _loadState.State.onStateFinish -= _onLoadStateFinished;
    }

    private void OnLoadStateFinished(IActorState state) => FinishIfNot();
}
