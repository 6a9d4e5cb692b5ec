/*
 * Moves visitors in and out of trigger detectors and checks what the detection states report about
 * them. A test builds a state with its private fields set, attaches recording handlers, enters it
 * with CheckoutEnter and then moves visitors. AssertEvents compares the record since the previous
 * AssertEvents, so the calls must follow the moves they describe. Besides the events, tests look
 * at what a state still lists, because a pooled or destroyed visitor can disappear from the lists
 * without an exit event. MainState and PooledEnemy supply the usual state and visitor.
 */
namespace Tests;

public sealed class TriggerStateTests : DetectionTest
{
    /// <summary>
    /// Handed to each state that MainState builds, which fills and empties it; tests read it to see
    /// who is currently detected.
    /// </summary>
    private readonly SignalingList<IMainBehaviour, MainBehaviour> _detected = new();

    /// <summary>
    /// Two detectors act as one area: one enter when the first contact begins, one exit when the
    /// last contact ends. The key filter decides who may enter, but not who may leave.
    /// </summary>
    [Fact]
    public void Main_exits_with_its_last_collider_in_the_last_detector_even_without_its_tag()
    {
        var second = AddTrigger(new SceneObject());
        second.Transform.Position = new Vector3(3, 0, 0);
        var (enemy, stranger) = (Visitor("Enemy", 2, "Enemy"), Visitor("Stranger"));
        // The enemy stands in the trigger before the state is entered, so its report must come
        // from an overlap that is older than the state.
        Move(enemy, -Vector3.UnitX);
        var state = MainState(Trigger, second);
        Move(stranger, Vector3.Zero);
        AssertEvents("+Enemy");
        Assert.Equal([enemy], _detected);

        state.UpdateDataRecursively(Owner);
        Clock.Frames(2);
        // Without the tag the enemy could not enter any more, yet its exit must still be reported,
        // or it would stay in the list.
        enemy.RemoveTag("Enemy");
        Move(enemy, Outside);
        AssertEvents("-Enemy");

        enemy.AddTag("Enemy");
        // The walk runs from the trigger to the second detector at x = 3. One "+Enemy" for three
        // moves means that contact was handed over at 1.5 without an exit and a new enter.
        foreach (var x in new[] { -1, 1.5f, 4 })
            Move(enemy, new Vector3(x, 0, 0));
        AssertEvents("+Enemy");
        Move(enemy, Outside);
        AssertEvents("-Enemy");
        Assert.Empty(_detected);
    }

    /// <summary>
    /// An object that vanishes while inside leaves the list and the dictionary, but raises no exit
    /// event.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Main_that_is_pooled_or_destroyed_inside_is_dropped_silently(bool isPooled)
    {
        var state = MainState(Trigger);
        var enemy = PooledEnemy();
        Move(enemy, Vector3.Zero);
        AssertEvents("+" + enemy.Name);

        if (isPooled)
            enemy.GetComponent<GOPoolMember>()!.ReturnPool();
        else
            DestroyNow(enemy.SceneObject);

        AssertEvents("");
        Assert.Empty(_detected);
        Assert.Empty(state.DetectionDictionary);
    }

    /// <summary>
    /// Both visitors carry the allowed tag, so an empty record can be due to the relation and the
    /// stop alone, not to the key filter.
    /// </summary>
    [Fact]
    public void Stopped_mains_and_mains_related_to_the_owner_are_not_detected()
    {
        var relation = new RelationKey();
        // MainState has already entered the state, so this relation takes effect because the state
        // reads the field when it judges a contact.
        Authored.With(MainState(Trigger), "_ownerRelation", relation);
        var (own, stopped) = (Visitor("Own", 1, "Enemy"), Visitor("Stopped", 1, "Enemy"));
        own.AddRelation(relation, Owner);
        stopped.StopIfNot();

        Move(own, Vector3.Zero);
        Move(stopped, Vector3.Zero);

        AssertEvents("");
    }

    /// <summary>
    /// The dictionary is keyed by the owning scene object: the two colliders of "Owned" give one
    /// key, and a collider without its owner pointer gives none.
    /// </summary>
    [Fact]
    public void Object_state_ignores_colliders_without_an_owner()
    {
        var state = Authored.Make<TriggerSceneObjectDetectionState>(("_triggerDetectors", Detectors(Trigger)));
        state.CheckoutEnter(Owner);
        var (owned, loose) = (Visitor("Owned", 2), Visitor("Loose"));
        DestroyNow(loose.GetComponentInChildren<ColliderOwnerPointer>());

        Move(owned, Vector3.Zero);
        Move(loose, Vector3.Zero);

        Assert.Equal([owned.SceneObject], state.DetectionDictionary.Keys);
    }

