/*
 * Tests states and effects one at a time, mostly with the shared _actor as the main they are
 * entered for. A test usually gives the actor variables with Hold or relatives with AddRelation,
 * builds the state with its fields filled in by name, and then calls CheckoutEnter and
 * CheckoutExit, or CheckoutInstant for a state that is done at once. States that wait need frames
 * in between. Some tests act again after the exit, or make the exit happen during the enter, to
 * show that nothing stays set or subscribed.
 */
namespace Tests;

public sealed class StateLibraryTests : EngineTest
{
    private readonly MonoActor _actor;

    public StateLibraryTests()
    {
        // The list is reached through the type and outlives a test, while the test class is
        // created anew for each one, so entries of an earlier test have to go.
        RecordingState.Calls.Clear();
        _actor = Actors.Make("Actor");
    }

    [Fact]
    public void Relatives_run_with_the_state_including_those_added_or_removed_later()
    {
        var (driven, ignored) = (new RelationKey(), new RelationKey());
        var (first, late, left) = (Actors.Make("First"), Actors.Make("Late"), Actors.Make("Left"));
        _actor.AddRelation(driven, first);
        _actor.AddRelation(ignored, left);
        var state = Authored.Make<RelationActivationState>(("_ignoredKeys", new List<RelationKey> { ignored }));

        state.CheckoutEnter(_actor);
        Assert.Equal((true, false), (first.IsRunning, left.IsRunning));
        // Changes to the relations count while the state is entered: the removed relative stops
        // and the added one begins. The same calls after the exit must not start anyone.
        _actor.RemoveRelation(driven);
        _actor.AddRelation(driven, late);
        Assert.Equal((false, true), (first.IsRunning, late.IsRunning));
        state.CheckoutExit();
        _actor.RemoveRelation(driven);
        _actor.AddRelation(driven, first);

        Assert.Equal((false, false), (first.IsRunning, late.IsRunning));
    }

