/*
 * Resolves a serialized reference to a state when State is first read. Find runs once and may
 * replace the component; the choice between asset and component and the alive check are repeated
 * on each read. A component that is destroyed later therefore also gives way to the cached
 * EmptyState.
 */
namespace Vantor;

/// <summary>References a state directly or through a one-time lookup. Falls back to an empty state.</summary>
public class VantState
{
    [Serialized]
    private MonoStateComponent? _monoState;

    [Serialized]
    private StateType _stateType;

    [Serialized]
    private MonoStateFindMethod _monoStateFindMethod;

    [Serialized]
    private EmptyStateType _emptyStateType;

    [Serialized]
    private ActorState? _assetState;

    [Serialized]
    private string _stateKey = "";

    /// <summary>The object to search when finding the state by key or by transform.</summary>
    [Serialized]
    private Transform? _transform;

    [Serialized]
    private string _emptyStateName = "";

    private bool _wasMonoStateRetrievedBefore;
    private DirezizEmptyState? _emptyState;

    public IActorState State
    {
        get
        {
            if (!_wasMonoStateRetrievedBefore)
                Find();
            IActorState? state = _stateType == StateType.AssetState ? _assetState : _monoState;
            return Alive(state) ? state : EmptyState;
        }
    }

    public DirezizEmptyState EmptyState =>
        _emptyState ??= new(_emptyStateType == EmptyStateType.FinishSelfImmediately, _emptyStateName);

    public void InitializeIfNeedsInitialize(IScriptableObjectPool? soPool) =>
        State.TryInitializeIfInitializedSubState(soPool);

    private void Find()
    {
        // Set before the search, so that a failed search is not repeated either.
        _wasMonoStateRetrievedBefore = true;
        if (!Alive(_transform))
            return;
        // The lookups treat a miss differently: by transform, the result overwrites _monoState
        // even if it is null, while by key the serialized component is kept.
        if (_monoStateFindMethod == MonoStateFindMethod.Transform)
            _monoState = _transform.GetComponent<MonoStateComponent>();
        else if (_monoStateFindMethod == MonoStateFindMethod.Key)
            _monoState = StateField.FindByKey(_transform, _stateKey) ?? _monoState;
    }
}
