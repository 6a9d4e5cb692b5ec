/*
 * Checks the actor state machine: which transition wins, when a state change takes effect, and
 * that no state is left running afterwards. Tests share one machine and three recording states
 * whose enter and exit hooks can call back into the machine. Transitions are registered, the
 * machine is initialized with its bindings and the pool, and only then started with an actor.
 * Later tests run the same logic through a component that evaluates at intervals and through a
 * state that contains a machine of its own.
 */
namespace Tests;

public sealed class ActorStateMachineTests : EngineTest
{
    private readonly OrdynMain _main;
    private readonly GeneralScriptableObjectPool _pool;
    private readonly ActorStateMachine _machine = new();
    private readonly RecordingState _a;
    private readonly RecordingState _b;
    private readonly RecordingState _c;
    /// <summary>
    /// Holds each change as "from&gt;to". A start has no previous state, so starting in A is
    /// recorded as "&gt;A".
    /// </summary>
    private readonly List<string> _changes = [];

    public ActorStateMachineTests()
    {
        (_a, _b, _c) = (RecordingState.Named("A"), RecordingState.Named("B"), RecordingState.Named("C"));
        _main = new SceneObject("Main").AddComponent<OrdynMain>();
        _pool = new SceneObject("Pool").AddComponent<GeneralScriptableObjectPool>();
        _machine.onStateTransition += (from, to, _) => _changes.Add($"{from?.Name}>{to.Name}");
    }

    /// <summary>Each digit is a kind of transition whose condition is true; the first one wins.</summary>
    [Theory]
    [InlineData("any callback", "12345")]
    [InlineData("callback", "2345")]
    [InlineData("superseding any asset", "345")]
    [InlineData("asset", "45")]
    [InlineData("any asset", "5")]
    public void Transitions_are_taken_in_priority_order(string expected, string holding)
    {
        var targets = new Dictionary<char, RecordingState>
        {
            ['1'] = RecordingState.Named("any callback"),
            ['2'] = RecordingState.Named("callback"),
            ['3'] = RecordingState.Named("superseding any asset"),
            ['4'] = RecordingState.Named("asset"),
            ['5'] = RecordingState.Named("any asset"),
        };
        // Conditions hold only while A is current, so once one transition is taken the others turn
        // false and the machine comes to rest in the winner.
        bool IsTrue(char kind) => holding.Contains(kind) && _machine.CurrentState == (IActorState)_a;
        _machine.AddCallbackTransition(new() { Callback = () => IsTrue('1'), ToState = targets['1'] });
        _machine.AddCallbackTransition(
            new()
            {
                Callback = () => IsTrue('2'),
                FromState = _a,
                ToState = targets['2'],
            }
        );
        // The general binding for '5' is listed before the one for '4', which leaves from A, yet
        // '4' must win. The order therefore comes from the kind of transition and not from its
        // place in this list.
        _machine.Initialize(
            [
                Bind(null, targets['3'], new ConditionTransition { Condition = () => IsTrue('3') }, supersede: true),
                Bind(null, targets['5'], new ConditionTransition { Condition = () => IsTrue('5') }),
                Bind(_a, targets['4'], new ConditionTransition { Condition = () => IsTrue('4') }),
            ],
            _pool
        );

        // Start evaluates transitions itself, so the change away from A is expected without a
        // separate call.
        _machine.Start(_main, _a);

        Assert.Equal([">A", "A>" + expected], _changes);
        Assert.Equal(expected, _machine.CurrentState!.Name);
    }

