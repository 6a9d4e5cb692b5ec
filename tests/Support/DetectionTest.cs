namespace Tests;

/// <summary>A running actor with a trigger at the origin, and visitors to move in and out of it.</summary>
public abstract class DetectionTest : EngineTest
{
    protected static readonly Vector3 Outside = new(20, 0, 0);

    private readonly List<string> _events = [];
    private int _keyCount;

    protected DetectionTest()
    {
        Owner = Actors.Make("Owner");
        Owner.InitializeIfNot();
        Owner.BeginIfNot();
        Trigger = AddTrigger(Owner.SceneObject);
    }

    protected MonoActor Owner { get; }

    protected TriggerDetector Trigger { get; }

    protected static TriggerDetector AddTrigger(SceneObject target)
    {
        var box = target.AddComponent<BoxCollider>();
        (box.IsTrigger, box.Size) = (true, new Vector3(4));
        return Authored.With(target.AddComponent<TriggerDetector>(), "_useArgEvent", true);
    }

    /// <summary>A running actor outside the trigger, with a child for each collider. These have the engine tag "Body".</summary>
    protected static MonoActor Visitor(string name, int colliders = 1, params string[] tags)
    {
        var actor = Actors.Make(name);
        actor.Transform.Position = Outside;
        actor.SceneObject.AddComponent<SceneObjectEvents>();
        actor.SceneObject.AddComponent<TagContainer>().Tags.UnionWith(tags);
        actor.SceneObject.AddComponent<Rigidbody>().IsKinematic = true;
        for (var i = 0; i < colliders; i++)
        {
            var part = new SceneObject(name + i, actor.Transform) { Tag = "Body" };
            part.AddComponent<SphereCollider>();
            part.AddComponent<ColliderOwnerPointer>().SetInitialOwner(actor);
        }
        actor.InitializeIfNot();
        actor.BeginIfNot();
        foreach (var tag in tags)
            actor.AddTag(tag);
        return actor;
    }

    protected static void Move(Component moved, Vector3 position)
    {
        moved.Transform.Position = position;
        Clock.Frames(3);
    }

    /// <summary>A field that resolves to a new variable on the owner with the given value.</summary>
    protected RelationVariableField<TKey, T> Field<TKey, T>(T value)
        where TKey : CustomVariableKey<T>, new() => new() { Key = Key<TKey, T>(value) };

    protected TKey Key<TKey, T>(T value)
        where TKey : CustomVariableKey<T>, new()
    {
        var key = Authored.With(new TKey(), "_id", $"Key{_keyCount++}");
        Owner.Hold(key, value);
        return key;
    }

    protected void Record(string text) => _events.Add(text);

    /// <summary>Asserts what was recorded since the last call.</summary>
    protected void AssertEvents(string expected)
    {
        Assert.Equal(expected, string.Join(", ", _events));
        _events.Clear();
    }
}
