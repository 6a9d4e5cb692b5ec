/*
 * Tests that copying a scene object, a component, a data asset or a plain object gives the copy
 * its own data. The broad test fills an Everything on the source, instantiates it and lets the
 * copy compare itself with the source: references into the copied hierarchy must lead to the copy,
 * while references out of it stay as they were. Fields without the Serialized mark must not
 * travel, which the Cache, _cache and Runtime fields detect. Callback order is read from the
 * static Calls list, which CallbackRecorder writes and the constructor empties before each test.
 */
namespace Tests;

public sealed class CopyTests : EngineTest
{
    /// <summary>
    /// Static, because the recorders are created by the engine and have no reference to the running
    /// test.
    /// </summary>
    private static readonly List<string> Calls = [];

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so this drops what an earlier test
    /// left in the static list.
    /// </summary>
    public CopyTests()
    {
        Calls.Clear();
    }

    [Fact]
    public void Copy_has_its_own_data_and_internal_references_point_into_the_copy()
    {
        // Has no parent, so it lies outside the hierarchy under root and the copy has to refer to
        // this same object.
        var outside = new SceneObject("outside");
        var root = new SceneObject("root") { Tag = "Player", Layer = 3 };
        var child = new SceneObject("child", root.Transform);
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        var source = root.AddComponent<Everything>();
        source.Fill(child, outside);

        // Passing a component copies the whole object it sits on, children included, and returns
        // the matching component of the copy.
        var copy = Instantiate(source);
        var copiedChild = copy.Transform.GetChild(0).SceneObject;

        Assert.Equal(("root(Clone)", "Player", 3), (copy.Name, copy.SceneObject.Tag, copy.SceneObject.Layer));
        Assert.Equal(new Vector3(1, 2, 3), copiedChild.Transform.LocalPosition);
        Assert.NotSame(child, copiedChild);
        copy.CheckAgainst(source, copiedChild, outside);
    }

    /// <summary>
    /// Everything declares these fields without initializers, so the empty values have to come from
    /// AddComponent. The second check shows that a copy of empty data is filled in the same way.
    /// </summary>
    [Fact]
    public void Unauthored_strings_lists_and_objects_are_empty_instead_of_null()
    {
        var created = new SceneObject("made").AddComponent<Everything>();
        created.CheckEmpty();
        Instantiate(created).CheckEmpty();
    }

    [Fact]
    public void Instantiate_runs_load_created_and_enabled_callbacks_in_order_at_the_given_pose()
    {
        var source = new SceneObject("source");
        // Deactivated before the recorder is added, so that the copy starts inactive too and the
        // first expectation holds only the store and load callbacks.
        source.SetActive(false);
        source.AddComponent<CallbackRecorder>();
        var parent = new SceneObject("parent");
        parent.Transform.Position = new Vector3(10, 0, 0);

        var inactive = Instantiate(source, parent.Transform);
        Assert.Equal(["store", "loaded"], Calls);
        // The source has a local position of zero, so under a parent at x = 10 the copy ends up at
        // 10 in world space.
        Assert.Equal(new Vector3(10, 0, 0), inactive.Transform.Position);
        Calls.Clear();

        // Activating the source makes its own recorder report, so the list is cleared again before
        // the copy is made.
        source.SetActive(true);
        Calls.Clear();
        // The position is in world space: the parent stands at x = 10, yet the copy must report 1.
        // Because the recorder reads it inside WhenCreated, the pose has to be set before that
        // callback runs.
        Instantiate(source, new Vector3(1, 0, 0), Quaternion.Identity, parent.Transform);
        Assert.Equal(["store", "loaded", "created at 1", "enabled"], Calls);
    }

    [Fact]
    public void Copied_data_asset_keeps_its_values_and_gets_its_loaded_callback()
    {
        var asset = new Asset
        {
            Name = "Speed",
            Value = 7,
            Runtime = 5,
        };
        // A reference to the copied asset itself has to lead to the copy afterwards, not back to
        // the source.
        asset.Self = asset;
        var copy = Instantiate(asset);
        // Runtime is not marked, so the 5 stays behind: the copy starts at 0 and its single
        // WhenLoaded call raises it to 1. A result of 6 would mean that the field was copied.
        Assert.Equal(("Speed(Clone)", 7, 1), (copy.Name, copy.Value, copy.Runtime));
        Assert.Same(copy, copy.Self);
    }

