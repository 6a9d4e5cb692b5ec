/*
 * Checks groups of actors, scene objects and components: who gets in, who is reported, and how
 * members leave when they are destroyed or returned to a pool. Groups are linked in places, so
 * that a change in a scene object group carries over to a component group and a dictionary. Group
 * events go to _recorded, while states write to the static RecordingState.Calls, which the
 * constructor clears. The last tests cover lookup of an actor through a tagged object and
 * blackboard overrides that are applied once.
 */
namespace Tests;

public sealed class GroupTests : EngineTest
{
    private readonly List<string> _recorded = [];

    public GroupTests()
    {
        RecordingState.Calls.Clear();
    }

    [Fact]
    public void Group_runs_its_actors_together_and_tolerates_removal_during_iteration()
    {
        var actors = new[] { "A", "B", "C" }.Select(Actors.Make).ToList();
        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        // C is left out so that it can be added through AddActor, which raises onActorAdded.
        Authored.With(group, "_actorList", new List<Actor> { actors[0], actors[1] });
        Authored.With(group, "_beginOperation", RecordingState.Named("greet"));
        group.onActorAdded += actor => _recorded.Add("+" + actor.Name);
        group.onActorRemoved += actor => _recorded.Add("-" + actor.Name);
        // Writes to the list that the states use, so that the order of operations and begins can
        // be compared.
        foreach (var actor in actors)
            actor.onActorBegin += begun => RecordingState.Calls.Add("begin " + begun.Name);

        // The two authored actors are not counted at this point, yet adding A below is already
        // refused as a duplicate.
        Assert.Equal(0, group.Count);
        group.AddActor(actors[2]);
        group.AddActor(actors[0]);
        Assert.EndsWith("Actor already exists!", ExpectedErrors().Single());
        group.InitializeActors();
        group.BeginActors();
        Assert.Equal(3, RecordingState.Calls.Count(call => call == "+greet"));
        // The last three entries are the begins, so the begin operation has run for all three
        // actors before the first of them begins.
        Assert.Equal(["begin A", "begin B", "begin C"], RecordingState.Calls[^3..]);

        // Destroys B while StopActors is still going through the group. C comes after B and must
        // be stopped all the same.
        actors[0].onActorStopped += _ => DestroyNow(actors[1].SceneObject);
        group.StopActors();

        Assert.Equal([actors[0], actors[2]], group.Actors);
        Assert.False(actors[2].IsRunning);
        // The authored actors A and B raise no added event, but B does raise the removed event.
        Assert.Equal(["+C", "-B"], _recorded);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Actor_added_at_run_time_is_removed_when_it_returns_to_its_pool()
    {
        var model = Actors.Make("Guard");
        // Set on the model before it is copied, so that the pooled guards have a pool member as
        // well.
        Authored.With(model, "_poolMember", model.SceneObject.AddComponent<GOPoolMember>());
        var pool = new SceneObjectPool();
        pool.Initialize(null, Copier.CopyTrees([model.SceneObject], asTemplates: true)[0], [], 2);
        var guards = new[] { pool.Retrieve()!, pool.Retrieve()! }
            .Select(guard => guard.GetComponent<MonoActor>()!)
            .ToArray();
        var group = new SceneObject("Group").AddComponent<ActorGroup>();
        Authored.With(group, "_returnToPoolMeansRemoval", true);
        // The first guard is authored into the group, the second is added at run time; that is the
        // only difference between them.
        Authored.With(group, "_actorList", new List<Actor> { guards[0] });
        group.AddActor(guards[1]);

        foreach (var guard in guards)
            guard.PoolMember!.ReturnPool();

        // Both guards went back to the pool, but just the one added at run time leaves the group.
        Assert.Equal([guards[0]], group.Actors);
    }

    [Fact]
    public void Disposed_object_is_removed_from_its_group_and_from_linked_groups()
    {
        var objects = new SceneObject("Objects").AddComponent<SceneObjectGroup>();
        var lights = new SceneObject("Lights").AddComponent<ComponentGroup<Light>>();
        Authored.With(lights, "_connectSceneObjectGroup", true);
        Authored.With(lights, "_connectedSceneObjectGroup", objects);
        var (lamp, lantern, stone) = (Being("Lamp"), Being("Lantern"), Being("Stone"));
        lamp.SceneObject.AddComponent<Light>();
        lantern.SceneObject.AddComponent<Light>();
        Authored.With(objects, "_initialSceneObjects", new List<SceneObject> { lamp.SceneObject });
        var map = new LinkedSceneObjectGroupDictionary<Light>();
        map.LinkIfNotLinked(objects);
        // Subscribed after linking, so the lamp, which was in the group already, is not reported.
        map.onAdded += (sceneObject, _) => _recorded.Add("map " + sceneObject.Name);
        lights.onComponentRemoved += (_, light) => _recorded.Add("-" + light.Name);
        // The lamp's light got here through the connected group, as nothing was added to the
        // lights directly.
        Assert.Single(lights.ComponentList);

        objects.AddActor(lantern);
        objects.AddActor(stone);
        // The stone has no Light, so the lights count 2, while the dictionary has an entry for it
        // and counts 3.
        Assert.Equal((3, 2, 3), (objects.Count, lights.Count, map.Count));

        // The lamp leaves by returning to its pool and the lantern by being destroyed; both ways
        // have to reach the linked light group.
        lamp.OnReturnedToSceneObjectPool();
        DestroyNow(lantern.SceneObject);

        Assert.Equal([stone.SceneObject], objects.SceneObjectList);
        Assert.Empty(lights.ComponentList);
        Assert.Equal(["map Lantern", "map Stone", "-Lamp", "-Lantern"], _recorded);
    }

    [Theory]
    [InlineData(typeof(SceneObjectBeing))]
    [InlineData(typeof(CharacterBodyPart))]
    [InlineData(typeof(MonoActor))]
    public void Object_destroyed_before_it_was_ever_active_is_removed_from_its_group(Type being)
    {
        var objects = new SceneObject("Objects").AddComponent<SceneObjectGroup>();
        var inactive = new SceneObject("Inactive");
        // Deactivated before the component is added, so removal from the group cannot rely on the
        // being ever having been active.
        inactive.SetActive(false);
        objects.AddActor((ISceneObjectBeing)inactive.AddComponent(being));
        DestroyNow(inactive);
        Assert.Empty(objects.SceneObjectList);
    }

    [Theory]
    [InlineData(ListTagValidationMode.MustContainAll, "hot", true)]
    [InlineData(ListTagValidationMode.MustContainAll, "hot cold", false)]
    [InlineData(ListTagValidationMode.AnyContain, "cold hot", true)]
    [InlineData(ListTagValidationMode.AnyContain, "", false)]
    [InlineData(ListTagValidationMode.MustNotContainAny, "cold hot", false)]
    [InlineData(ListTagValidationMode.MustNotContainAny, "", true)]
    [InlineData(ListTagValidationMode.MustNotContainAll, "cold hot", true)]
    [InlineData(ListTagValidationMode.MustNotContainAll, "", false)]
    public void Actor_lookup_on_an_object_is_filtered_by_its_tags(ListTagValidationMode mode, string tags, bool isFound)
    {
        var actor = Actors.Make("Owner");
        var hand = new SceneObject("Hand");
        Authored.With(hand.AddComponent<TagContainer>(), "_tagList", new List<string> { "hot" });
        Authored.With(hand.AddComponent<ActorPointer>(), "_safeData", new ActorPointer.Data { Actor = actor });

        // Without RemoveEmptyEntries, "" would become a list with one empty tag instead of an
        // empty list.
        var list = tags.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        Assert.Equal(isFound, hand.GetActorIfValidDetectionObject(list, out var found, mode));
        Assert.Same(isFound ? actor : null, found);
        // The actor is its own owner, which ends the chain.
        Assert.Same(actor, hand.GetComponent<ActorPointer>()!.GetFinal());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Applier_applies_overrides_to_an_actor_blackboard_once(bool isInitializedBefore)
    {
        var overrides = new SceneObject("Overrides").AddComponent<CountedOverrider>();
        var actor = Actors.Make("Actor");
        if (isInitializedBefore)
            actor.InitializeIfNot();
        var sceneObject = new SceneObject("Applier");
        // Keeps the applier from waking before its two fields are set.
        sceneObject.SetActive(false);
        var applier = sceneObject.AddComponent<ActorVBOApplier>();
        Authored.With(applier, "_actor", actor);
        Authored.With(applier, "_overriderObject", overrides.SceneObject);

        sceneObject.SetActive(true);
        // An actor that is already initialized gets the overrides as soon as the applier wakes;
        // otherwise they wait for its initialization.
        Assert.Equal(isInitializedBefore ? 1 : 0, overrides.Applied);
        actor.InitializeIfNot();
        // Finishing lets the actor be initialized a second time, which must not apply the
        // overrides again.
        actor.Finish();
        actor.InitializeIfNot();

        Assert.Equal(1, overrides.Applied);
    }

    private static SceneObjectBeing Being(string name) => new SceneObject(name).AddComponent<SceneObjectBeing>();

    private sealed class Light : Component;

    private sealed class CountedOverrider : VariableBlackboardOverrider
    {
        public int Applied;

        public override void ApplyOverrides(BaseVariableBlackboard blackboard) => Applied++;
    }
}
