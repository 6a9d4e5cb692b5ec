/*
 * Stresses the physics world with random changes made while contacts are being delivered. The test
 * seeds the random numbers, keeps adding `Tumbler` objects above a ground box and runs 400 frames
 * with a check after each. Every tumbler compares its trigger callbacks with the pairs it believes
 * it is inside and may then change itself or others through `Mutate`. Changes that silently drop
 * contacts go through `Forget`, which updates that bookkeeping. Violations collect in the static
 * `Faults`, which must be empty at the end.
 */
namespace Tests;

public sealed class PhysicsStormTests : EngineTest
{
    /// <summary>Bodies and triggers change each other at random inside contact callbacks and ticks.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Contacts_stay_in_order_and_no_bodies_leak_under_random_changes(int seed)
    {
        // Taken before anything is created, so bodies that already exist don't count as leaks.
        var bodies = PhysicsWorld.Simulation.RigidBodies.Count;
        Rng.Seed(seed);
        // The lists are static and survive from one seed to the next, so they must be emptied
        // before the first `Make`.
        Tumbler.Begin();
        var ground = new SceneObject("ground");
        ground.Transform.Position = new Vector3(0, -1, 0);
        ground.AddComponent<BoxCollider>().Size = new Vector3(40, 2, 40);
        for (var frame = 0; frame < 400; frame++)
        {
            // Adds at most one per frame, which also replaces those destroyed along the way.
            if (Tumbler.Count < 25)
                Tumbler.Make();
            Runtime.Frame(0.02f);
            Tumbler.Check();
        }
        Assert.Empty(Tumbler.Faults);
        Assert.Empty(Log.Errors.Where(error => !error.Contains("parented to itself")));
        // Copied first, because destroying a root changes the collection being walked.
        foreach (var root in Scenes.Active.Roots.ToArray())
            DestroyNow(root);
        Assert.Equal((0, bodies), (Tumbler.Count, PhysicsWorld.Simulation.RigidBodies.Count));
    }
}

/// <summary>A body or trigger that records out-of-order contacts and randomly changes what it touches.</summary>
public sealed class Tumbler : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, IFrameTick
{
    /// <summary>
    /// Kept by `WhenCreated` and `WhenDestroyed`, so its count also shows whether the final
    /// clean-up reached every tumbler.
    /// </summary>
    private static readonly List<Tumbler> Instances = [];

    /// <summary>
    /// The frame in which each collider last lost its contacts; callbacks already queued in that frame are ignored.
    /// </summary>
    private static readonly Dictionary<Collider, int> Switched = [];

    /// <summary>
    /// Trigger pairs, own collider first, that have entered and not yet left. Pairs rather than
    /// single colliders are needed because child colliders can report to the same tumbler.
    /// </summary>
    private readonly HashSet<(Collider, Collider)> _inside = [];

    public static List<string> Faults { get; } = [];

    public static int Count => Instances.Count;

    public static void Begin()
    {
        Instances.Clear();
        Switched.Clear();
        Faults.Clear();
    }

    public static void Make()
    {
        var created = new SceneObject("tumbler");
        created.Transform.Position = Rng.InsideSphere() * 3 + new Vector3(0, 4, 0);
        var collider = (Collider)created.AddComponent(Rng.Value < 0.5f ? typeof(BoxCollider) : typeof(SphereCollider));
        collider.IsTrigger = Rng.Value < 0.3f;
        // About a fifth get no body and act as static colliders; of the rest, about a fifth start
        // out kinematic.
        if (Rng.Value < 0.8f)
            created.AddComponent<Rigidbody>().IsKinematic = Rng.Value < 0.2f;
        created.AddComponent<Tumbler>();
    }

    public static void Check()
    {
        // An infinite or undefined coordinate carries over into the squared length, so one test
        // covers all three.
        foreach (var instance in Instances)
            if (
                !float.IsFinite(instance.Transform.Position.LengthSquared())
                || !float.IsFinite(instance.Transform.Rotation.X)
            )
                Faults.Add($"{Time.FrameCount}: has a non-finite pose");
        // Walks a copy, because `DestroyNow` removes the tumbler from `Instances` through
        // `WhenDestroyed`.
        foreach (var instance in Instances.ToArray())
            if (instance.Transform.Position.Y < -20)
                DestroyNow(instance.SceneObject);
    }

    /// <summary>
    /// The set's own result is the order check: `Add` is false for a second enter without an exit,
    /// `Contains` for a stay without an enter, and `Remove` for an exit without one.
    /// </summary>
    public void TriggerEnter(Contact contact) => Receive(contact, "enters", _inside.Add((contact.Own, contact.Other)));