    /// <summary>
    /// Entering through Trigger along +Z and passing the second gate along -Z gives "in" but no
    /// "out". Going back through Trigger along -Z gives "out", even though the tag is gone by then,
    /// while the last crossing along +Z gives no "in" because an untagged actor may not enter.
    /// </summary>
    [Fact]
    public void Zone_is_left_only_through_the_gate_by_which_it_was_entered()
    {
        var second = AddTrigger(new SceneObject());
        second.Transform.Position = new Vector3(10, 0, 0);
        var zone = Authored.Make<ZoneTriggerMainDetectionState>(
            ("_zoneGates", Detectors(Trigger, second)),
            ("_allowedKeys", EnemiesOnly())
        );
        zone.onZoneEnter += _ => Record("in");
        zone.onZoneExit += _ => Record("out");
        zone.CheckoutEnter(Owner);
        var enemy = Visitor("Enemy", 2, "Enemy");

        Cross(Trigger, Vector3.UnitZ);
        Cross(second, -Vector3.UnitZ);
        AssertEvents("in");
        enemy.RemoveTag("Enemy");
        Cross(Trigger, -Vector3.UnitZ);
        Cross(Trigger, Vector3.UnitZ);
        AssertEvents("out");

        void Cross(TriggerDetector gate, Vector3 direction)
        {
            // The direction is set before the move so that it is in place when the gate handles
            // the contact. Crossing Trigger along +Z, for example, goes from (0, 0, 0) to (0, 0,
            // 5).
            enemy.MoveDirection = direction;
            Move(enemy, gate.Transform.Position);
            Move(enemy, gate.Transform.Position + direction * 5);
        }
    }

    [Fact]
    public void Zone_handler_follows_the_first_actor_until_it_leaves()
    {
        // The state gets these same field objects, so their Value shows what it wrote.
        var (isAhead, target) = (Field<boolCVK, bool>(false), Field<ActorCVK, Actor>(null!));
        Authored
            .Make<ZoneDetectionHandlerState>(
                ("_zoneDetector", MainState(Trigger)),
                ("_zoneHasMain", isAhead),
                ("_targetToSet", target),
                ("_aiTargetableDirection", Field<TransformCVK, Transform>(Owner.Transform))
            )
            .CheckoutEnter(Owner);
        var (first, second) = (Visitor("A", 1, "Enemy"), Visitor("B", 1, "Enemy"));

        // The first actor is behind the owner and the second ahead, so the pair (first, false)
        // shows that the later arrival affects neither the target nor the flag.
        Move(first, -Vector3.UnitZ);
        Move(second, Vector3.UnitZ);
        Assert.Equal((first, false), (target.Value, isAhead.Value));
        Move(second, Outside);
        Move(first, Vector3.UnitZ);
        Assert.Equal((first, true), (target.Value, isAhead.Value));
        Move(first, new Vector3(0, 0, 9));
        Assert.Equal((null, false), (target.Value, isAhead.Value));

        var pooled = PooledEnemy();
        Move(pooled, Vector3.UnitZ);
        Assert.Equal((pooled, true), (target.Value, isAhead.Value));
        pooled.GetComponent<GOPoolMember>()!.ReturnPool();
        // A pooled main raises no exit event, so the handler gets two frames in which to drop its
        // target and reset the flag.
        Clock.Frames(2);
        Assert.Equal((null, false), (target.Value, isAhead.Value));
    }

