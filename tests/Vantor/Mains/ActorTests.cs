/*
 * Runs actors and branch states through begin, stop, pooling and destruction, and checks the order
 * of what they report. The tests build an actor with Make, fill its non-public fields through
 * Authored.With, and only then initialize it, because fields such as the states and pool keys are
 * read from there on. Two logs carry the evidence: the per-test _calls list for actor events and
 * the static RecordingState.Calls for state entries ("+name") and exits ("-name"). Several tests
 * stop, exit or destroy the object from inside one of its own callbacks, to check that no further
 * state is entered and nothing is left running.
 */
namespace Tests;

public sealed class ActorTests : EngineTest
{
    /// <summary>
    /// Holds what the actor's own events report, in order. It is separate from
    /// RecordingState.Calls, so a test can check event order without state entries in between.
    /// </summary>
    private readonly List<string> _calls = [];

    public ActorTests()
    {
        // The log is static and outlives the test instance, so entries of an earlier test would
        // otherwise show up in the comparisons here.
        RecordingState.Calls.Clear();
        new SceneObject("Updater").AddComponent<StaticUpdater>();
    }

    /// <summary>
    /// Each kind of actor has to pass the same two rounds, which shows that a stopped actor can
    /// begin again without being rebuilt.
    /// </summary>
    [Theory]
    [InlineData(typeof(MonoActor))]
    [InlineData(typeof(FSMActor))]
    [InlineData(typeof(DirezizActor))]
    [InlineData(typeof(SlowActor))]
    public void Actor_runs_its_states_between_begin_and_stop_and_can_restart(Type kind)
    {
        var actor = Make(kind);
        Authored.With(
            actor,
            "_runningStates",
            new List<StateField> { new() { MonoState = RecordingState.Named("R") } }
        );
        actor.onActorBegin += _ => _calls.Add("begin");
        actor.onActorStopped += _ => _calls.Add("stop");
        actor.onFinished += () => _calls.Add("finished");
        actor.onActorDestroyed += _ => _calls.Add("destroyed");
        actor.requestRemoveData += _ => _calls.Add("remove data");
        ((ISceneObjectBeing)actor).onAnyDispose += _ => _calls.Add("disposed");

        // The second round calls InitializeIfNot on an actor that is already initialized, so the
        // call has to be repeatable without disturbing the restart.
        for (var i = 0; i < 2; i++)
        {
            actor.InitializeIfNot();
            actor.BeginIfNot();
            // A frame has to pass before the check because SlowActor completes its beginning in
            // BeginningUpdate, not inside Begin.
            Runtime.Frame(0.02f);
            Assert.True(actor.IsRunning);
            Assert.Equal("+R", RecordingState.Calls[^1]);
            actor.StopIfNot();
            Runtime.Frame(0.02f);
            Assert.False(actor.IsRunning);
            Assert.Equal("-R", RecordingState.Calls[^1]);
        }
        DestroyNow(actor.SceneObject);

        // Only the two ends of the log are compared. The first four entries show that nothing else
        // was reported during the two rounds; a "finished" raised by a stop, for example, would
        // land among them. The last four fix the order of destruction.
        Assert.Equal(["begin", "stop", "begin", "stop"], _calls[..4]);
        Assert.Equal(["finished", "destroyed", "remove data", "disposed"], _calls[^4..]);
    }

