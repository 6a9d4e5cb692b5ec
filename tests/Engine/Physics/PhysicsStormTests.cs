namespace Tests;

public sealed class PhysicsStormTests : EngineTest
{
    /// <summary>Bodies and triggers that do anything to each other inside contacts, steps and ticks.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Contacts_stay_in_order_and_nothing_is_left_whatever_the_handlers_do(int seed)
    {
        var bodies = PhysicsWorld.Simulation.RigidBodies.Count;
        Rng.Seed(seed);
        Tumbler.Begin();
        var ground = new SceneObject("ground");
        ground.Transform.Position = new Vector3(0, -1, 0);
        ground.AddComponent<BoxCollider>().Size = new Vector3(40, 2, 40);
        for (var frame = 0; frame < 400; frame++)
        {
            if (Tumbler.Count < 25)
                Tumbler.Make();
            Runtime.Frame(0.02f);
            Tumbler.Check();
        }
        Assert.Empty(Tumbler.Faults);
        Assert.Empty(Log.Errors.Where(error => !error.Contains("below itself")));
        foreach (var root in Scenes.Active.Roots.ToArray())
            DestroyNow(root);
        Assert.Equal((0, bodies), (Tumbler.Count, PhysicsWorld.Simulation.RigidBodies.Count));
    }
}

/// <summary>A body or a trigger that notes contacts out of turn and, now and then, changes whatever it meets.</summary>
public sealed class Tumbler : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, IFrameTick
{
    private static readonly List<Tumbler> Living = [];

    /// <summary>The frame in which a collider last lost its contacts: what was told of it then no longer counts.</summary>
    private static readonly Dictionary<Collider, int> Switched = [];

    private readonly HashSet<(Collider, Collider)> _inside = [];

    public static List<string> Faults { get; } = [];

    public static int Count => Living.Count;

    public static void Begin()
    {
        Living.Clear();
        Switched.Clear();
        Faults.Clear();
    }

    public static void Make()
    {
        var made = new SceneObject("tumbler");
        made.Transform.Position = Rng.InsideSphere() * 3 + new Vector3(0, 4, 0);
        var collider = (Collider)made.AddComponent(Rng.Value < 0.5f ? typeof(BoxCollider) : typeof(SphereCollider));
        collider.IsTrigger = Rng.Value < 0.3f;
        if (Rng.Value < 0.8f)
            made.AddComponent<Rigidbody>().IsKinematic = Rng.Value < 0.2f;
        made.AddComponent<Tumbler>();
    }

    public static void Check()
    {
        foreach (var one in Living)
            if (!float.IsFinite(one.Transform.Position.LengthSquared()) || !float.IsFinite(one.Transform.Rotation.X))
                Faults.Add($"{Time.FrameCount}: stands nowhere");
        foreach (var one in Living.ToArray())
            if (one.Transform.Position.Y < -20)
                DestroyNow(one.SceneObject);
    }

    public void TriggerEnter(Contact contact) => Receive(contact, "enters", _inside.Add((contact.Own, contact.Other)));

    public void TriggerStay(Contact contact) =>
        Receive(contact, "stays", _inside.Contains((contact.Own, contact.Other)));

    public void TriggerExit(Contact contact) =>
        Receive(contact, "leaves", _inside.Remove((contact.Own, contact.Other)));

    public void CollisionEnter(Contact contact) => Receive(contact, "collides", isInTurn: true);

    public void FrameTick()
    {
        if (Rng.Value < 0.02f)
            Storm(null);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Living.Add(this);
    }

    protected override void WhenDestroyed()
    {
        Living.Remove(this);
        base.WhenDestroyed();
    }

    private void Receive(Contact contact, string what, bool isInTurn)
    {
        if (IsDestroyed || !SceneObject.ActiveInHierarchy)
            Faults.Add($"{Time.FrameCount}: {what} while it is off");
        if (WasSwitched(contact.Own) || WasSwitched(contact.Other))
            _inside.Remove((contact.Own, contact.Other));
        else if (!isInTurn)
            Faults.Add($"{Time.FrameCount}: {what} out of turn");
        Storm(contact.Other);
    }

    private static bool WasSwitched(Collider part) => Switched.GetValueOrDefault(part) == Time.FrameCount;

    private void Storm(Collider? met)
    {
        if (Living.Count == 0 || Rng.Value > 0.15f)
            return;
        var other = met?.GetComponent<Tumbler>() ?? Living[Rng.Range(0, Living.Count)];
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
                var parent = Rng.Value < 0.5f ? null : Living[Rng.Range(0, Living.Count)].Transform;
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
                body.AddForce(Rng.OnSphere() * 5, ForceMode.Impulse);
                break;
            case 9:
                Forget(other, () => DestroyNow(body));
                break;
        }
    }

    /// <summary>What is switched off, or comes to another body, loses its contacts without a word.</summary>
    private static void Forget(Tumbler other, Action change)
    {
        var parts = other.GetComponentsInChildren<Collider>(includeInactive: true);
        var before = parts.Select(State).ToArray();
        change();
        foreach (var part in parts.Where((part, i) => State(part) != before[i]))
        {
            Switched[part] = Time.FrameCount;
            foreach (var one in Living)
                one._inside.RemoveWhere(pair => pair.Item1 == part || pair.Item2 == part);
        }

        static (bool, Rigidbody?) State(Collider part) => (part.SceneObject.ActiveInHierarchy, part.AttachedRigidbody);
    }
}
