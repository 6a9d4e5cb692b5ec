/*
 * Checks how a TriggerDetectorList turns contacts of single colliders into one entry per object,
 * and how an ActorDetector builds on it. The constructor puts the list on Owner, records its
 * events and then starts it. Names without a digit stand for whole objects and names such as A0
 * for their colliders, so the strings show how the two levels interleave. The order within them is
 * part of what is checked.
 */
namespace Tests;

public sealed class TriggerListTests : DetectionTest
{
    private readonly TriggerDetectorList _list;

    public TriggerListTests()
    {
        _list = Owner.SceneObject.AddComponent<TriggerDetectorList>();
        _list.onUniqueEnter += root => Record("+" + root.Name);
        _list.onUniqueExit += root => Record("-" + root.Name);
        _list.onFirstEnter += () => Record("first");
        _list.onLastExit += () => Record("last");
        _list.onColliderEnterAccepted += (_, collider) => Record("+" + collider.Name);
        _list.onColliderExitAccepted += (_, collider) => Record("-" + collider.Name);
        _list.onFocusedObjectChanged += (root, isEmpty) => Record("focus " + (isEmpty ? "none" : root!.Name));
        _list.onStop += () => Record("stop");
        _list.InitializeIfNot();
        _list.BeginIfNot();
    }

    [Fact]
    public void List_reports_an_object_once_and_passes_the_focus_on()
    {
        var (a, b) = (Visitor("A", 2), Visitor("B"));
        Move(a.Transform.GetChild(0), Vector3.Zero);
        Move(a.Transform.GetChild(1), Vector3.Zero);
        Move(b, Vector3.Zero);
        // A enters as an object once, though it has two colliders. The event for the first enter
        // comes with both colliders of A, while A is the only object inside, but not with B. The
        // focus stays on A until A has left completely.
        AssertEvents("focus A, +A, first, +A0, first, +A1, +B, +B0");

        Move(a.Transform.GetChild(0), Outside);
        AssertEvents("-A0");
        Move(a.Transform.GetChild(1), Outside);
        Move(b, Outside);
        AssertEvents("focus B, -A, -A1, focus none, -B, last, -B0");
    }

    /// <summary>
    /// An object that vanishes gets its exits without moving away, though their order depends on
    /// the cause. Stopping the list instead empties it without any exit event.
    /// </summary>
    [Theory]
    [InlineData("deactivated", "focus none, last, -A0, -A")]
    [InlineData("destroyed", "focus none, last, -A0, -A")]
    [InlineData("colliders disabled", "focus none, -A, last, -A0")]
    [InlineData("list stopped", "stop")]
    public void List_drops_an_object_that_vanishes_inside(string how, string events)
    {
        var a = Visitor("A");
        var handler = a.Transform.GetChild(0).SceneObject.AddComponent<ColliderHandler>();
        // DisableColliders is used on this handler later, so it takes in the colliders of its
        // object first.
        handler.InsertCollidersOnObject();
        Move(a, Vector3.Zero);
        AssertEvents("focus A, +A, first, +A0");

        if (how == "deactivated")
            a.SceneObject.SetActive(false);
        else if (how == "destroyed")
            DestroyNow(a.SceneObject);
        else if (how == "colliders disabled")
            handler.DisableColliders();
        else
            _list.StopIfNot();
        Clock.Frames(2);

        AssertEvents(events);
        Assert.Empty(_list.DetectedObjects);
        Assert.Empty(_list.DetectionDictionary);
    }

    [Fact]
    public void List_does_not_keep_an_object_that_its_enter_handler_deactivated()
    {
        // Runs while the list is still handling the enter, so the object is gone before that work
        // ends and must not leave an entry behind.
        _list.onUniqueEnter += root => root.SetActive(false);
        Move(Visitor("A"), Vector3.Zero);

        Assert.Empty(_list.DetectionDictionary);
    }

    [Fact]
    public void List_skips_other_tags_ignored_objects_and_objects_without_events()
    {
        var (untagged, ignored, silent) = (Visitor("A"), Visitor("B"), Visitor("C"));
        Authored.With(_list, "_allowedTagList", new List<string> { "Body" });
        untagged.Transform.GetChild(0).SceneObject.Tag = "Other";
        _list.IgnoredSceneObjects.Add(ignored.SceneObject);
        // An object without this component is refused with an error, while the other two are
        // skipped silently.
        DestroyNow(silent.GetComponent<SceneObjectEvents>());

        foreach (var visitor in new[] { untagged, ignored, silent })
            Move(visitor, Vector3.Zero);

        AssertEvents("");
        ExpectError("doesn't have sceneobject events");
    }

    [Fact]
    public void Actor_detector_filters_enters_and_exits()
    {
        var (friend, stranger) = (Visitor("Friend", 1, "Known"), Visitor("Stranger"));
        Move(friend, Vector3.Zero);
        var holder = new SceneObject();
        // Kept inactive until the detector has its actor, list and filters. The friend is already
        // inside by then, so activation has to pick up objects that the list detected earlier.
        holder.SetActive(false);
        var filter = Authored.Make<TagContainerFilterOnActorSceneObjectAEEE>(
            ("_anyAllowedTags", new List<string> { "Known" })
        );
        var detector = holder.AddComponent<ActorDetector>();
        Authored.With(detector, "_actor", Owner);
        Authored.With(detector, "_triggerDetector", _list);
        Authored.With(detector, "_filters", new List<ActorEnterExitEvaluator> { filter });

        holder.SetActive(true);
        Move(stranger, Vector3.Zero);
        Assert.Equal([friend], detector.DetectedActors.Keys);
        Move(friend, Outside);
        Assert.Empty(detector.DetectedActors);

        Move(friend, Vector3.Zero);
        // The filter also judges exits. Without its tag the friend no longer passes, so its exit
        // is ignored and it stays detected until the list stops.
        friend.GetComponent<TagContainer>()!.Tags.Clear();
        Move(friend, Outside);
        Assert.Equal([friend], detector.DetectedActors.Keys);
        _list.StopIfNot();
        Assert.Empty(detector.DetectedActors);
    }
}
