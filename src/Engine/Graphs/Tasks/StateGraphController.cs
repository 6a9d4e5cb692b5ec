/*
 * Runs one named state at a time: each update advances the current state's actions, then takes the
 * first transition that is ready. Enter and Exit set the current state and also enable and disable
 * its conditions, so these stay in step. Actions and conditions can run arbitrary code, so Run is
 * captured before they are called and compared afterwards; once it differs, the remaining work
 * belongs to an old run and is dropped.
 */
namespace Engine;

/// <summary>Owns and runs a state graph. It begins in the first state and takes at most one transition a frame.</summary>
public sealed class StateGraphController : GraphOwner, ICheckedContent
{
    [Serialized]
    private Dictionary<string, GraphState> _states = [];

    private GraphState? _current;

    /// <summary>Null while the graph is stopped.</summary>
    public string? CurrentState { get; private set; }

    string? ICheckedContent.ContentError =>
        _states
            .SelectMany(state => state.Value.Transitions, (state, transition) => (From: state.Key, transition.To))
            .Where(transition => !_states.ContainsKey(transition.To))
            .Select(transition => $"{transition.From} leads to {transition.To}, but there is no such state")
            .FirstOrDefault();

    private protected override void OnInitialize()
    {
        foreach (var state in _states.Values)
        {
            // Enter indexes _states without a check, so transitions to missing names must go
            // before the graph starts.
            state.Transitions.RemoveAll(transition => !_states.ContainsKey(transition.To));
            state.Transitions.ForEach(transition => transition.When?.Attach(this));
            state.Actions.ForEach(action => action.Attach(this));
        }
    }

    private protected override void OnStart()
    {
        // The start state is the first key in the dictionary's order; an empty graph starts
        // without a current state.
        if (_states.Count > 0)
            Enter(_states.Keys.First());
    }

    private protected override void OnUpdate()
    {
        if (_current is not { } state)
            return;
        var run = Run;
        // Stays true for a state without actions, whose unconditional transition is therefore
        // taken on its first update.
        var isFinished = true;
        foreach (var action in state.Actions)
        {
            Boundary.Run(action, static action => action.Update());
            // Read after the update, so an action that ends in this frame already counts as
            // finished.
            isFinished &= action.Status != ActionStatus.Running;
        }
        foreach (var transition in state.Transitions)
        {
            if (run != Run || !(transition.When?.Check() ?? isFinished))
                continue;
            Exit();
            // Interrupting the actions in Exit may change the run, and then the target must not be
            // entered.
            if (run == Run)
                Enter(transition.To);
            return;
        }
    }

    private protected override void OnPause() => _current?.Actions.ForEach(static action => action.Pause());

    private protected override void OnStop() => Exit();

    private void Enter(string name)
    {
        var (state, run) = (_states[name], Run);
        (_current, CurrentState) = (state, name);
        // Enable the conditions first, so that they catch events that the actions raise immediately.
        foreach (var transition in state.Transitions)
            transition.When?.SetEnabled(true);
        // An action that changes the run keeps the later ones from starting.
        foreach (var action in state.Actions)
            if (run == Run)
                Boundary.Run(action, static action => action.Execute());
    }

    private void Exit()
    {
        // The state is cleared before any call below, so a nested Exit returns here and nothing is
        // interrupted twice.
        if (_current is not { } state)
            return;
        (_current, CurrentState) = (null, null);
        foreach (var transition in state.Transitions)
            transition.When?.SetEnabled(false);
        foreach (var action in state.Actions)
            Boundary.Run(action, static action => action.Interrupt());
    }
}
