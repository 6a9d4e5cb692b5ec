/*
 * Checks that ObjectText can write values and object graphs as text and read them back unchanged,
 * and that it rejects bad text with a FormatException. Engine objects are not written into the
 * text: Write collects them in a list, and Read needs such a list to resolve them.
 */
namespace Tests;

public sealed class ObjectTextTests : EngineTest
{
    /// <summary>
    /// Each value comes with the type it is declared as. Under object the text itself must carry
    /// the concrete type, or 5L could come back as an int.
    /// </summary>
    public static TheoryData<object?, Type> Values =>
        new()
        {
            { 5, typeof(int) },
            { 5L, typeof(object) },
            { 0.1f, typeof(float) },
            { float.NaN, typeof(float) },
            { 1.0 / 3, typeof(object) },
            { 12.50m, typeof(decimal) },
            { "text \" ü", typeof(string) },
            { null, typeof(string) },
            { DayOfWeek.Friday, typeof(DayOfWeek) },
            { new DateTime(2024, 2, 29, 1, 2, 3, DateTimeKind.Utc).AddTicks(7), typeof(DateTime) },
            { TimeSpan.FromTicks(123456789), typeof(object) },
            { new Vector3(1, 0.1f, -3e20f), typeof(Vector3) },
            { Quaternion.Identity, typeof(Quaternion) },
            { new Color(0.123f, 1, 0, 0.5f), typeof(Color) },
            { (Vector2?)Vector2.One, typeof(Vector2?) },
        };

    [Theory]
    [MemberData(nameof(Values))]
    public void Value_survives_a_round_trip(object? value, Type type)
    {
        var objects = new List<EngineObject>();
        var read = ObjectText.Read(ObjectText.Write(value, type, objects), type, objects);
        Assert.Equal(value, read);
        // Compares the runtime types as well; null has none, hence the conditional calls.
        Assert.Equal(value?.GetType(), read?.GetType());
    }

    [Fact]
    public void Object_graph_round_trip_keeps_concrete_types_and_engine_objects()
    {
        var (one, two) = (new SceneObject("one"), new SceneObject("two"));
        var map = new Dictionary<IThing, IThing?>
        {
            [new Named { Name = "a" }] = new Holder<int>
            {
                Items = [1, 2],
                Target = two,
                Self = one,
            },
            [new Named { Name = "b" }] = null,
        };
        var objects = new List<EngineObject>();
        var text = ObjectText.Write(map, map.GetType(), objects);
        // The order is that of writing: Target comes before Self.
        Assert.Equal([two, one], objects);

        // Swapping the list swaps the results, since the text holds only positions: position 0 now
        // gives one for Target, and position 1 gives two for Self.
        objects = [one, two];
        var read = (Dictionary<IThing, IThing?>)ObjectText.Read(text, map.GetType(), objects)!;
        // Named has no equality of its own, so the keys are compared by name.
        Assert.Equal(["a", "b"], read.Keys.Select(key => ((Named)key).Name));
        var holder = Assert.IsType<Holder<int>>(read.Values.First());
        Assert.Equal([1, 2], holder.Items);
        Assert.Same(one, holder.Target);
        Assert.Same(two, holder.Self);
    }

    /// <summary>
    /// Among the cases are a position with no entry in the empty object list, an int where an
    /// IThing is required, an unknown field and an unclosed list. Assert.Throws accepts exactly
    /// FormatException, not a derived type.
    /// </summary>
    [Theory]
    [InlineData("""{ "object": 3 }""", typeof(SceneObject))]
    [InlineData("""{ "type": "SceneObject" }""", typeof(object))]
    [InlineData("""{ "type": "Random", "value": 1 }""", typeof(object))]
    [InlineData("""{ "type": "int", "value": 1 }""", typeof(IThing))]
    [InlineData("""{ "Unknown": 1 }""", typeof(Named))]
    [InlineData("1.5", typeof(int))]
    [InlineData("[1, 2", typeof(List<int>))]
    public void Invalid_text_throws_a_format_exception(string text, Type type) =>
        Assert.Throws<FormatException>(() => ObjectText.Read(text, type, []));

    public interface IThing;

    public sealed class Named : IThing
    {
        [Serialized]
        public string Name = "";
    }

    public sealed class Holder<T> : IThing
    {
        [Serialized]
        public List<T> Items = [];

        [Serialized]
        public SceneObject? Target;

        /// <summary>
        /// Declared as object, so only the written data can tell that it holds an engine object.
        /// </summary>
        [Serialized]
        public object? Self;
    }
}