    /// <summary>
    /// With a distance of 1, the first actor at z = 1 is not near, although the second stands at
    /// the origin; at z = 0.5 it is.
    /// </summary>
    [Fact]
    public void Distance_state_measures_the_first_actor_and_keeps_its_last_result()
    {
        var (isNear, target) = (Field<boolCVK, bool>(false), Field<ActorCVK, Actor>(null!));
        Authored
            .Make<DistanceBasedMainDetectionState>(
                ("_triggerDetector", MainState(Trigger)),
                ("_hasValidTarget", isNear),
                ("_targetToSet", target),
                ("_distance", Field<floatCVK, float>(1))
            )
            .CheckoutEnter(Owner);
        var (first, second) = (Visitor("A", 1, "Enemy"), Visitor("B", 1, "Enemy"));

        Move(first, Vector3.UnitZ);
        Move(second, Vector3.Zero);
        Assert.False(isNear.Value);
        Move(first, Vector3.UnitZ / 2);
        Assert.True(isNear.Value);
        // Moving just the child ends the contact while the actor itself is still near. When the
        // actor then moves away too, the flag stays true, since an actor that has left is no
        // longer measured.
        first.Transform.GetChild(0).Position = Outside;
        Clock.Frames(3);
        Move(first, Outside);
        Assert.True(isNear.Value);

        var pooled = PooledEnemy();
        Move(pooled, Vector3.Zero);
        // The second actor has stood in the trigger all along, yet the next one to enter becomes
        // the target.
        Assert.Same(pooled, target.Value);
        pooled.GetComponent<GOPoolMember>()!.ReturnPool();
        Clock.Frames(2);
        Assert.Null(target.Value);
    }

    /// <summary>
    /// Focus changes come before the enter or exit that causes them. A has two colliders but is
    /// reported once each way; when it is destroyed, focus passes to B, and the last exit leaves no
    /// focus.
    /// </summary>
    [Fact]
    public void Actor_state_moves_its_focus_and_reports_a_destroyed_actor_once()
    {
        var state = Authored.Make<ActorDetectorState>(
            ("_triggerDetector", Trigger),
            ("_allowedTagList", new List<string> { "Body" })
        );
        state.onUniqueEnter += actor => Record("+" + actor.Name);
        state.onUniqueExit += actor => Record("-" + actor.Name);
        state.onFocusedActorChanged += (actor, _) => Record($"focus {actor?.Name ?? "none"}");
        state.onLastExit += () => Record("last");
        state.CheckoutEnter(Owner);
        var (a, b) = (Visitor("A", 2), Visitor("B"));

        Move(a, Vector3.Zero);
        Move(b, Vector3.Zero);
        DestroyNow(a.SceneObject);
        Move(b, Outside);
        AssertEvents("focus A, +A, +B, focus B, -A, focus none, -B, last");

        // Leaving the state also switches off the trigger's collider, since this state was not
        // told to leave the collider alone.
        state.CheckoutExit();
        Assert.False(Trigger.Collider!.Enabled);
    }

    /// <summary>
    /// Pooling ends an object's stay in both states, but the actor state reports the exit while the
    /// object state drops it silently. Had either kept its entry, the next life would bring no
    /// enter event.
    /// </summary>
    [Fact]
    public void Pooled_object_is_reported_again_in_its_next_life()
    {
        // Both states share Trigger, so this one must not switch the collider on or off for the
        // other.
        var actors = Authored.Make<ActorDetectorState>(
            ("_handlesCollider", false),
            ("_triggerDetector", Trigger),
            ("_allowedTagList", new List<string> { "Body" })
        );
        actors.onUniqueEnter += _ => Record("+actor");
        actors.onUniqueExit += _ => Record("-actor");
        var objects = Authored.Make<TriggerSceneObjectDetectionState>(("_triggerDetectors", Detectors(Trigger)));
        objects.onUniqueEnter += _ => Record("+object");
        objects.onUniqueExit += _ => Record("-object");
        actors.CheckoutEnter(Owner);
        objects.CheckoutEnter(Owner);
        var enemy = PooledEnemy();

        Move(enemy, Vector3.Zero);
        AssertEvents("+actor, +object");
        enemy.GetComponent<GOPoolMember>()!.ReturnPool();
        AssertEvents("-actor");
        Assert.Empty(actors.DetectedActors);
        Assert.Empty(objects.DetectionDictionary);

        // The pool hands back the same instance, which was not moved and so still stands in the
        // trigger; the two frames let the contact be found again.
        PointerModelSceneObjectPool.MainInstance.Retrieve(enemy.GetComponent<GOPoolMember>()!.Original);
        Clock.Frames(2);
        AssertEvents("+actor, +object");
        Move(enemy, Outside);
        AssertEvents("-actor, -object");
    }