    [Fact]
    public void Group_actors_run_with_the_state_except_those_removed_during_iteration()
    {
        var groupKey = Keys.Make<ActorGroupCVK>();
        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        var (first, left) = (Actors.Make("First"), Actors.Make("Left"));
        group.AddActor(first);
        group.AddActor(left);
        // Changes the group while the state is walking through it. The removed actor must be
        // passed over rather than left running, and the walk must survive the change.
        first.onBegin.AddListener(() => group.RemoveActor(left));
        _actor.Hold(groupKey, group);
        var state = Authored.Make<ActorGroupActivationState>(("_actorGroupCVK", groupKey));

        state.CheckoutEnter(_actor);
        Assert.Equal((true, false), (first.IsRunning, left.IsRunning));
        state.CheckoutExit();
        Assert.False(first.IsRunning);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Group_finalizer_completes_its_delegation_even_if_the_group_is_destroyed_first(bool isDestroyed)
    {
        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        group.AddActor(_actor);
        _actor.InitializeIfNot();
        _actor.Begin();
        var delegation = new EventDelegationContainer();
        var finalizer = new SceneObject("Finalizer").AddComponent<FinalizeActorsInActorGroup>();
        Authored.With(finalizer, "_actorGroup", group);
        Authored.With(finalizer, "_delegation", delegation);
        Runtime.Frame(0.02f);

        delegation.Start();
        // The actor stops at once, but the delegation stays open until the next frame.
        Assert.Equal((true, false), (delegation.IsDelegating, _actor.IsRunning));
        // What is destroyed here is the finalizer's own object, not the group. The delegation
        // still has to end, or whoever waits for it would go on waiting.
        if (isDestroyed)
            DestroyNow(finalizer.SceneObject);
        else
            Runtime.Frame(0.02f);

        Assert.False(delegation.IsDelegating);
    }

    [Theory]
    [InlineData(false, false, "-")]
    [InlineData(true, false, "+")]
    [InlineData(true, true, "-")]
    public void Group_size_sets_the_flag_only_after_it_changes(bool isEmptied, bool inverse, string flagged)
    {
        var (groupKey, flagKey) = (Keys.Make<ActorGroupCVK>(), Keys.Make<boolCVK>());
        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        group.AddActor(Actors.Make("Guard"));
        _actor.Hold(groupKey, group);
        // Starts at the value the flag must have while the group is not empty. Emptying the group
        // flips it: false becomes true, and with _inverse true becomes false.
        var flag = _actor.Hold(flagKey, inverse);
        var state = Authored.Make<ActorGroupThresholdSetBoolState>(
            ("_actorGroupCVK", groupKey),
            ("_booleanCVK", flagKey),
            ("_inverse", inverse)
        );

        state.CheckoutEnter(_actor);
        Assert.Equal(inverse, flag.Value);
        if (isEmptied)
            group.RemoveActor(group.Actors[0]);
        else
            group.AddActor(_actor);

        Assert.Equal(flagged == "+", flag.Value);
    }

    [Fact]
    public void Flags_are_set_while_their_state_runs_and_the_same_ones_are_cleared_on_exit()
    {
        var keys = new[] { Keys.Make<boolCVK>(), Keys.Make<boolCVK>() };
        var flags = keys.Select(key => _actor.Hold(key, false)).ToArray();
        var field = new VariableField<boolCVK, bool> { Key = keys[0] };
        var state = Authored.Make<BooleanFlagState>(
            ("_booleanFields", new List<VariableField<boolCVK, bool>> { field })
        );

        state.CheckoutEnter(_actor);
        Assert.True(flags[0].Value);
        // Swapping the key while the state runs separates the variable it set from the one the
        // field now names. The exit must clear the first and leave the second, which the test sets
        // itself.
        field.Key = keys[1];
        flags[1].Value = true;
        state.CheckoutExit();

        Assert.Equal((false, true), (flags[0].Value, flags[1].Value));
    }

    [Fact]
    public void State_that_is_exited_by_what_it_sets_or_begins_leaves_nothing_set_or_subscribed()
    {
        var keys = new[] { Keys.Make<boolCVK>(), Keys.Make<boolCVK>() };
        var flags = keys.Select(key => _actor.Hold(key, false)).ToArray();
        var setter = Authored.Make<BooleanFlagState>(
            ("_booleanFields", keys.Select(key => new VariableField<boolCVK, bool> { Key = key }).ToList())
        );
        flags[0].onVariableValueChanged += isSet =>
        {
            // The exit sets the flag back to false, which raises this event again; the check keeps
            // that from causing a second exit.
            if (isSet)
                setter.CheckoutExit();
        };
        // The exit happens inside this enter, as soon as the first flag is set. The state must
        // then not go on to set the second, as no later exit would clear it.
        setter.CheckoutEnter(_actor);
        Assert.Equal((false, false), (flags[0].Value, flags[1].Value));

        var relation = new RelationKey();
        var (first, late) = (Actors.Make("First"), Actors.Make("Late"));
        _actor.AddRelation(relation, first);
        var activator = Authored.Make<RelationActivationState>();
        first.onBegin.AddListener(activator.CheckoutExit);
        activator.CheckoutEnter(_actor);
        _actor.RemoveRelation(relation);
        // If the interrupted enter had still subscribed to the relations, late would begin here
        // with no exit left to stop it.
        _actor.AddRelation(relation, late);
        Assert.Equal((false, false), (first.IsRunning, late.IsRunning));
    }

    [Theory]
    [InlineData(false, 1, 5)]
    [InlineData(false, 0.5f, 20)] // The time scale is applied twice.
    [InlineData(true, 0.5f, 10)]
    public void Wait_state_finishes_after_its_delay_unless_exited(bool ignoresScale, float scale, int frames)
    {
        // Slightly below 0.5, so rounding in the summed frame times does not shift the last frame.
        // At scale 1, five frames of 0.1 make 0.5. At scale 0.5, 20 frames of 0.025 make 0.5 and
        // 19 only 0.475. With _ignoreTimeScale the scale still counts once, so 10 frames of 0.05
        // are needed.
        var state = Authored.Make<WaitAndFinishState>(
            ("_waitTimeInSeconds", 0.49f),
            ("_ignoreTimeScale", ignoresScale)
        );
        Time.Scale = scale;
        Runtime.Frame(0.1f);

        state.CheckoutEnter(null);
        Frames(2, 0.1f);
        // Leaves with part of the delay already waited. The later enter needs the full number of
        // frames again, so that time must not carry over.
        state.CheckoutExit();
        Frames(frames, 0.1f);
        Assert.False(state.IsFinished);
        state.CheckoutEnter(null);
        Frames(frames - 1, 0.1f);
        Assert.False(state.IsFinished);
        Frames(1, 0.1f);

        Assert.True(state.IsFinished);
    }

    [Fact]
    public void Timer_runs_its_full_duration_on_each_enter_and_can_stop_its_main()
    {
        var timer = Authored.Make<TimerState>(("_duration", 0.25f));
        var stopper = Authored.Make<StopMainAfterTimerState>(("_timer", new Timer(0.25f, false)));
        for (var i = 0; i < 2; i++)
        {
            // The stopper ended the actor's run in the previous round, so it has to begin again.
            _actor.Begin();
            timer.CheckoutEnter(_actor);
            stopper.CheckoutEnter(_actor);
            Frames(2, 0.1f);
            Assert.Equal((false, true), (timer.IsFinished, _actor.IsRunning));
            // Two frames reach 0.2 and the third 0.3, which passes the 0.25 of both timers.
            Frames(1, 0.1f);
            Assert.Equal((true, false), (timer.IsFinished, _actor.IsRunning));
            timer.CheckoutExit();
            stopper.CheckoutExit();
        }
    }

    [Fact]
    public void FOV_kick_changes_the_view_briefly_and_resets_on_exit()
    {
        var camera = new SceneObject("Camera").AddComponent<VirtualCamera>();
        var kick = new EventSignalContainer();
        var state = Authored.Make<FOVKickOnEvent>(
            ("_eventSignal", kick),
            ("_virtualCamera", new VarField<CamrigVirtualCameraCVK, VirtualCamera>(camera)),
            ("_timer", new Timer(0.4f, false)),
            ("_curve", new AnimationCurve(new CurveKey(0, 0), new CurveKey(0.5f, 3), new CurveKey(1, 0))),
            ("_curveOneValue", 80f)
        );

        state.CheckoutEnter(_actor);
        kick.Raise();
        kick.Raise();
        Frames(2, 0.1f);
        // Two frames are half of the 0.4 seconds, where the curve gives 3. The view still reads
        // 80, the value for a curve of 1, so the curve is capped at 1; otherwise it would be 60 +
        // 3 * 20 = 120.
        Assert.Equal(80, camera.FieldOfView);
        Frames(2, 0.1f);
        Assert.Equal(60, camera.FieldOfView);
        kick.Raise();
        Frames(2, 0.1f);
        // Leaves in the middle of a kick, so the view has to be put back by the exit itself, and
        // the kick that follows must be ignored.
        state.CheckoutExit();
        kick.Raise();
        Frames(1, 0.1f);

        Assert.Equal(60, camera.FieldOfView);
    }

    [Fact]
    public void Canvas_groups_receive_only_the_enabled_overrides()
    {
        var channel = new EventSignalContainer();
        var group = new SceneObject("Group").AddComponent<CanvasGroup>();
        group.IgnoreParentGroups = true;
        var state = Authored.Make<OnEventSetValuesCanvasGroupList>(
            ("_event", channel),
            ("_canvasGroups", new List<CanvasGroup> { group }),
            ("_alpha", new ChangeableArgument<float> { CanChange = true, Value = 0.5f }),
            ("_blocksRaycast", new ChangeableArgument<bool> { Value = !group.BlocksRaycasts })
        );
        // The override for this value is the opposite of the current one but does not set
        // CanChange, so it must not be applied.
        var blocks = group.BlocksRaycasts;

        state.CheckoutEnter(_actor);
        Assert.Equal(1, group.Alpha);
        channel.Raise();
        Assert.Equal((0.5f, blocks, true), (group.Alpha, group.BlocksRaycasts, group.IgnoreParentGroups));
        group.Alpha = 1;
        state.CheckoutExit();
        channel.Raise();

        Assert.Equal(1, group.Alpha);
    }

    [Theory]
    [InlineData(5, 2)]
    [InlineData(0, 3)]
    public void List_variable_contents_are_replaced_in_place(int before, int after)
    {
        var key = Keys.Make<IListSceneObjectCVK>();
        IList<SceneObject> list = Enumerable.Range(0, before).Select(_ => new SceneObject()).ToList();
        _actor.Hold(key, list);
        var configured = Enumerable.Range(0, after).Select(_ => new SceneObject()).ToList();
        var state = Authored.Make<OnEnterSetLayerSceneObjectListState>(
            ("_list", new VariableField<IListSceneObjectCVK, IList<SceneObject>> { Key = key }),
            ("_sceneObjects", configured)
        );

        state.CheckoutEnter(_actor);

        // Compares the elements in order, while the next check makes sure the variable still holds
        // the same list object, so others that keep a reference to it see the new contents.
        Assert.Equal(configured, list);
        Assert.Same(list, key.Get(_actor.VariableBlackboard)!.Value);
    }

    [Fact]
    public void Interaction_effect_raises_its_applier_target_and_position()
    {
        var recorded = new List<MainToMainInteractionArgs>();
        var channel = new MainToMainEventSignalContainer();
        channel.Register(recorded.Add);
        var (source, target) = (Actors.Make("Source"), new SceneObject("Target").AddComponent<OrdynMain>());
        var effect = new InteractionEventSignalInstantEffect
        {
            Source = source,
            Target = target,
            Point = Vector3.One,
        };
        Authored.With(effect, "_eventSignals", new List<MainToMainEventSignalContainer> { channel });

        effect.CheckoutInstant(_actor);
        // Entered for the plain OrdynMain, the effect reports no applier, and the first argument
        // becomes null.
        effect.CheckoutInstant(target);

        var where = new PositionalEffectData { Point = Vector3.One };
        Assert.Equal([new(_actor, source, target, where), new(null, source, target, where)], recorded);
    }

    [Fact]
    public void Ad_request_carries_the_authored_arguments()
    {
        var requests = new List<AdRequestArgs>();
        Resources.AddText("Test/Request", """{ "asset": "AdRequestSignalContainer" }""");
        Resources.AddText(
            "Test/Ask",
            """
            { "template": { "components": { "OnEnterRaiseAdEventSignalState": {
                "_adRequest": "Test/Request",
                "_args": { "Placement": "Door", "ParameterDictionary": { "level": "3" } }
            } } } }
            """
        );
        // Registers on the container that the state gets through the same path. This has to be
        // done before the enter, which raises the request.
        Resources.Load<AdRequestSignalContainer>("Test/Request")!.Register(requests.Add);
        var state = Instantiate(Resources.Load<SceneObject>("Test/Ask")!).GetComponent<MonoStateComponent>()!;

        state.CheckoutEnter(_actor);

        Assert.Equal(
            ("Door", "3", true),
            (requests[0].Placement, requests[0].ParameterDictionary!["level"], state.IsFinished)
        );
        Assert.Empty(Resources.Errors);
    }

    [Fact]
    public void Begin_relations_state_initializes_all_relatives_first_and_the_stop_state_stops_them()
    {
        List<RelationKey> keys = [new(), new()];
        var (first, second) = (Actors.Make("First"), Actors.Make("Second"));
        _actor.AddRelation(keys[0], first);
        _actor.AddRelation(keys[1], second);
        _actor.ConfiguredUpdateHandler = Authored.Make<ConfiguredUpdateHandler>();
        var wasSecondInitialized = false;
        // Taken at the moment first begins, so it is true only if second was initialized before
        // that.
        first.onBegin.AddListener(() => wasSecondInitialized = second.IsInitialized);

        Authored.Make<BeginRelationsOnEnterState>(("_relationKeys", keys)).CheckoutInstant(_actor);
        Assert.Equal((true, true, true), (wasSecondInitialized, first.IsRunning, second.IsRunning));
        Assert.Same(_actor.ConfiguredUpdateHandler, second.ConfiguredUpdateHandler);

        // Only the second key is passed, so first must go on running.
        Authored.Make<StopRelationsOnEnterState>(("_relationKeys", keys[1..])).CheckoutInstant(_actor);
        Assert.Equal((true, false), (first.IsRunning, second.IsRunning));
    }

    [Fact]
    public void Initialize_list_state_initializes_scene_mains_without_beginning_them_and_skips_templates()
    {
        var guard = Actors.Make("Guard");
        var template = Copier.CopyTrees([guard.SceneObject], asTemplates: true)[0];
        var key = Keys.Make<IListSceneObjectCVK>();
        // The template comes first, so skipping it must not end the walk before the guard.
        _actor.Hold(key, [template, guard.SceneObject]);
        var state = Authored.Make<InitializeMainsOnListState>(
            ("_sceneObjectsWithMain", new VariableField<IListSceneObjectCVK, IList<SceneObject>> { Key = key })
        );

        state.CheckoutEnter(_actor);

        Assert.Equal((true, true, false), (state.IsFinished, guard.IsInitialized, guard.IsRunning));
        Assert.False(template.GetComponent<MonoActor>()!.IsInitialized);
    }

    [Fact]
    public void Relation_setter_copies_from_the_current_relative_and_not_from_a_removed_one()
    {
        var (speed, relation, mount) = (Keys.Make<floatCVK>(), new RelationKey(), Actors.Make("Mount"));
        var own = _actor.Hold(speed, 1f);
        mount.Hold(speed, 7f);
        _actor.AddRelation(relation, mount);
        // Describes the way from the actor over one relation to the mount. The source field
        // follows it to read 7 there, while Set has only the key and writes to the actor's own
        // variable.
        var path = Authored.Make<RelationStackDefinition>(
            ("_relationObject", _actor.RelationObject),
            ("_relationStack", new[] { relation })
        );
        var source = new RelationVariableField<floatCVK, float>
        {
            Key = speed,
            Options = VariableFieldOptions.FromRelation,
        };
        List<SetRelationListState<floatCVK, float>.Setup> setups =
        [
            new()
            {
                Set = new() { Key = speed },
                Target = Authored.With(source, "_relationStackDefiner", path),
            },
        ];
        var state = Authored.Make<OnEnterSetRelationFloatListState>(("_setups", setups));

        state.CheckoutInstant(_actor);
        Assert.Equal((7f, true), (own.Value, state.IsFinished));

        _actor.RemoveRelation(relation);
        // With the relation gone the way leads nowhere: an error is logged, and the actor's value
        // becomes 0 instead of keeping 7 or reading the mount again.
        state.CheckoutInstant(_actor);
        Assert.Equal(0, own.Value);
        ExpectError("No blackboard to find");
    }

    [Fact]
    public void Setter_states_write_to_the_blackboard_of_the_main_they_are_entered_for()
    {
        var (flagKey, speedKey, other) = (Keys.Make<boolCVK>(), Keys.Make<floatCVK>(), Actors.Make("Other"));
        MonoStateComponent[] setters =
        [
            Authored.Make<OnEnterSetBoolState>(
                ("_bool", new VarField<boolCVK, bool> { Key = flagKey }),
                ("_value", true)
            ),
            Authored.Make<OnEnterSetFloatState>(
                ("_floatValue", new VarField<floatCVK, float> { Key = speedKey }),
                ("_value", 3f)
            ),
        ];

        // The same state objects serve both actors. On the second pass they must find the
        // variables of other by key, and not write to those found for _actor before.
        foreach (var actor in new[] { _actor, other })
        {
            var (flag, speed) = (actor.Hold(flagKey, false), actor.Hold(speedKey, 0f));
            foreach (var setter in setters)
                setter.CheckoutInstant(actor);

            Assert.Equal((true, 3f), (flag.Value, speed.Value));
            Assert.All(setters, setter => Assert.True(setter.IsFinished));
        }
    }
}
