/*
 * Builds an actor with two random state trees from a seed, applies twelve random changes to it and
 * checks a list of consistency rules after each one. Start makes the trees and fills _rules with
 * closures over them, Change carries out one change, and Act, which is hooked into the leaves and
 * into events of the actor, calls Change again from inside a running transition. The seed fixes
 * the random choices, so the seed in a failure message and the actor type are enough to replay a
 * case.
 */
namespace Tests;

/// <summary>
/// Runs random trees of composite states. Their leaves change flags, finish each other, and stop and begin their actor
/// while they are being entered, exited or finished.
/// </summary>
public sealed class StateReentrancyTests : EngineTest
{
    private readonly List<RecordingState> _leaves = [];
    /// <summary>
    /// A rule returns null while it holds and the text of the fault otherwise.
    /// </summary>
    private readonly List<Func<string?>> _rules = [];
    private readonly boolCVK _flagKey = Keys.Make<boolCVK>();
    private readonly stringCVK _nameKey = Keys.Make<stringCVK>();
    private Random _random;
    private Actor _actor;
    private IVariable<bool> _flag;
    private IVariable<string> _name;
    /// <summary>
    /// Changes that callbacks may still make in this step. Nested calls of Act share the number,
    /// which ends their recursion.
    /// </summary>
    private int _actions;