    [Fact]
    public void On_finish_rule_blocks_later_transitions_until_the_state_finishes()
    {
        var evaluations = 0;
        // B finishes as soon as it is entered, so the machine can move on to C within the same
        // evaluation.
        _b.WhenEntered = self => self.FinishIfNot();
        _machine.AddFinishTransition(_b, _c);
        _machine.Initialize(
            [
                ActorStateBinding.OnFinish(_a, _b),
                Bind(
                    _a,
                    _c,
                    new ConditionTransition
                    {
                        Condition = () =>
                        {
                            evaluations++;
                            return false;
                        },
                    }
                ),
            ],
            _pool
        );

        _machine.Start(_main, _a);
        _machine.EvaluateTransitions();
        // The finish rule comes first in the list and A has not finished, so the condition behind
        // it must not even be called.
        Assert.Equal(0, evaluations);

        _a.FinishIfNot();
        _machine.EvaluateTransitions();
        Assert.Equal([">A", "A>B", "B>C"], _changes);
        // Going back to B finishes it again on entry, so the machine ends up in C once more.
        _machine.SetState(_b);
        Assert.Equal("C", _machine.CurrentState!.Name);
        _machine.Finish();
        Assert.False(_a.IsRunning || _b.IsRunning || _c.IsRunning || _machine.IsRunning);
    }

