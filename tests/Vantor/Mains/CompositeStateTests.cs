/*
 * Checks states that are made of other states: parallel groups, sequences, branches, redirections
 * and the StateField that refers to a state. A running main serves as the owner that is passed to
 * CheckoutEnter, and the recording children log their entries and exits in a static list. The
 * children's WhenEntered and WhenExited callbacks finish, exit or enter a composite from within
 * its own calls, which is where order matters most. A composite has to be initialized before it is
 * entered.
 */
namespace Tests;

public sealed class CompositeStateTests : EngineTest
{
    /// <summary>
    /// Carries the sequences and their child components together, since a sequence is given no list
    /// and takes its steps from there.
    /// </summary>
    private readonly SceneObject _container;
    private readonly OrdynMain _main;
    private readonly GeneralScriptableObjectPool _pool;

    public CompositeStateTests()
    {
        RecordingState.Calls.Clear();
        _container = new SceneObject("Place");
        _main = new SceneObject("Main").AddComponent<OrdynMain>();
        _main.InitializeIfNot();
        _main.BeginIfNot();
        _pool = new SceneObject("Pool").AddComponent<GeneralScriptableObjectPool>();
    }

    /// <summary>
    /// finishAtOnce children finish inside their own entry, and finishLater of the others are
    /// finished by hand. With (false, 2, 1), two are done on entry and the third completes the
    /// group.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 3)]
    [InlineData(true, 0, 1)]
    [InlineData(false, 2, 1)]
    [InlineData(false, 3, 0)]
    [InlineData(true, 1, 0)]
    public void Parallel_states_finish_when_all_or_optionally_any_have_finished(
        bool any,
        int finishAtOnce,
        int finishLater
    )
    {
        RecordingState[] children = [Child("A"), Child("B"), Child("C")];
        foreach (var child in children.Take(finishAtOnce))
            child.WhenEntered = self => self.FinishIfNot();
        var multi = new SceneObject("Multi").AddComponent<MultiStateComponent>();
        Authored.With(multi, "_finishIfAnyFinish", any);
        Authored.With(multi, "_configuredStates", children.Select(Field).ToList());
        multi.Initialize(_pool);

        multi.CheckoutEnter(_main);
        foreach (var child in children.Skip(finishAtOnce).Take(finishLater))
        {
            // Checked before each finish, so the group must not be done until the last one that it
            // needs.
            Assert.False(multi.IsFinished);
            child.FinishIfNot();
        }
        Assert.True(multi.IsFinished);

        multi.CheckoutExit();
        // The exit reaches finished and unfinished children alike, in the configured order.
        Assert.Equal(["-A", "-B", "-C"], RecordingState.Calls[^3..]);
    }

    [Fact]
    public void Asset_state_runs_as_a_clone_that_returns_to_its_pool()
    {
        var asset = new EmptyActorState();
        var field = Authored.With(
            Authored.With(new StateField(), "_stateType", StateType.AssetState),
            "SOState",
            asset
        );
        var multi = new SceneObject("Multi").AddComponent<MultiStateComponent>();
        Authored.With(multi, "_configuredStates", new List<StateField> { field });
        multi.Initialize(_pool);

        multi.CheckoutEnter(_main);
        // Taken while the group is running, so the pool must supply an instance other than the one
        // in use. Neither this one nor the asset is running, hence the state runs as a third
        // object.
        var other = (EmptyActorState)_pool.Retrieve(asset)!;
        Assert.False(asset.IsRunning || other.IsRunning);
        multi.CheckoutExit();
        // The instance that ran is back in the pool by now. It is recognized by its Main, which
        // the other instance does not share.
        var used = (EmptyActorState)_pool.Retrieve(asset)!;
        Assert.True(used != other && used.Main == (IMainBehaviour)_main);
    }