    [Theory]
    [InlineData(typeof(MonoActor))]
    [InlineData(typeof(DirezizActor))]
    [InlineData(typeof(PanelGroupControlActor))]
    public void Composite_states_stay_consistent_whatever_their_children_do(Type kind)
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            Start(kind, seed);
            for (var step = 0; step < 12; step++)
            {
                // Refilled before the activation below, so that callbacks raised by the activation
                // draw on the budget of this step.
                _actions = 3;
                _actor.SceneObject.SetActive(true);
                // Seven kinds here against six in Act: the seventh, a frame, is run from this
                // outermost level and not from inside a callback.
                Change(_random.Next(7));
                // The rules are checked once the outermost change has returned, because a tree may
                // be inconsistent halfway through a transition. A logged error is reported before
                // a broken rule.
                var fault = Log.Errors.FirstOrDefault() ?? _rules.Select(rule => rule()).FirstOrDefault(Exists);
                Assert.True(fault is null, $"Seed {seed}: {fault}\n{string.Join('\n', RecordingState.Calls)}");
            }
        }

        static bool Exists(string? fault) => fault is not null;
    }

    private void Start(Type kind, int seed)
    {
        Runtime.Reset();
        Log.Clear();
        RecordingState.Calls.Clear();
        _leaves.Clear();
        _rules.Clear();
        _random = new Random(seed);
        new SceneObject("Updater").AddComponent<StaticUpdater>();
        var host = new SceneObject("Actor");
        _actor = (Actor)host.AddComponent(kind);
        Authored.With(host.AddComponent<RelationObject>(), "_mainObject", _actor);
        Authored.With(_actor, "_vantorVariableBlackboard", host.AddComponent<ConfigurableBlackboard>());
        Authored.With(_actor, "_overridePools", true);
        (_flag, _name) = (_actor.Hold(_flagKey, false), _actor.Hold(_nameKey, "0"));
        var states = new[] { MakeState(2), MakeState(1) };
        Authored.With(_actor, "_runningStates", Fields(states));
        _rules.Add(() => states.All(state => state.IsRunning == _actor.IsRunning) ? null : "A running state differs");
        if (_actor is DirezizActor)
        {
            var (beginning, running) = (MakePhase("_beginningState"), MakePhase("_runningState"));
            var stopping = MakePhase("_stoppingState");
            Authored.With(_actor, "_stopMeansSetActiveFalse", true);
            host.AddComponent<SceneObjectEvents>().onDisable += _ => Act();
            // A running actor must run exactly one of the beginning and running phases, and not
            // the stopping one. For a stopped actor the first line demands that both are equal and
            // the second that beginning is off, so neither may run, while stopping may.
            _rules.Add(() =>
                _actor.IsRunning == (beginning.IsRunning != running.IsRunning)
                && (_actor.IsRunning ? !stopping.IsRunning : !beginning.IsRunning)
                    ? null
                    : "The wrong phase runs"
            );
        }
        else if (_actor is PanelGroupControlActor)
        {
            var active = MakePhase("_activeState");
            _rules.Add(() => active.IsRunning == _actor.IsRunning ? null : "The active state differs");
        }
        else if (_actor is MonoActor actor)
        {
            actor.onBegin.AddListener(Act);
            actor.onStop.AddListener(Act);
        }
        _actor.onActorBegin += actor => Assert.True(actor.IsRunning);
        // Comes last, when the fields, states and listeners of the actor are in place.
        _actor.InitializeIfNot();
    }

    /// <summary>
    /// Kinds 3 and 4 finish the first and the last leaf, in order of creation, that is running and
    /// unfinished. They do nothing if there is no such leaf.
    /// </summary>
    private void Change(int what)
    {
        if (what == 0)
            _actor.StopIfNot();
        else if (what == 1)
            _flag.Value = !_flag.Value;
        else if (what == 2)
            _name.Value = _name.Value == "0" ? "1" : "0";
        else if (what == 3)
            _leaves.Find(leaf => leaf is { IsRunning: true, IsFinished: false })?.FinishIfNot();
        else if (what == 4)
            _leaves.FindLast(leaf => leaf is { IsRunning: true, IsFinished: false })?.FinishIfNot();
        else if (what == 5)
            _actor.BeginIfNot();
        else
            Runtime.Frame(0.6f);
    }

    private void Act()
    {
        // Goes on with a chance of one in three per round. The budget is charged after a
        // successful roll; once it is used up, the next such roll takes it below zero and it
        // blocks further changes until the next step refills it.
        while (_random.Next(3) == 0 && _actions-- > 0)
            Change(_random.Next(6));
    }

    private RecordingState MakePhase(string field)
    {
        var leaf = MakeLeaf();
        Authored.With(_actor, field, new StateField { MonoState = leaf });
        return leaf;
    }

    private RecordingState MakeLeaf()
    {
        // The name is the index that the leaf is about to get in _leaves, so the recorded calls
        // can be matched to the list.
        var leaf = RecordingState.Named($"{_leaves.Count}", _ => Act());
        (leaf.WhenMainEntered, leaf.WhenExited) = (Act, Act);
        leaf.onStateFinish += _ => Act();
        _leaves.Add(leaf);
        return leaf;
    }

    private MonoStateComponent MakeState(int depth)
    {
        if (depth == 0)
            return MakeLeaf();
        // Makes two or three children of a smaller depth, so the recursion ends: below depth 2
        // come depths 0 and 1, below depth 1 just leaves. The array is needed because a lazy query
        // would build new children at every enumeration.
        var children = Enumerable.Range(0, _random.Next(2, 4)).Select(_ => MakeState(_random.Next(depth))).ToArray();
        MonoStateComponent state = _random.Next(5) switch
        {
            0 => Authored.Make<MultiStateComponent>(("_configuredStates", Fields(children))),
            1 => Authored.Make<BranchStates>(
                ("booleanCVK", _flagKey),
                ("_trueState", Fields(children)[1]),
                ("_falseState", Fields(children)[0])
            ),
            2 => Authored.Make<DictionaryBranchState>(
                ("_currentKey", new VarField<stringCVK, string> { Key = _nameKey }),
                (
                    "_setup",
                    Fields(children)
                        .Select((field, i) => new DictionaryBranchState.StateFieldSetup { Key = $"{i}", State = field })
                        .ToList()
                )
            ),
            3 => Authored.Make<GOMultiState>(),
            _ => Authored.Make<SequencedMultiState>(
                ("_looping", _random.Next(2) == 0),
                ("_loopEveryFrame", _random.Next(2) == 0),
                ("_checkoutExitStateOnStateFinished", _random.Next(2) == 0)
            ),
        };
        // These two kinds take their children from components on their own scene object instead of
        // from a field.
        if (state is GOMultiState or SequencedMultiState)
            foreach (var child in children)
                Authored.With(state.SceneObject.AddComponent<RedirectedState>(), "_monoState", child);
        state.onStateFinish += finished => Assert.True(finished.IsRunning, "An exited composite finished");
        // The children were made above and have added their rules already, so the innermost broken
        // composite is the one reported.
        _rules.Add(() => Fault(state, children));
        return state;
    }

    private string? Fault(MonoStateComponent state, MonoStateComponent[] children)
    {
        var running = children.Count(child => child.IsRunning);
        // The first case covers every kind: an exited composite may not leave a child running. A
        // branch runs the one child that its variable selects, for example child 1 while _flag is
        // true, and a third child must stay off. A sequence may run any number of its children.
        // The remaining kinds run all children and are finished exactly when all of them are.
        var isConsistent = state switch
        {
            { IsRunning: false } => running == 0,
            BranchStates => running == 1 && children[_flag.Value ? 1 : 0].IsRunning,
            DictionaryBranchState => running == 1 && children[_name.Value == "0" ? 0 : 1].IsRunning,
            SequencedMultiState => true,
            _ => running == children.Length && state.IsFinished == children.All(child => child.IsFinished),
        };
        return isConsistent ? null : $"{state.GetType().Name} runs {running} of {children.Length} children";
    }

    private static List<StateField> Fields(MonoStateComponent[] states) =>
        [.. states.Select(state => new StateField { MonoState = state })];
}
