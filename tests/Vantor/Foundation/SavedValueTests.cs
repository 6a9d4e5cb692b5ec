/*
 * Checks how VSerialization turns a value into JSON plus a list of the engine objects it refers
 * to, and back. The text is only readable together with that list. The last test covers Load,
 * which falls back to a generated default and stores it.
 */
namespace Tests;

public sealed class SavedValueTests : EngineTest
{
    [Fact]
    public void Serialized_value_round_trips_with_its_engine_object_references()
    {
        var (one, other) = (new SceneObject("one"), new SceneObject("other"));
        VSerialization.SerixSerialize(new List<SceneObject> { one, other, one }, out var objects, out var json);

        List<SceneObject> read = [];
        VSerialization.SerixDeserialize(ref read, objects, json);
        Assert.Equal([one, other, one], read);
        // The object list is too short for the text, so reading throws and leaves the earlier
        // three elements in read.
        Assert.Throws<FormatException>(() => VSerialization.SerixDeserialize(ref read, [one], json));
        Assert.Equal(3, read.Count);
    }

    [Fact]
    public void Value_passed_as_an_object_is_read_back_as_its_own_type()
    {
        object value = new List<int> { 1, 2 };
        VSerialization.SerixSerialize(value, out var objects, out var json);
        List<int> read = [];
        VSerialization.SerixDeserialize(ref read, objects, json);
        Assert.Equal([1, 2], read);
    }

    [Fact]
    public void Default_generated_for_a_missing_or_corrupt_entry_is_saved()
    {
        var file = Guid.NewGuid().ToString();
        List<int> list = [];
        Assert.Equal([1, 2], list.Load("list", file, () => [1, 2]));
        // Getting [1, 2] instead of [3] proves that the first call saved its default.
        Assert.Equal([1, 2], list.Load("list", file, () => [3]));

        var store = new SaveStore(file);
        // The text breaks off in the middle, so it cannot be parsed. Load must replace it with [4]
        // and save that, which the call offering [5] then shows.
        store.Set("list", "[1, tw");
        store.Save();
        Assert.Equal([4], list.Load("list", file, () => [4]));
        Assert.Equal([4], list.Load("list", file, () => [5]));
        ExpectError("list was reset to its default");
    }
}
