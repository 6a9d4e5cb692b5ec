/*
 * Checks which parts of an object graph LazyCloner.CloneRecursively copies, which it shares with
 * the source, and which graphs it refuses. Each test builds a graph from the private classes below
 * or from plain collections, clones it, and compares references as well as values. A shared
 * reference shows with Assert.Same, a real copy with Assert.NotSame.
 */
namespace Tests;

public sealed class LazyClonerTests : EngineTest
{
    [Fact]
    public void Clone_is_deep_but_shares_engine_objects_and_skips_delegates()
    {
        var target = new SceneObject("target");
        var source = new Holder
        {
            Target = target,
            Numbers = [1, 2],
            Parts =
            {
                ["a"] = new Part { Position = new(1, 2, 3), When = new DateTime(5) },
            },
            Names = new HashSet<string>(["x", "y"]),
            Tags = new ListHashSet<string>(addEvent: true, removeEvent: false, changedEvent: false) { "red" },
            Price = 2.5m,
            Day = DayOfWeek.Friday,
            Grid = new int[2, 2]
            {
                { 1, 2 },
                { 3, 4 },
            },
        };
        source.Changed += () => { };
        // Delegates sit in two places, the event and the callback list, and the copy must come out
        // with neither.
        source.Received.Add(() => { });

        var copy = (Holder)LazyCloner.CloneRecursively(source)!;

        Assert.Same(target, copy.Target);
        Assert.False(copy.HasSubscribers || copy.Received.Count > 0);
        Assert.Equal([1, 2], copy.Numbers);
        Assert.NotSame(source.Numbers, copy.Numbers);
        Assert.NotSame(source.Parts["a"], copy.Parts["a"]);
        Assert.Equal((new Vector3(1, 2, 3), new DateTime(5)), (copy.Parts["a"].Position, copy.Parts["a"].When));
        Assert.True(copy.Names.SetEquals(["x", "y"]) && copy.Names != source.Names);
        string? added = null;
        // Listening on the copy proves that it kept the addEvent flag given to the source's
        // constructor, since without that flag added would stay null.
        copy.Tags.onAdd += args => added = args.Added;
        copy.Tags.Add("blue");
        Assert.Equal(("blue", 2, 1), (added, copy.Tags.Count, source.Tags.Count));
        Assert.Equal((2.5m, DayOfWeek.Friday, 4), (copy.Price, copy.Day, copy.Grid[1, 1]));
    }

    [Fact]
    public void First_element_type_decides_whether_collection_elements_are_cloned()
    {
        var part = new Part();
        var mixed = new List<object> { "text", part };
        // The first element is a string, so the list is copied but the part at index 1 stays
        // shared. With the order reversed below, the part is cloned.
        Assert.Same(part, ((List<object>)LazyCloner.CloneRecursively(mixed)!)[1]);

        var parts = new List<object> { part, "text" };
        Assert.NotSame(part, ((List<object>)LazyCloner.CloneRecursively(parts)!)[0]);

        // A leading null does not decide the matter: the null is kept and the part after it is
        // still cloned.
        Part?[] gaps = [null, part];
        var copy = (Part?[])LazyCloner.CloneRecursively(gaps)!;
        Assert.Null(copy[0]);
        Assert.NotSame(part, copy[1]);
    }

    [Fact]
    public void Null_field_or_cycle_throws_with_the_outermost_field_name()
    {
        var circle = new Link { Next = new Link() };
        circle.Next.Next = circle;
        var broken = new Link { Next = new Link() };
        object[] self = [1f];
        // The new array first holds the one-float array twice, then takes itself as element 0,
        // which closes a cycle through an array instead of a field.
        self = [self, self];
        self[0] = self;

        // In circle the inner Next leads back to the start, in broken it is null. Either one makes
        // the whole clone fail.
        Assert.Equal("Next could not be cloned!", Refusal(circle));
        Assert.Equal("Next could not be cloned!", Refusal(broken));
        Assert.EndsWith("could not be cloned!", Refusal(self));

        static string Refusal(object value) =>
            Assert.Throws<InvalidOperationException>(() => LazyCloner.CloneRecursively(value)).Message;
    }

    private sealed class Link
    {
        public Link? Next;
    }

    private sealed class Part
    {
        public Vector3 Position;
        public DateTime When;
    }

    private sealed class Holder
    {
        public SceneObject? Target;
        public List<int> Numbers = [];
        public Dictionary<string, Part> Parts = [];
        public ISet<string> Names = new HashSet<string>();
        public ListHashSet<string> Tags = new();
        public decimal Price;
        public DayOfWeek Day;
        /// <summary>
        /// Stays null in the clone test, which succeeds, so an empty nullable value is no reason to
        /// refuse.
        /// </summary>
        public int? Nothing;
        public readonly CallbackList<Action> Received = new();
        public int[,] Grid = new int[0, 0];

        public event Action? Changed;

        /// <summary>
        /// An event can be read like a field only inside its declaring class, so the test needs
        /// this property to see whether handlers were copied.
        /// </summary>
        public bool HasSubscribers => Changed is not null;
    }
}