    public void TriggerStay(Contact contact) =>
        Receive(contact, "stays", _inside.Contains((contact.Own, contact.Other)));

    public void TriggerExit(Contact contact) =>
        Receive(contact, "leaves", _inside.Remove((contact.Own, contact.Other)));

    /// <summary>
    /// Collisions aren't tracked as pairs, so only the check for an inactive receiver applies to
    /// them.
    /// </summary>
    public void CollisionEnter(Contact contact) => Receive(contact, "collides", isInOrder: true);

    public void FrameTick()
    {
        // Together with the 15 percent chance inside `Mutate`, a tumbler makes a change in about
        // 0.3 percent of its ticks.
        if (Rng.Value < 0.02f)
            Mutate(null);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Instances.Add(this);
    }

    protected override void WhenDestroyed()
    {
        Instances.Remove(this);
        base.WhenDestroyed();
    }

    private void Receive(Contact contact, string action, bool isInOrder)
    {
        if (IsDestroyed || !SceneObject.ActiveInHierarchy)
            Faults.Add($"{Time.FrameCount}: {action} while inactive");
        // A callback queued before the switch proves nothing about order. Its pair is taken out
        // again, since `TriggerEnter` has just added it and the next real enter would otherwise
        // look like a duplicate.
        if (WasSwitched(contact.Own) || WasSwitched(contact.Other))
            _inside.Remove((contact.Own, contact.Other));
        else if (!isInOrder)
            Faults.Add($"{Time.FrameCount}: {action} out of order");
        // Comes last, so that the change made here can't affect the judgement of this callback.
        Mutate(contact.Other);
    }

    /// <summary>
    /// An unknown collider yields 0, so it would only pass for switched in frame 0.
    /// </summary>
    private static bool WasSwitched(Collider collider) => Switched.GetValueOrDefault(collider) == Time.FrameCount;

    private void Mutate(Collider? touched)
    {
        if (Instances.Count == 0 || Rng.Value > 0.15f)
            return;
        // Falls back to a random tumbler when nothing was touched or the touched object has none,
        // such as the ground.
        var other = touched?.GetComponent<Tumbler>() ?? Instances[Rng.Range(0, Instances.Count)];
        var body = other.GetComponent<Rigidbody>();
        switch (Rng.Range(0, 10))
        {
            case 0:
                Destroy(other.SceneObject);
                break;
            case 1:
                DestroyNow(other.SceneObject);
                break;
            case 2 or 3:
                Forget(other, () => other.SceneObject.SetActive(!other.SceneObject.ActiveSelf));
                break;
            case 4:
                var parent = Rng.Value < 0.5f ? null : Instances[Rng.Range(0, Instances.Count)].Transform;
                // Refuses a parent that lies below the object, which would close a loop. A null
                // parent passes, because null is not true, and moves the object to the root.
                if (parent?.IsChildOf(other.Transform) != true)
                    Forget(other, () => other.Transform.SetParent(parent));
                break;
            case 5:
                other.Transform.Position = Rng.InsideSphere() * 3 + new Vector3(0, 3, 0);
                break;
            case 6:
                other.Transform.LocalScale = Vector3.One * Rng.Range(0, 1.5f);
                break;
            case 7 when body is not null:
                body.IsKinematic = !body.IsKinematic;
                break;
            case 8 when body is not null:
                body.AddForce(MathUtil.Normalized(Rng.InsideSphere()) * 5, ForceMode.Impulse);
                break;
            case 9:
                // Without its body the object's colliders are no longer attached to it, so their
                // contacts have to be forgotten as well.
                Forget(other, () => DestroyNow(body));
                break;
        }
    }

    /// <summary>
    /// A collider that is deactivated or moves to another body loses its contacts without an exit callback.
    /// </summary>
    private static void Forget(Tumbler other, Action change)
    {
        var colliders = other.GetComponentsInChildren<Collider>(includeInactive: true);
        // `ToArray` reads the states now. A lazy query would read them after the change and find
        // no difference.
        var before = colliders.Select(State).ToArray();
        change();
        foreach (var collider in colliders.Where((collider, i) => State(collider) != before[i]))
        {
            Switched[collider] = Time.FrameCount;
            // Searches every tumbler, because the other side holds the same pair the other way
            // round.
            foreach (var instance in Instances)
                instance._inside.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);
        }

        static (bool, Rigidbody?) State(Collider collider) =>
            (collider.SceneObject.ActiveInHierarchy, collider.AttachedRigidbody);
    }
}