    [Fact]
    public void Copying_a_chain_succeeds_and_copying_a_cycle_throws()
    {
        // Links are plain objects, so CopyValue copies them by following Next, here three links
        // deep.
        var chain = new Link { Next = new Link { Next = new Link() } };
        var copy = Copier.CopyValue(chain);
        Assert.NotSame(chain.Next, copy.Next);
        Assert.NotNull(copy.Next!.Next);
        Assert.Null(copy.Next.Next.Next);

        // Drops the third link and closes a loop of two, chain to Next and back to chain, which
        // following Next would never leave.
        chain.Next.Next = chain;
        Assert.Throws<InvalidOperationException>(() => Copier.CopyValue(chain));
        // The earlier copy still has three links and no loop. Copying it after the exception shows
        // that the failed attempt left nothing behind that disturbs the next one.
        Assert.NotNull(Copier.CopyValue(copy).Next);
    }

    [Fact]
    public void Every_type_with_authored_fields_can_be_created_and_copied()
    {
        // Abstract types and open generic types are left out because they can't be instantiated.
        // The query is lazy, so the assemblies are searched when the loop below runs.
        var types =
            from assembly in new[]
            {
                typeof(Runtime).Assembly,
                typeof(GenericKey).Assembly,
                typeof(Game.Ability).Assembly,
            }
            from type in assembly.GetTypes()
            where !type.IsAbstract && !type.ContainsGenericParameters && AuthoredFields.Marked(type).Any()
            select type;
        // Failures are collected instead of thrown, so one run names all the types that need
        // attention.
        var failures = new List<string>();
        foreach (var type in types)
        {
            try
            {
                var (source, copy) = (Copier.Create(type), Copier.New(type));
                AuthoredFields.Of(type).Copy(ref FieldAddress.Of(source), ref FieldAddress.Of(copy));
            }
            catch (Exception error)
            {
                // Reflection wraps an exception thrown by a constructor in another one, so the
                // inner message tells more.
                failures.Add($"{type.Name}: {(error.InnerException ?? error).Message}");
            }
        }
        Assert.Empty(failures);
    }

    /// <summary>
    /// Holds a private field in a base class. Reflection on the derived type doesn't return such a
    /// field, so the copier also has to look at the base types.
    /// </summary>
    private abstract class BaseComponent : Component
    {
        [Serialized]
        private int _inherited = 1;

        public int Inherited
        {
            get => _inherited;
            set => _inherited = value;
        }
    }

    /// <summary>
    /// Has a field for each kind of authored data under test. A new kind needs a field here, a
    /// value in Fill and a check in both CheckAgainst and CheckEmpty.
    /// </summary>
    private sealed class Everything : BaseComponent
    {
        [Serialized]
        private string _text;

        [Serialized]
        private List<int> _numbers;

        [Serialized]
        private IReadOnlyList<SceneObject> _references;

        [Serialized]
        private Dictionary<string, Part> _map;

        [Serialized]
        private HashSet<DayOfWeek> _days;

        [Serialized]
        private Part[] _array;

        [Serialized]
        private List<Entry> _entries;

        /// <summary>
        /// The declared type is an interface, so the copy has to take the type from the value, here
        /// Circle.
        /// </summary>
        [Serialized]
        private IShape? _shape;

        [Serialized]
        private Part _part;

        [Serialized]
        private Transform? _inside;

        [Serialized]
        private SceneObject? _outside;

        [Serialized]
        private Vector3? _maybe;

        /// <summary>
        /// Not marked: Fill sets it to 2, but the copy must show the 1 of this initializer.
        /// </summary>
        private int _cache = 1;