    /// <summary>
    /// A state that has been exited may still call finish later. That late signal must not move the
    /// actor on, neither from beginning to running nor from stopping to inactive.
    /// </summary>
    [Fact]
    public void Late_finish_of_an_exited_state_does_not_advance_the_actor()
    {
        var actor = Make(typeof(DirezizActor));
        RecordingState beginning = RecordingState.Named("beginning"),
            running = RecordingState.Named("running"),
            stopping = RecordingState.Named("stopping");
        // These fields replace the immediate ones that Make sets, so beginning and stopping now
        // last until the test finishes them by hand.
        Authored.With(actor, "_beginningState", new StateField { MonoState = beginning });
        Authored.With(actor, "_runningState", new StateField { MonoState = running });
        Authored.With(actor, "_stoppingState", new StateField { MonoState = stopping });
        // Turns the end of the stopping phase into something visible: the scene object becomes
        // inactive.
        Authored.With(actor, "_stopMeansSetActiveFalse", true);
        actor.InitializeIfNot();

        actor.Begin();
        // Stop leaves the beginning state while it is unfinished, so the finish that follows comes
        // from a state the actor is no longer in, and running must stay untouched.
        actor.Stop();
        beginning.FinishIfNot();
        Assert.False(running.IsRunning);

        // The same case in the other direction: beginning again abandons the unfinished stopping
        // state. Its late finish must not deactivate the object, while the finish of the current
        // beginning state still leads to running.
        actor.Begin();
        stopping.FinishIfNot();
        Assert.True(actor.SceneObject.ActiveSelf);
        beginning.FinishIfNot();
        Assert.True(running.IsRunning && !beginning.IsRunning);

        // The regular path for contrast: here stopping is the current state when it finishes, so
        // the object does become inactive.
        actor.Stop();
        stopping.FinishIfNot();
        Assert.False(actor.SceneObject.ActiveSelf || running.IsRunning);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Actor_destroyed_while_beginning_is_no_longer_updated(bool isActive)
    {
        var actor = (SlowActor)Make(typeof(SlowActor), isActive);
        // Begin before initialization is refused with an error. Single also fails the test if more
        // than one error was logged.
        actor.Begin();
        Assert.EndsWith("NOT ALLOWED!Actor", ExpectedErrors().Single());
        actor.InitializeIfNot();
        actor.Begin();
        // Begin is repeated while the first beginning is still pending, so that a double
        // registration for updates would also be noticed after the destruction.
        actor.Begin();
        DestroyNow(actor.SceneObject);
        Runtime.Frame(0.02f);

        // Steps counts the calls of BeginningUpdate. Zero means that Begin did not run it directly
        // and that the frame after the destruction did not reach the actor.
        Assert.Equal((0, false), (actor.Steps, actor.IsRunning));
    }

    /// <summary>
    /// The actor is given only keys, so the pool and the transform it exposes can come from nowhere
    /// but the blackboard. The values must be on the blackboard before InitializeIfNot.
    /// </summary>
    [Fact]
    public void Actor_resolves_its_pools_and_movement_transform_from_its_blackboard()
    {
        var actor = Make(typeof(MonoActor));
        var (poolKey, transformKey) = (Keys.Make<IScriptableObjectPoolCVK>(), Keys.Make<TransformCVK>());
        var pool = new SceneObject().AddComponent<GeneralScriptableObjectPool>();
        var body = new SceneObject("Body").Transform;
        actor.VariableBlackboard.SetValueOrCreateNewAndSet(poolKey, (object)pool);
        actor.VariableBlackboard.SetValueOrCreateNewAndSet(transformKey, (object)body);
        Authored.With(
            actor,
            "_soPool",
            new VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> { Key = poolKey }
        );
        Authored.With(actor, "_movementTransformCVK", transformKey);

        actor.InitializeIfNot();

        Assert.Same(pool, actor.SOPool);
        Assert.Same(body, actor.MovementTransform);
        // With no owner assigned, the actor counts as its own owner.
        Assert.Same(actor, actor.OwnerActor);
    }

    /// <summary>
    /// Follows one pooled object through a return caused by stopping, then through a destruction
    /// that stops it as well. The second stop must not make the dying object available again.
    /// </summary>
    [Fact]
    public void Pooled_main_raises_its_return_event_and_is_not_retrieved_while_being_destroyed()
    {
        var model = new SceneObject("Arrow");
        var member = model.AddComponent<GOPoolMember>();
        var main = model.AddComponent<OrdynMain>();
        Authored.With(main, "_poolMember", member);
        Authored.With(main, "_stopActions", CustomMainBehaviour.StopActions.ReturnPool);
        var returns = 0;
        var pool = new SceneObjectPool();
        // The pool works from a template copied from the model, so the objects it hands out are
        // separate from the model configured above.
        pool.Initialize(null, Copier.CopyTrees([model], asTemplates: true)[0], [], 1);

        var arrow = pool.Retrieve()!;
        var copy = arrow.GetComponent<OrdynMain>()!;
        // Retrieve hands out a main that is already initialized, which is why the test can begin
        // it without calling InitializeIfNot.
        Assert.True(copy.IsInitialized);
        ISceneObjectBeing being = arrow.AddComponent<SceneObjectBeing>();
        being.onReturnPool += _ => returns++;
        copy.BeginIfNot();
        // Stopping triggers the ReturnPool action. The event count shows that the return was
        // raised once, and the next Retrieve giving the same object shows that it really went
        // back.
        copy.StopIfNot();
        Assert.Equal(1, returns);
        Assert.Same(arrow, pool.Retrieve());
        copy.BeginIfNot();
        // The handler runs in the middle of DestroyNow, when the main is stopped. Retrieving at
        // that moment must give another object, not the one being destroyed.
        copy.onMainStop += _ => Assert.NotSame(arrow, pool.Retrieve());
        DestroyNow(arrow);

        // After the destruction the pool must still deliver a living object, so no reference to
        // the destroyed one may be handed out.
        Assert.True(Alive(pool.Retrieve()));
    }

    /// <summary>
    /// The branch switches state when its variable changes, and stops listening to a variable once
    /// that is replaced or the branch has exited.
    /// </summary>
    [Fact]
    public void Bool_branch_follows_its_variable_while_running()
    {
        var actor = Make(typeof(MonoActor));
        var key = new boolCVK();
        actor.VariableBlackboard.CreateAdd(key);
        actor.InitializeIfNot();
        var branch = new SceneObject("Branch").AddComponent<BranchStates>();
        Authored.With(branch, "booleanCVK", key);
        Authored.With(branch, "_trueState", new StateField { MonoState = RecordingState.Named("true") });
        Authored.With(
            branch,
            "_falseState",
            new StateField { MonoState = RecordingState.Named("false", state => state.FinishIfNot()) }
        );
        branch.Initialize(null);
        var flag = key.Get(actor.VariableBlackboard)!;

        flag.Value = true;
        branch.CheckoutEnter(actor);
        Assert.False(branch.IsFinished);
        // The change leaves the "true" state and enters "false", which finishes at once through
        // its callback, so the branch is finished as soon as the assignment returns.
        flag.Value = false;
        Assert.True(branch.IsFinished);
        // The replacement holds the same value, false, so rebinding to it must not exit and enter
        // the state again. The later write goes to the old variable after the exit and must log
        // nothing.
        actor.VariableBlackboard.ReplaceOrCreateAdd(key, key.CreateVariable(false));
        branch.UpdateDataRecursively(actor);
        branch.CheckoutExit();
        flag.Value = true;

        Assert.Equal(
            ["+true", "-true", "+false", "-false"],
            RecordingState.Calls.FindAll(call => !call.Contains("main"))
        );
    }

    /// <summary>
    /// A change from false to true exits the "false" state and would then enter "true". The branch
    /// is exited in the middle of that, either by the state being left or by another listener of
    /// the variable.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Bool_branch_enters_nothing_after_the_change_that_exits_it(bool exitedByItsOwnState)
    {
        var actor = Make(typeof(MonoActor));
        var key = new boolCVK();
        actor.VariableBlackboard.CreateAdd(key);
        actor.InitializeIfNot();
        var flag = key.Get(actor.VariableBlackboard)!;
        var running = RecordingState.Named("false");
        var branch = Authored.Make<BranchStates>(
            ("booleanCVK", key),
            ("_trueState", new StateField { MonoState = RecordingState.Named("true") }),
            ("_falseState", new StateField { MonoState = running })
        );
        branch.Initialize(null);
        if (exitedByItsOwnState)
            running.WhenExited = branch.CheckoutExit;
        else
            flag.onVariableValueChanged += _ => branch.CheckoutExit();

        branch.CheckoutEnter(actor);
        flag.Value = true;

        Assert.Equal(["+false", "-false"], RecordingState.Calls.FindAll(call => !call.Contains("main")));
    }

    [Fact]
    public void Bool_branch_entered_again_while_its_state_exits_still_finishes_with_it()
    {
        var actor = Make(typeof(MonoActor));
        var key = new boolCVK();
        actor.VariableBlackboard.CreateAdd(key);
        actor.InitializeIfNot();
        var child = RecordingState.Named("false");
        var branch = Authored.Make<BranchStates>(
            ("booleanCVK", key),
            ("_falseState", new StateField { MonoState = child })
        );
        branch.Initialize(null);
        branch.CheckoutEnter(actor);
        child.FinishIfNot();
        // Leaving the child enters the branch again, so a new run starts inside the CheckoutExit
        // call of the old one. The cleanup of the old run must not drop the finish subscription of
        // the new run.
        child.WhenExited = () => branch.CheckoutEnter(actor);

        branch.CheckoutExit();
        // The child finished in the first run. The new run must not inherit that and has to wait
        // for the next finish.
        Assert.False(branch.IsFinished);
        child.FinishIfNot();

        Assert.True(branch.IsFinished);
    }

    /// <summary>
    /// Stops the actor from three points of its beginning. In all three, the stop is reported but
    /// the begin event is not.
    /// </summary>
    [Theory]
    [InlineData("state")]
    [InlineData("begin")]
    [InlineData("main")]
    public void Actor_stopped_while_it_begins_enters_no_further_state(string stoppedBy)
    {
        var actor = (MonoActor)Make(typeof(MonoActor));
        var first = RecordingState.Named("A");
        Authored.With(
            actor,
            "_runningStates",
            new List<StateField>
            {
                new() { MonoState = first },
                new() { MonoState = RecordingState.Named("B") },
            }
        );
        actor.onActorStopped += _ => _calls.Add("stop");
        if (stoppedBy == "state")
            first.WhenEntered = _ => actor.Stop();
        else if (stoppedBy == "begin")
            actor.onBegin.AddListener(actor.Stop);
        else
            actor.onMainBegin += _ => actor.Stop();
        actor.onActorBegin += _ => _calls.Add("begin");
        actor.InitializeIfNot();

        actor.Begin();

        Assert.Equal(["stop"], _calls);
        // The expected lists show where each point lies. A stop from A's entry leaves B unentered,
        // a stop from onBegin comes before both states, and a stop from onMainBegin comes after
        // both, so both are exited.
        Assert.Equal(
            stoppedBy switch
            {
                "state" => ["+A", "-A"],
                "begin" => [],
                _ => ["+A", "+B", "-A", "-B"],
            },
            RecordingState.Calls.FindAll(call => !call.Contains("main"))
        );
    }

    /// <summary>
    /// A's exit destroys the actor while StopIfNot is still going through its states. B must be
    /// exited before the stop is reported, and the data may be removed only after that.
    /// </summary>
    [Fact]
    public void Actor_destroyed_by_a_state_that_it_exits_first_exits_the_others()
    {
        var actor = Make(typeof(MonoActor));
        var (first, second) = (RecordingState.Named("A"), RecordingState.Named("B"));
        Authored.With(
            actor,
            "_runningStates",
            new List<StateField>
            {
                new() { MonoState = first },
                new() { MonoState = second },
            }
        );
        first.WhenExited = () => DestroyNow(actor.SceneObject);
        second.WhenExited = () => _calls.Add("exited");
        actor.onActorStopped += _ => _calls.Add("stopped");
        actor.requestRemoveData += _ => _calls.Add("remove data");
        actor.InitializeIfNot();
        actor.BeginIfNot();

        actor.StopIfNot();

        Assert.Equal(["exited", "stopped", "remove data"], _calls);
    }

    /// <summary>
    /// Covers switching by key, rebinding to a replaced variable and an exit in the middle of a
    /// switch.
    /// </summary>
    [Fact]
    public void Dictionary_branch_switches_while_running_and_unsubscribes_on_exit()
    {
        var actor = Make(typeof(MonoActor));
        var key = new stringCVK();
        var name = key.CreateVariable("walk");
        actor.VariableBlackboard.ReplaceOrCreateAdd(key, name);
        actor.InitializeIfNot();
        var branch = new SceneObject("Branch").AddComponent<DictionaryBranchState>();
        Authored.With(branch, "_currentKey", new VarField<stringCVK, string> { Key = key });
        List<DictionaryBranchState.StateFieldSetup> setup =
        [
            new()
            {
                Key = "walk",
                State = new() { MonoState = RecordingState.Named("walk") },
            },
            new()
            {
                Key = "run",
                State = new() { MonoState = RecordingState.Named("run") },
            },
        ];
        Authored.With(branch, "_setup", setup);
        branch.Initialize(null);

        branch.CheckoutEnter(actor);
        name.Value = "run";
        // The new variable holds "walk" while "run" is running. No second "+walk" is expected, so
        // rebinding by itself does not switch states.
        actor.VariableBlackboard.ReplaceOrCreateAdd(key, key.CreateVariable("walk"));
        branch.UpdateDataRecursively(actor);
        branch.CheckoutExit();
        // Writes to the first variable after the exit, which must log nothing. It also leaves the
        // value at "walk", which the second part below starts from.
        name.Value = "walk";

        Assert.Equal(["+walk", "-walk", "+run", "-run"], RecordingState.Calls.FindAll(call => !call.Contains("main")));

        RecordingState.Calls.Clear();
        ((RecordingState)setup[0].State.State).WhenExited = branch.CheckoutExit;
        actor.VariableBlackboard.ReplaceOrCreateAdd(key, name);
        branch.CheckoutEnter(actor);
        // Leaving "walk" now exits the whole branch, so the switch has to be abandoned before
        // "run" is entered.
        name.Value = "run";
        Assert.Equal(["+walk", "-walk"], RecordingState.Calls.FindAll(call => !call.Contains("main")));
    }

    [Fact]
    public void Automatic_actor_begins_and_stops_when_its_triggers_are_primed()
    {
        var (begin, stop) = (new TriggerActorStateTransition(), new TriggerActorStateTransition());
        var actor = (TriggeredActor)Make(typeof(TriggeredActor));
        var active = RecordingState.Named("R");
        Authored.With(actor, "_inactiveToBeginningTransition", begin);
        Authored.With(actor, "_activeToStoppingTransition", stop);
        Authored.With(actor, "_activeState", new StateField { MonoState = active });
        var poolKey = Keys.Make<IScriptableObjectPoolCVK>();
        actor.VariableBlackboard.SetValueOrCreateNewAndSet(
            poolKey,
            (object)Authored.Make<GeneralScriptableObjectPool>()
        );
        Authored.With(
            actor,
            "_soPool",
            new VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> { Key = poolKey }
        );
        actor.InitializeIfNot();

        // The first stop is primed while the actor is inactive, where it does not apply. It must
        // not linger, or the actor would stop right after the begin that follows.
        foreach (var (trigger, isActive) in new[] { (stop, false), (begin, true), (stop, false) })
        {
            actor.Prime(trigger);
            Frames(3);
            Assert.Equal(isActive, active.IsRunning);
        }
    }

    /// <summary>
    /// Builds an actor with its blackboard and relation object but leaves it uninitialized, so that
    /// a test can still change its fields. Activity is set before the component is added, so an
    /// inactive actor is never active with it.
    /// </summary>
    private static Actor Make(Type kind, bool isActive = true)
    {
        var sceneObject = new SceneObject("Actor");
        sceneObject.SetActive(isActive);
        var actor = (Actor)sceneObject.AddComponent(kind);
        Authored.With(sceneObject.AddComponent<RelationObject>(), "_mainObject", actor);
        Authored.With(actor, "_vantorVariableBlackboard", sceneObject.AddComponent<ConfigurableBlackboard>());
        Authored.With(actor, "_overridePools", true);
        // Only these two kinds get the phase fields. They are marked immediate so that a phase
        // without a state of its own does not hold the actor up.
        foreach (var field in (string[])["_initializeState", "_beginningState", "_stoppingState"])
            if (actor is FSMActor or DirezizActor)
                Authored.With(actor, field, Authored.With(new StateField(), "_isImmediate", true));
        return actor;
    }

    private sealed class TriggeredActor : AutoFSMActor
    {
        /// <summary>
        /// Makes the protected state machine reachable, so a test can fire a transition by hand.
        /// </summary>
        public void Prime(TriggerActorStateTransition trigger) => _rootStateMachine.PrimeTrigger(trigger);
    }

    /// <summary>
    /// Ends its beginning only when it is updated, which leaves a gap between Begin and the next
    /// frame in which a test can destroy it.
    /// </summary>
    private sealed class SlowActor : RunnableActor
    {
        public int Steps;

        protected override void BeginningUpdate(out bool isBeginFinished)
        {
            Steps++;
            isBeginFinished = true;
        }
    }
}
