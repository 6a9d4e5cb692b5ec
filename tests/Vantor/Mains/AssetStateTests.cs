/*
 * Checks states that are authored as assets and run as instances taken from a pool, so the
 * authored object itself is not the one that runs. The constructor places a pool on the actor's
 * blackboard, and composite states find it there through the key they are given. Probe records
 * each instance as it is entered, and its Asset leads back to the authored state, which lets a
 * test compare running instances with what was configured. The last test covers a blackboard
 * shared between instantiated objects.
 */
namespace Tests;

public sealed class AssetStateTests : EngineTest
{
    private readonly MonoActor _actor;
    private readonly GeneralScriptableObjectPool _pool;
    private readonly IScriptableObjectPoolCVK _poolKey = Keys.Make<IScriptableObjectPoolCVK>();

    public AssetStateTests()
    {
        _actor = Actors.Make("Actor");
        _pool = Authored.Make<GeneralScriptableObjectPool>();
        // Both members are static, so entries or a callback of an earlier test would otherwise act
        // in this one.
        Probe.Entered.Clear();
        Probe.WhenEntered = null;
        _actor.Hold(_poolKey, _pool);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Multi_state_runs_clones_and_finishes_with_all_or_any_of_them(bool finishIfAny)
    {
        var asset = Authored.With(new MultiActorState(), "_soPoolCVK", _poolKey);
        Authored.With(asset, "_finishIfAnyFinish", finishIfAny).ActorStates.AddRange([new Probe(), new Probe()]);
        var state = asset.TakeInstance(_pool, _actor);

        state.CheckoutEnter(_actor);
        // The instances are entered in the configured order, and each one points back to its
        // authored state.
        Assert.Equal(asset.ActorStates, Probe.Entered.Select(clone => clone.Asset));
        Probe.Entered[1].Complete();
        // One of two has completed: enough when any finish counts, not enough when all are
        // required.
        Assert.Equal(finishIfAny, state.IsFinished);
        Probe.Entered[0].Complete();
        Assert.True(state.IsFinished);

        state.CheckoutExit();
        Assert.DoesNotContain(Probe.Entered, clone => clone.IsRunning || clone.IsActive);
    }

    /// <summary>
    /// Two rounds show that a second entry starts at the initial state again and not at the state
    /// the machine had reached.
    /// </summary>
    [Fact]
    public void Sub_machine_state_takes_transitions_beside_its_parallel_states_and_restarts_on_reentry()
    {
        var (first, second, parallel) = (new Probe(), new Probe(), new Probe());
        var data = new ActorStateMachineData
        {
            InitialState = first,
            Bindings = [ActorStateBinding.OnFinish(first, second)],
        };
        var asset = Authored.With(new SubStateMachineActorState(), "_soPoolCVK", _poolKey);
        Authored.With(asset, "_actorStateMachine", Authored.With(new RunnableASM(), "_stateMachineData", data));
        asset.ParallelStates.Add(parallel);
        var state = asset.TakeInstance(_pool, _actor);

        for (var run = 0; run < 2; run++)
        {
            Probe.Entered.Clear();
            state.CheckoutEnter(_actor);
            Assert.Equal([parallel, first], Running());

            // Index 1 is the machine's first state, because the parallel state is entered before
            // it. The transition is taken in the next frame, not inside Complete.
            Probe.Entered[1].Complete();
            Frames(1);
            Assert.Equal([parallel, second], Running());

            state.CheckoutExit();
            Assert.Empty(Running());
        }
    }

    /// <summary>
    /// With 0 the parallel state exits the composite on entry, so the machine must not start and
    /// one entry is logged. With 1 the machine's initial state does it, after two entries.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void Sub_machine_state_exited_by_a_state_that_it_enters_leaves_nothing_running(int exiting)
    {
        var data = new ActorStateMachineData { InitialState = new Probe() };
        var asset = Authored.With(new SubStateMachineActorState(), "_soPoolCVK", _poolKey);
        Authored.With(asset, "_actorStateMachine", Authored.With(new RunnableASM(), "_stateMachineData", data));
        asset.ParallelStates.Add(new Probe());
        var state = asset.TakeInstance(_pool, _actor);
        Probe.WhenEntered = count =>
        {
            if (count == exiting + 1)
                state.CheckoutExit();
        };

        state.CheckoutEnter(_actor);
        // Gives a machine that was wrongly left running the chance to enter something before the
        // check.
        Frames(1);

        Assert.Empty(Running());
        Assert.Equal(exiting + 1, Probe.Entered.Count);
    }

    [Fact]
    public void Linked_state_exits_the_machine_it_entered_even_if_the_variable_changed()
    {
        var inner = RecordingState.Named("Inner");
        var data = new ActorStateMachineData { InitialState = inner };
        var machine = Authored.Make<StateMachineComponent>(
            ("_actorStateMachine", Authored.With(new RunnableASM(), "_stateMachineData", data))
        );
        machine.Initialize(_pool);
        var key = Keys.Make<StateMachineComponentCVK>();
        var variable = _actor.Hold(key, machine);
        var state = Authored
            .With(new LinkedSubStateMachineActorState(), "_stateMachineComponent", key)
            .TakeInstance(_pool, _actor);

        state.CheckoutEnter(_actor);
        Assert.True(inner.IsRunning);
        // The variable is emptied during the run, so the state must remember which machine it
        // entered; reading the variable again on exit would leave the inner state running.
        variable.Value = null;
        state.CheckoutExit();

        Assert.False(inner.IsRunning);
    }

    [Fact]
    public void Pluggable_options_share_one_blackboard_between_instances_and_apply_its_overrides_once()
    {
        var key = Keys.Make<boolCVK>();
        var overrider = Authored.With(
            new BoolSOVBOList(),
            "_variables",
            new List<VariableEntry<boolCVK, bool>>
            {
                new() { Key = key, Value = true },
            }
        );
        var shared = Authored.With(
            new ScriptableConfigurableBlackboard(),
            "_decorationOverrides",
            new List<SOVariableBlackboardOverrider> { overrider }
        );
        var first = Authored.Make<PluggableOptions>(("_prefabSharedData", shared));
        var second = Instantiate(first.SceneObject).GetComponent<PluggableOptions>()!;

        Assert.True(first.PrefabSharedData!.HasKey(key, false));
        // The override has set true once. Writing false through the first object and reading it
        // through the second proves that both share one blackboard, and that the second access
        // does not apply the override again, which would restore true.
        key.Get(first.PrefabSharedData)!.Value = false;

        Assert.False(key.Get(second.PrefabSharedData)!.Value);
    }

    /// <summary>
    /// Returns the authored states of the running instances, in the order in which they were
    /// entered.
    /// </summary>
    private static ActorState?[] Running() =>
        [.. Probe.Entered.Where(clone => clone.IsRunning).Select(clone => clone.Asset)];

    private sealed class Probe : ActorState
    {
        public static readonly List<Probe> Entered = [];
        public static Action<int>? WhenEntered;

        public void Complete() => Finish();

        protected override void OnAnyEnter()
        {
            // Added before the callback runs, so the count passed on includes this instance: the
            // first one entered reports 1.
            Entered.Add(this);
            WhenEntered?.Invoke(Entered.Count);
        }
    }
}