        /// <summary>
        /// Adds to the collections and writes into _part without creating them, so the component
        /// has to come from AddComponent, which fills them in.
        /// </summary>
        public void Fill(SceneObject child, SceneObject outside)
        {
            Inherited = 5;
            _text = "text";
            _numbers.AddRange([1, 2, 3]);
            _references = [child, outside];
            _map["one"] = new Part { Size = 1 };
            _days.Add(DayOfWeek.Friday);
            _array = [new Part { Size = 2 }];
            _entries.Add(
                new Entry
                {
                    Name = "entry",
                    Target = child,
                    Cache = 9,
                }
            );
            _shape = new Circle { Radius = 4 };
            _part.Size = 3;
            _part.Cache = 3;
            _inside = child.Transform;
            _outside = outside;
            _maybe = Vector3.One;
            _cache = 2;
        }

        /// <summary>
        /// Runs on the copy. The child passed in is the copied one, while outside is the original
        /// object, so the same comparison covers both kinds of reference.
        /// </summary>
        public void CheckAgainst(Everything source, SceneObject child, SceneObject outside)
        {
            Assert.Equal((5, "text", 1), (Inherited, _text, _cache));
            Assert.Equal([1, 2, 3], _numbers);
            Assert.NotSame(source._numbers, _numbers);
            Assert.Equal([child, outside], _references);
            Assert.Equal(1, _map["one"].Size);
            Assert.NotSame(source._map["one"], _map["one"]);
            Assert.Equal([DayOfWeek.Friday], _days);
            Assert.NotSame(source._days, _days);
            Assert.Equal(2, _array[0].Size);
            Assert.NotSame(source._array[0], _array[0]);
            // Entry is a struct, so assigning it whole would bring along the Cache value of 9. The
            // expected 0 shows that only its marked fields are copied.
            Assert.Equal(("entry", child, 0), (_entries[0].Name, _entries[0].Target, _entries[0].Cache));
            Assert.Equal(4, Assert.IsType<Circle>(_shape).Radius);
            Assert.NotSame(source._shape, _shape);
            Assert.Equal((3, 0), (_part.Size, _part.Cache));
            Assert.Same(child.Transform, _inside);
            Assert.Same(outside, _outside);
            Assert.Equal(Vector3.One, _maybe);
        }

        /// <summary>
        /// Inherited is 1 here because the initializer of the base class has to survive creation
        /// and copying. Fields declared nullable stay null, while _part gets an object.
        /// </summary>
        public void CheckEmpty()
        {
            Assert.Equal((1, ""), (Inherited, _text));
            Assert.Empty(_numbers);
            Assert.Empty(_references);
            Assert.Empty(_map);
            Assert.Empty(_days);
            Assert.Empty(_array);
            Assert.Empty(_entries);
            Assert.NotNull(_part);
            Assert.Null(_shape);
            Assert.Null(_maybe);
        }
    }

    private sealed class Part
    {
        [Serialized]
        public int Size;
        public int Cache;
    }

    /// <summary>
    /// A struct inside a list, with a scene reference that has to be redirected to the copied
    /// child.
    /// </summary>
    private record struct Entry
    {
        [Serialized]
        public string Name;

        [Serialized]
        public SceneObject Target;
        public int Cache;
    }

    private interface IShape;

    private sealed class Circle : IShape
    {
        [Serialized]
        public float Radius;
    }

    /// <summary>
    /// A null Next ends the chain and has to stay null in the copy.
    /// </summary>
    private sealed class Link
    {
        [Serialized]
        public Link? Next;
    }

    private sealed class Asset : DataAsset
    {
        [Serialized]
        public int Value;

        [Serialized]
        public Asset? Self;
        public int Runtime;

        /// <summary>
        /// Counts the calls, so a second or a missing load callback would show in the value of
        /// Runtime.
        /// </summary>
        protected override void WhenLoaded() => Runtime++;
    }

    private sealed class CallbackRecorder : Component, IStoreNotice
    {
        public void BeforeStore() => Calls.Add("store");

        public void AfterLoad() => Calls.Add("loaded");

        protected override void WhenCreated() => Calls.Add($"created at {Transform.Position.X}");

        protected override void WhenEnabled() => Calls.Add("enabled");
    }
}