    [Theory]
    [InlineData(true, "A")]
    [InlineData(false, "B")]
    public void Disallowed_reentry_blocks_only_later_any_state_callbacks(bool fromAny, string expected)
    {
        // This first transition leads from A to A, which DisallowReenter forbids. As an any-state
        // callback it also stops the search, so the one to B is not reached and A stays. As a
        // callback from A it is skipped and B is taken.
        _machine.AddCallbackTransition(Callback(fromAny ? null : _a, _a));
        _machine.AddCallbackTransition(Callback(fromAny ? null : _a, _b));
        _machine.Initialize([], _pool);

        _machine.Start(_main, _a);

        Assert.Equal(expected, _machine.CurrentState!.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Transition_added_or_removed_by_a_condition_counts_from_the_next_evaluation(bool fromAny)
    {
        var from = fromAny ? null : _a;
        var isAdded = false;
        var toB = Callback(from, _b);
        // The callback below removes this very object, so the variable has to exist before the
        // lambda captures it.
        CallbackTransitionInfo once = null!;
        once = Callback(from, _c) with
        {
            Callback = () =>
            {
                // The callback edits the list that is being evaluated. The added transition is
                // always true, so staying in A after this pass shows that it was not yet
                // considered.
                _machine.RemoveCallbackTransition(once);
                _machine.AddCallbackTransition(toB);
                isAdded = true;
                return false;
            },
        };
        _machine.Initialize([], _pool);
        _machine.Start(_main, _a);
        // Added after Start, because Start evaluates too and would otherwise use up the callback
        // before the checked call.
        _machine.AddCallbackTransition(once);

        _machine.EvaluateTransitions();
        Assert.Equal((true, "A"), (isAdded, _machine.CurrentState!.Name));
        _machine.EvaluateTransitions();
        // In the any-state case the transition to B still holds once B is current. DisallowReenter
        // keeps it from entering B again and again.
        Assert.Equal("B", _machine.CurrentState.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Condition_can_finish_the_machine_or_change_its_state(bool finishes)
    {
        var isArmed = false;
        _machine.Initialize(
            [.. Enumerable.Repeat(Bind(_a, _b, new ConditionTransition { Condition = Act }), 2)],
            _pool
        );
        _machine.Start(_main, _a);
        // Start already evaluates the condition, so it is armed only afterwards.
        isArmed = true;

        _machine.EvaluateTransitions();

        Assert.Equal(finishes ? null : _c, _machine.CurrentState);
        Assert.Equal((false, !finishes), (_a.IsRunning, _c.IsRunning));

        bool Act()
        {
            if (!isArmed)
                return false;
            // Disarmed before acting, so that an evaluation caused by the state change does not
            // act again.
            isArmed = false;
            if (finishes)
                _machine.Finish();
            else
                _machine.SetState(_c);
            // Returns true although the machine has already finished or moved to C. That outdated
            // answer must not carry it on to B.
            return true;
        }
    }

    [Fact]
    public void Transition_loop_stops_with_an_error()
    {
        // A leads to B and B back to A, both always true, so evaluation would never settle by
        // itself. The machine must give up with a single error and keep exactly one of the two
        // states running.
        _machine.AddCallbackTransition(Callback(_a, _b));
        _machine.AddCallbackTransition(Callback(_b, _a));
        _machine.Initialize([], _pool);

        _machine.Start(_main, _a);

        Assert.Single(ExpectedErrors());
        Assert.True(_machine.IsRunning && _machine.CurrentState!.IsRunning);
        Assert.True(_a.IsRunning ^ _b.IsRunning);
    }

    [Fact]
    public void State_change_requested_during_exit_is_deferred_until_the_next_state_is_entered()
    {
        _machine.Initialize([], _pool);
        _machine.Start(_main, _a);
        // The request for C arrives while A is being left for B. B is entered first and C follows,
        // which gives "A>B" and then "B>C".
        _a.WhenExited = () => _machine.SetState(_c);
        _machine.SetState(_b);
        Assert.Equal([">A", "A>B", "B>C"], _changes);

        // Finishing while C is being left cancels the change under way, so B must not be running
        // afterwards.
        _c.WhenExited = _machine.Finish;
        _machine.SetState(_b);
        Assert.False(_a.IsRunning || _b.IsRunning || _c.IsRunning || _machine.IsRunning);

        // Covers a finish from inside the entry of the very first state, while Start is still on
        // the stack.
        _b.WhenEntered = _ => _machine.Finish();
        _machine.Start(_main, _b);
        Assert.False(_b.IsRunning || _machine.IsRunning);
        Assert.Empty(Log.Errors);

        _b.WhenEntered = null;
        _machine.Start(_main, _a);
        // A still asks for C when it is left. That request now comes while the machine is
        // finishing and must not start C.
        _machine.Finish();
        Assert.False(_a.IsRunning || _b.IsRunning || _c.IsRunning || _machine.IsRunning);
    }

    [Fact]
    public void Machine_whose_initial_state_threw_can_be_finished_and_restarted()
    {
        _machine.Initialize([], _pool);
        _a.WhenEntered = _ => throw new InvalidOperationException("test");
        // The exception reaches the caller of Start and leaves the machine half started. Finish
        // must clear that, after which Start works again without another Initialize.
        Assert.Throws<InvalidOperationException>(() => _machine.Start(_main, _a));
        _machine.Finish();
        Assert.False(_a.IsRunning || _machine.IsRunning);

        _machine.Start(_main, _b);
        Assert.Equal((true, "B"), (_machine.IsRunning, _machine.CurrentState!.Name));
    }

    [Fact]
    public void Primed_trigger_fires_once_and_its_clone_returns_to_the_pool()
    {
        var trigger = new TriggerActorStateTransition();
        // One trigger serves both directions, so if priming outlasted its first use, the second
        // evaluation would lead from B back to A.
        _machine.Initialize([Bind(_a, _b, trigger), Bind(_b, _a, trigger)], _pool);
        _machine.Start(_main, _a);

        _machine.PrimeTrigger(trigger);
        _machine.EvaluateTransitions();
        _machine.EvaluateTransitions();
        Assert.Equal("B", _machine.CurrentState!.Name);
        // Takes the matching transition within the call, with neither priming nor an evaluation.
        _machine.SetImmediateTransition(trigger);
        Assert.Equal("A", _machine.CurrentState.Name);

        _machine.Finish();
        Assert.False(_machine.ContainsTrigger(trigger));
    }

    [Fact]
    public void Machine_component_evaluates_at_its_interval()
    {
        // The actor is initialized and begun before the component enters with it.
        _main.InitializeIfNot();
        _main.BeginIfNot();
        var component = new SceneObject("Machine").AddComponent<Counting>();
        Authored.With(component, "_evaluateWaitTime", 0.05f);
        component.First = _a;
        component.Initialize(_pool);

        component.CheckoutEnter(_main);
        Frames(7);
        // Seven frames give only three evaluations, so the wait time spans several frames and not
        // each frame evaluates.
        Assert.Equal(3, component.Evaluations);

        component.CheckoutExit();
        // This frame is twice the wait time, so an evaluation would be due if the component were
        // still entered.
        Runtime.Frame(0.1f);
        Assert.Equal(3, component.Evaluations);
        Assert.False(_a.IsRunning);
    }

    [Fact]
    public void Sub_machine_state_runs_its_machine_and_a_parallel_state()
    {
        new SceneObject("Updater").AddComponent<StaticUpdater>();
        _main.InitializeIfNot();
        _main.BeginIfNot();
        var state = new DirezizSubStateMachineState { InitialState = _a };
        // A and B belong to the inner machine, while C is passed separately as a state running
        // beside it.
        state.Initialize(_pool, [ActorStateBinding.OnFinish(_a, _b)], [_c]);

        state.CheckoutEnter(_main);
        Assert.True(_a.IsRunning && _c.IsRunning);
        _a.FinishIfNot();
        // The test does not evaluate the inner machine itself; running a frame is what takes it
        // from the finished A to B. C must keep running across that change.
        Runtime.Frame(0.02f);
        Assert.True(_b.IsRunning && _c.IsRunning && !_a.IsRunning);

        state.CheckoutExit();
        Assert.False(_b.IsRunning || _c.IsRunning || state.StateMachine.IsRunning);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Sub_machine_state_exited_during_its_own_enter_leaves_nothing_running(bool byParallelState)
    {
        new SceneObject("Updater").AddComponent<StaticUpdater>();
        _main.InitializeIfNot();
        _main.BeginIfNot();
        var state = new DirezizSubStateMachineState { InitialState = _a };
        state.Initialize(_pool, [ActorStateBinding.OnFinish(_a, _b)], [_c]);
        (byParallelState ? _c : _a).WhenEntered = _ => state.CheckoutExit();

        state.CheckoutEnter(_main);
        // Runs a frame after the early exit, to show that nothing left behind starts the states
        // again.
        Runtime.Frame(0.02f);

        Assert.False(_a.IsRunning || _c.IsRunning || state.StateMachine.IsRunning);
    }

    /// <summary>
    /// Builds a transition whose condition is always true, so it is taken at the first evaluation
    /// that considers it. A null source stands for any state.
    /// </summary>
    private static CallbackTransitionInfo Callback(IActorState? from, IActorState to) =>
        new()
        {
            Callback = () => true,
            FromState = from,
            ToState = to,
            DisallowReenter = true,
        };

    private static ActorStateBinding Bind(
        IActorState? from,
        IActorState to,
        ActorStateTransition transition,
        bool supersede = false
    ) =>
        new()
        {
            FromState = from,
            ToState = to,
            SupersedeDirectEvaluation = supersede,
            Transition = new() { Transition = transition },
        };

    private sealed class ConditionTransition : ActorStateTransition
    {
        [Serialized]
        public Func<bool> Condition = () => false;

        /// <summary>
        /// Reads the condition through RealReference and not from this instance, because the
        /// instance being evaluated may be a pooled clone.
        /// </summary>
        protected override bool OnEvaluate(IMainBehaviour actor) => ((ConditionTransition)RealReference).Condition();
    }

    private sealed class Counting : MoldedStateMachineComponent
    {
        public MonoStateComponent? First;
        public int Evaluations;

        protected override StateField InitialState => new() { MonoState = First };

        /// <summary>
        /// Adds no transitions, so the component stays in its first state and only the number of
        /// evaluations varies.
        /// </summary>
        protected override void OnRequireAddTransitions() { }

        protected override void OnBeforeEvaluate()
        {
            // The base step is kept, and the counter only observes how often evaluation begins.
            base.OnBeforeEvaluate();
            Evaluations++;
        }
    }
}