    [Fact]
    public void Sequence_enters_its_states_in_order_and_exits_them_together()
    {
        RecordingState[] children = [Child("A"), Child("B"), Child("C")];
        // B finishes while it is being entered, so a single finish of A has to carry the sequence
        // through B to C.
        children[1].WhenEntered = self => self.FinishIfNot();
        var sequence = Sequence(children);

        sequence.CheckoutEnter(_main);
        Assert.Equal(["+A"], Entered());
        children[0].FinishIfNot();
        Assert.Equal(["+A", "+B", "+C"], Entered());
        Assert.False(sequence.IsFinished);
        children[2].FinishIfNot();
        // Finished steps stay running until the sequence itself is exited.
        Assert.True(sequence.IsFinished && children.All(child => child.IsRunning));
        sequence.CheckoutExit();
        Assert.DoesNotContain(children, child => child.IsRunning);
    }

    /// <summary>
    /// With everyFrame, the entry and the five frames after it each allow up to limit rounds: 6
    /// times 1 is 6, and 6 times 2 is 12. Without it, the same stretch of five 0.1 second frames
    /// allows one repeat, which gives 2.
    /// </summary>
    [Theory]
    [InlineData(true, 1, true, 6)]
    [InlineData(true, 2, true, 12)]
    [InlineData(true, 1, false, 6)]
    [InlineData(false, 1, true, 2)]
    [InlineData(false, 1, false, 2)]
    public void Looping_sequence_repeats_as_often_as_its_settings_allow(
        bool everyFrame,
        int limit,
        bool leaveAtOnce,
        int rounds
    )
    {
        var child = Child("A");
        child.WhenEntered = self => self.FinishIfNot();
        var sequence = Sequence([child]);
        Authored.With(sequence, "_looping", true);
        Authored.With(sequence, "_loopEveryFrame", everyFrame);
        Authored.With(sequence, "_loopLimitPerFrame", limit);
        Authored.With(sequence, "_checkoutExitStateOnStateFinished", leaveAtOnce);

        sequence.CheckoutEnter(_main);
        Frames(4, 0.1f);
        // The last frame has zero length in the everyFrame case, which shows that those repeats
        // depend on frames and not on elapsed time.
        Runtime.Frame(everyFrame ? 0 : 0.1f);
        var entered = Entered().Count;
        sequence.CheckoutExit();
        // One more frame after the exit must not start another round.
        Runtime.Frame(0.1f);

        Assert.Equal(rounds, entered);
        Assert.Equal(entered, Entered().Count);
        Assert.False(child.IsRunning);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Looping_sequence_exited_by_its_child_does_not_start_again(bool everyFrame)
    {
        var child = Child("A");
        child.WhenEntered = self => self.FinishIfNot();
        var sequence = Sequence([child]);
        Authored.With(sequence, "_looping", true);
        Authored.With(sequence, "_loopEveryFrame", everyFrame);
        Authored.With(sequence, "_loopLimitPerFrame", 2);
        Authored.With(sequence, "_checkoutExitStateOnStateFinished", false);
        // The child is left in order to start the next round, and that exit ends the sequence. The
        // round must then not begin, although the loop limit would still permit it.
        child.WhenExited = sequence.CheckoutExit;

        sequence.CheckoutEnter(_main);
        Frames(2, 0.1f);
        // The cooldown of an earlier run must not advance the next one.
        child.WhenEntered = null;
        child.WhenExited = null;
        sequence.CheckoutEnter(_main);
        Frames(6, 0.1f);

        // One entry for each run: the first is cut off by the child's exit, and in the second the
        // child no longer finishes, so nothing repeats.
        Assert.Equal(["+A", "+A"], Entered());
    }

    /// <summary>
    /// count is the number of children that should be running after the new entry: one for the
    /// kinds that lead to a single state, two for those that hold both.
    /// </summary>
    [Theory]
    [InlineData("branch", 1)]
    [InlineData("redirected", 1)]
    [InlineData("sequence", 2)]
    [InlineData("parallel", 2)]
    [InlineData("configured", 2)]
    public void Composite_entered_again_while_a_child_exits_runs_its_children(string kind, int count)
    {
        RecordingState[] children = [Child("A"), Child("B")];
        InitializedMonoStateComponent composite = kind switch
        {
            "branch" => Authored.Make<FixedBranch>(("Initial", children[0])),
            "redirected" => Authored.Make<RedirectedState>(("_monoState", children[0])),
            "sequence" => Sequence(children),
            "parallel" => Authored.Make<MultiStateComponent>(
                ("_parallelStates", children.ToList<MonoStateComponent>())
            ),
            _ => Authored.Make<MultiStateComponent>(("_configuredStates", children.Select(Field).ToList())),
        };
        composite.Initialize(_pool);
        // Lets the sequence move on to B, so that both children are running before the exit.
        children[0].WhenEntered = self => self.FinishIfNot();
        composite.CheckoutEnter(_main);
        foreach (var child in children)
            child.WhenExited = () =>
            {
                // Cleared first, so that the exit and entry below do not call this same callback
                // again without end.
                child.WhenExited = null;
                // The second child exits while the first one makes the composite enter.
                if (composite.IsRunning)
                    composite.CheckoutExit();
                composite.CheckoutEnter(_main);
            };

        composite.CheckoutExit();
        Assert.Equal(count, children.Count(child => child.IsRunning));
        // The callbacks of the children that were exited are used up, so this exit is final and
        // must reach the states entered during the previous one.
        composite.CheckoutExit();
        Assert.DoesNotContain(children, child => child.IsRunning);
    }

    [Fact]
    public void State_field_falls_back_to_an_empty_state_and_finds_states_by_key()
    {
        var field = new StateField();
        // Repeated reads give the same fallback state, while a copy of the field gets its own, so
        // two fields do not share running state.
        Assert.Same(field.State, field.State);
        Assert.NotSame(field.State, field.Copy().State);
        field.State.CheckoutEnter(_main);
        // The empty state does not finish by being entered, so whatever waits for it keeps
        // waiting.
        Assert.False(field.State.IsFinished);

        Authored.With(Child("A"), "_stateKey", "walk");
        var last = Authored.With(_container.AddComponent<RecordingState>(), "_stateKey", "walk");
        // The field also has a direct reference to B. With retrieval by key at runtime, the state
        // found under "walk" takes precedence over it.
        var byKey = new StateField { MonoState = Child("B") };
        Authored.With(byKey, "_retrieveByStateKey", true);
        Authored.With(byKey, "_getAtRuntime", true);
        Authored.With(byKey, "_retrievalKey", "walk");
        Authored.With(byKey, "_retrieveTransform", _container.Transform);
        Assert.Same(last, byKey.State);

        // With runtime retrieval off and no direct reference left, the key still leads to the same
        // state.
        Authored.With(Authored.With(byKey, "_getAtRuntime", false), "MonoState", null);
        Assert.Same(last, byKey.State);
    }

    private RecordingState Child(string name) => RecordingState.Named(name);

    private static StateField Field(RecordingState state) => new() { MonoState = state };

    /// <summary>
    /// Each child is wrapped in a redirecting component on the sequence's own scene object. The
    /// wrappers must be there before Initialize, and the order in which they are added is the order
    /// of the steps.
    /// </summary>
    private SequencedMultiState Sequence(RecordingState[] children)
    {
        var sequence = _container.AddComponent<SequencedMultiState>();
        foreach (var child in children)
            Authored.With(_container.AddComponent<RedirectedState>(), "_monoState", child);
        sequence.Initialize(_pool);
        return sequence;
    }

    /// <summary>
    /// Leaves out exits and the entries logged for "main", so that only the children's entries are
    /// counted.
    /// </summary>
    private static List<string> Entered() =>
        RecordingState.Calls.FindAll(call => call.StartsWith('+') && !call.StartsWith("+main"));

    /// <summary>
    /// The smallest possible branch: it has one fixed initial state and no variable to follow, so a
    /// test sees only what the base class does on entry and exit.
    /// </summary>
    private sealed class FixedBranch : BranchMonoStateComponent
    {
        [Serialized]
        public RecordingState Initial;

        protected override IActorState InitialState => Initial;

        protected override void OnInitialize(IScriptableObjectPool? pool) { }
    }
}