    /// <summary>
    /// The first listener removes the object during its own enter event, so the later listeners,
    /// and the contact of the second collider, meet an object that is already gone. None of them
    /// may list it.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Object_that_is_pooled_or_destroyed_at_its_first_contact_is_not_listed_by_the_next_ones(bool isPooled)
    {
        // MainState enters its state at once, so this one is subscribed ahead of the states and
        // the list set up below. Entering it later would lose the case under test.
        var mains = MainState(Trigger);
        mains.onUniqueEnter += args =>
        {
            if (isPooled)
                args.CollidedMain!.GetComponent<GOPoolMember>()!.ReturnPool();
            else
                DestroyNow(args.CollidedMain!.SceneObject);
        };
        var objects = Authored.Make<TriggerSceneObjectDetectionState>(("_triggerDetectors", Detectors(Trigger)));
        var actors = Authored.Make<ActorDetectorState>(
            ("_handlesCollider", false),
            ("_triggerDetector", Trigger),
            ("_allowedTagList", new List<string> { "Body" })
        );
        objects.CheckoutEnter(Owner);
        actors.CheckoutEnter(Owner);
        var list = Trigger.SceneObject.AddComponent<TriggerDetectorList>();
        list.BeginIfNot();

        Move(PooledEnemy(colliders: 2), Vector3.Zero);

        Assert.Empty(mains.DetectionDictionary);
        Assert.Empty(objects.DetectionDictionary);
        Assert.Empty(actors.DetectedActors);
        Assert.Empty(list.DetectedObjects);
    }

    /// <summary>
    /// Each pass is one life of the same instance. If pooling left the enemy in the zone's
    /// dictionary, the second pass would record no "in".
    /// </summary>
    [Fact]
    public void Main_that_is_pooled_inside_a_zone_is_reported_when_it_enters_again()
    {
        var zone = Authored.Make<ZoneTriggerMainDetectionState>(("_zoneGates", Detectors(Trigger)));
        zone.onZoneEnter += _ => Record("in");
        zone.CheckoutEnter(Owner);
        var enemy = PooledEnemy();
        for (var life = 0; life < 2; life++)
        {
            enemy.SceneObject.SetActive(true);
            enemy.MoveDirection = Vector3.UnitZ;
            Move(enemy, Vector3.Zero);
            // The move direction is still +Z, so leaving the gate does not count as leaving the
            // zone, and the enemy is still inside when it is pooled.
            Move(enemy, Outside);
            AssertEvents("in");
            enemy.GetComponent<GOPoolMember>()!.ReturnPool();
            Assert.Empty(zone.DetectionDictionary);
            PointerModelSceneObjectPool.MainInstance.Retrieve(enemy.GetComponent<GOPoolMember>()!.Original);
        }
    }

    private RelationVariableField<ListBaseTriggerDetectorCVK, List<BaseTriggerDetector>> Detectors(
        params BaseTriggerDetector[] detectors
    ) => Field<ListBaseTriggerDetectorCVK, List<BaseTriggerDetector>>([.. detectors]);

    private RelationVariableField<ListHashSetstringCVK, ListHashSet<string>> EnemiesOnly() =>
        Field<ListHashSetstringCVK, ListHashSet<string>>(["Enemy"]);

    /// <summary>
    /// Builds a template, gives it a pool member and takes an instance from the main pool. The
    /// instance is initialized and begun by hand and gets its tag last, because the template is
    /// made without one.
    /// </summary>
    private static MonoActor PooledEnemy(int colliders = 1)
    {
        var template = Visitor("Enemy", colliders);
        template.SceneObject.AddComponent<GOPoolMember>();
        var enemy = PointerModelSceneObjectPool.MainInstance.Retrieve(template.SceneObject)!.GetComponent<MonoActor>()!;
        enemy.InitializeIfNot();
        enemy.BeginIfNot();
        enemy.AddTag("Enemy");
        return enemy;
    }

    /// <summary>
    /// Returns a state that is already entered and accepts only the "Enemy" key. The handlers are
    /// attached before CheckoutEnter, so visitors that are already inside when the state is entered
    /// are recorded too.
    /// </summary>
    private TriggerMainDetectionState MainState(params BaseTriggerDetector[] detectors)
    {
        var list = new VarField<SignalingListIMainBehaviourCVK, SignalingList<IMainBehaviour, MainBehaviour>>(
            _detected
        );
        var state = Authored.Make<TriggerMainDetectionState>(
            ("_triggerDetectors", Detectors(detectors)),
            ("_allowedKeys", EnemiesOnly()),
            ("_detectedList", list)
        );
        state.onUniqueEnter += args => Record("+" + args.CollidedMain!.Name);
        state.onUniqueExit += args => Record("-" + args.CollidedMain!.Name);
        state.CheckoutEnter(Owner);
        return state;
    }
}
