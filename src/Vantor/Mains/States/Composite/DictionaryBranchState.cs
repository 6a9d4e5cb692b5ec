/*
 * Maps string keys to sub-states and follows a variable that holds the current key. OnInitialize
 * fills the map, InitialState looks up the first sub-state, and each reported key change goes
 * through Follow to the base class, which exits the old sub-state before it enters the new one. A
 * sub-state that finishes does not finish this state here.
 */
namespace Vantor;

/// <summary>Runs the state selected by a string variable.</summary>
public class DictionaryBranchState : BranchMonoStateComponent
{
    [Serialized]
    private List<StateFieldSetup> _setup = [];

    [Serialized]
    private VarField<stringCVK, string> _currentKey = new();

    private readonly Dictionary<string, StateField> _states = [];
    private readonly VariableSubscriptions<string> _keyChanges;

    public DictionaryBranchState() => _keyChanges = new(_ => Follow());

    protected override IActorState? InitialState => Find(_currentKey.Value);

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        foreach (var entry in _setup)
        {
            entry.State.InitializeIfNeedsInitialize(pool);
            // If two entries share a key, the later one replaces the earlier in the map, though
            // both are initialized.
            _states[entry.Key] = entry.State;
        }
    }

    protected override void OnGetVariablesFromBBMain()
    {
        base.OnGetVariablesFromBBMain();
        _currentKey.Get(VariableBlackboard);
    }

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _keyChanges.Subscribe(_currentKey.Variable);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _keyChanges.UnsubscribeAll();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (IsRunning)
            _currentState?.UpdateDataRecursively(main);
    }

    /// <summary>Reads the newest key, because a sub-state may change it again while it enters.</summary>
    private void Follow()
    {
        // For an unknown or null key Find logs an error and returns null, so the current sub-state
        // keeps running. At the start the same result means that no sub-state is entered.
        if (Find(_currentKey.Value) is { } state)
            SwitchStateIfNotEntered(state);
    }

    private IActorState? Find(string? key)
    {
        if (key is not null && _states.TryGetValue(key, out var field))
            return field.State;
        Log.Error($"{Name} has no state for \"{key}\".", this);
        return null;
    }

    public record struct StateFieldSetup
    {
        [Serialized]
        public string Key;

        [Serialized]
        public StateField State;
    }
}
