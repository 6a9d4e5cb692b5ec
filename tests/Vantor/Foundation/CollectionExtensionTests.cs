/*
 * Pins down the edge cases of the collection helpers: null or missing input, duplicates, removal
 * while iterating, and lists of unequal length. The tests work on small literals whose expected
 * results show which rule applies. The last one sends a serializable set through Instantiate,
 * where the order Serialize, copy, Deserialize matters.
 */
namespace Tests;

public sealed class CollectionExtensionTests : EngineTest
{
    [Fact]
    public void Array_extensions_return_a_new_array()
    {
        int[] source = [1, 2, 1, 3];
        Assert.Equal([1, 2, 1, 3, 4], source.ArrayAdd(4));
        // A null array counts as empty.
        Assert.Equal([4], ((int[]?)null).ArrayAdd([4]));
        Assert.Equal([1, 1, 3], source.ArrayRemoveAt(1));
        Assert.Equal([1, 2, 1], source.ArrayRemoveAt(3));
        Assert.Equal([2, 3], source.ArrayRemoveMultiple(1));
        // The last 1 goes, not the first; removing the first would give 2, 1, 3.
        Assert.Equal([1, 2, 3], source.ArrayRemoveSingle(1));
        Assert.Equal([1, 1], source.ArrayRemoveIf(item => item > 1));
        // Without a match the source itself comes back, so a caller can't rely on getting a copy.
        Assert.Same(source, source.ArrayRemoveIf(item => item > 5));
        Assert.Equal([1, 2, 1, 3], source);
        Assert.Throws<ArgumentOutOfRangeException>(() => source.ArrayRemoveAt(4));
    }

    [Fact]
    public void List_elements_can_be_removed_during_iteration()
    {
        List<int> list = [1, 2, 3, 4, 5, 6];
        var done = new List<int>();
        list.RemoveIfAndDo(item => item % 2 == 0, done.Add);
        Assert.Equal([1, 3, 5], list);
        Assert.Equal([2, 4, 6], done);

        // The action changes the list that is being walked, which a plain foreach would answer
        // with an exception.
        list.IterateRemovalDo(item => item < 4, item => list.Remove(item));
        Assert.Equal([5], list);
        list.IterateRemovalDo(_ => true, null);

        list.Move(2);
        // Move shifts the items up by two places and fills the gap in front with default values.
        Assert.Equal([0, 0, 5], list);
        // No match gives null, not an empty list.
        Assert.Null(list.FindAllWith(item => item == 9));
        // An item of another type becomes null and keeps its place.
        Assert.Equal(["a", null], new object[] { "a", 1 }.CastToArray<string>());
    }

    [Fact]
    public void Loop_helpers_let_the_action_change_the_index_and_pair_lists_of_different_lengths()
    {
        var seen = "";
        new[] { "a", "b", "c" }.DoFor(
            (string item, ref int index) =>
            {
                seen += item;
                // The index goes from 0 to 1 here and to 2 by the loop itself, so "b" is skipped.
                if (item == "a")
                    index++;
            }
        );
        Assert.Equal("ac", seen);

        seen = "";
        new[] { "A", "B" }.DoDependentLoopAction([1, 2, 3, 4, 5], (a, b, _, _, _, _) => seen += a + b);
        // The shorter list starts over until the longer one ends: index 2 takes "A" again.
        Assert.Equal("A1B2A3B4A5", seen);
    }

    [Fact]
    public void Multi_value_dictionary_removes_a_key_with_its_last_value()
    {
        var lists = new Dictionary<string, List<int>>();
        lists.AddOrCreate("a", 1);
        lists.AddOrCreate("a", 2);
        lists.DecreaseOrRemove("a", 1);
        // A missing key is ignored.
        lists.DecreaseOrRemove("b", 1);
        Assert.Equal([2], lists["a"]);
        lists.DecreaseOrRemove("a", 2);
        Assert.Empty(lists);

        var map = new Dictionary<string, int>();
        map.InsertListToDictionary([new PairProvider("a", 1), new PairProvider("a", 2), new PairProvider("b", 3)]);
        // The first pair wins when a key comes twice.
        Assert.Equal(1, map["a"]);
        map.RemoveWithValues(value => value < 3);
        Assert.Equal(["b"], map.Keys);
    }

    [Fact]
    public void Serializable_set_survives_a_copy_of_its_owner()
    {
        var owner = new SceneObject("owner").AddComponent<SetOwner>();
        owner.Set.UnionWith(["a", "b"]);
        owner.Set.Serialize();

        var copy = Instantiate(owner);
        copy.Set.Deserialize();

        // Sorted because a set promises no order.
        Assert.Equal(["a", "b"], copy.Set.Order());
    }

    private sealed class SetOwner : Component
    {
        [Serialized]
        public SerializableHashSet<string> Set = [];
    }

    private sealed record PairProvider(string DictionaryKey, int DictionaryValue)
        : IDictionaryPairProvider<string, int>;
}
