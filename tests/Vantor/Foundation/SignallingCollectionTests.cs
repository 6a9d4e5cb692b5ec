/*
 * Checks which events the signalling collections raise, in what order, and which changes stay
 * silent. Listeners append short codes to _received: + for added, - for removed, [index]old:new
 * for replaced and * for any change. Received joins and empties them, so each assertion sees only
 * what happened since the last one. The final tests clone and serialize the collections, which
 * must keep their contents but not their listeners.
 */
namespace Tests;

public sealed class SignallingCollectionTests : EngineTest
{
    private readonly List<string> _received = [];

    /// <summary>
    /// Reading has a side effect: it drains the list, so a second read in a row gives an empty
    /// string.
    /// </summary>
    private string Received => string.Join(" ", _received.Drain());

    [Fact]
    public void Unique_list_ignores_duplicates_without_raising_events()
    {
        var list = RecordedList(unique: true);
        list.Add("a");
        list.Add("b");
        list.Add("c");
        Assert.Equal("+a * +b * +c *", Received);

        // Each of these would add an item already present, in three different ways, and all leave
        // the list as it was.
        list.Add("a");
        list.Insert(0, "b");
        list[0] = "c";
        Assert.False(list.Remove("x"));
        Assert.Equal(("", "abc"), (Received, string.Concat(list)));

        list[0] = "x";
        Assert.True(list.Remove("b"));
        list.RemoveAt(0);
        // Only c is left here, and Clear reports it with a single * and no -c.
        list.Clear();
        Assert.Equal("[0]a:x * -b * -x * *", Received);
        Assert.Empty(list.Set);
    }

    [Fact]
    public void Non_unique_list_keeps_duplicates_and_raises_remove_even_for_absent_items()
    {
        var list = RecordedList(unique: false);
        list.Add("a");
        list.Add("a");
        // Returns false because nothing was removed, yet still raises the remove and change
        // events.
        Assert.False(list.Remove("x"));
        Assert.Equal("+a * +a * -x *", Received);

        Assert.True(list.Remove("a"));
        Assert.Contains("a", list);
        // One a remains in the list, but Set has already dropped it. For a list with duplicates,
        // Set does not tell whether an item is still there.
        Assert.DoesNotContain("a", list.Set);
    }

    [Fact]
    public void Dictionary_raises_events_for_added_and_removed_keys_but_not_replaced_values()
    {
        var map = new SignalingDictionary<string, int, string, int>();
        map.onAdd += (_, key, value) => _received.Add($"+{key}{value}");
        map.onRemove += (_, key, value) => _received.Add($"-{key}{value}");
        map.onChange += _ => _received.Add("*");

        map.Add("a", 1);
        // Replacing a value is silent, while the same indexer raises an add for the new key b.
        // Adding b again logs an error and keeps 3. The removal of a reports its current value, 2.
        map["a"] = 2;
        map["b"] = 3;
        map.Add("b", 4);
        Assert.False(map.Remove("x"));
        Assert.True(map.Remove("a"));

        Assert.Equal("+a1 * +b3 * -a2 *", Received);
        Assert.Equal([KeyValuePair.Create("b", 3)], map.ToArray());
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Unique_list_created_from_a_list_raises_add_for_each_distinct_element()
    {
        var list = new UniqueList<string>();
        list.Add("old");
        list.onAdded += (_, item) => _received.Add("+" + item);
        list.onRemoved += (_, item) => _received.Add("-" + item);
        list.onChanged += _ => _received.Add("*");

        // Nothing is raised for "old", which was there before, and the repeated a is reported
        // once.
        list.CreateFrom(["a", "a", "b"], withEvents: true);
        list.Remove("a");
        list.Remove("a");
        Assert.Equal("+a * +b * -a *", Received);

        // Replaces the contents without a sound, so only one c is left.
        list.CreateFrom(["c", "c"], withEvents: false);
        Assert.Equal(("", "c"), (Received, string.Concat(list.Elements)));
    }

    [Fact]
    public void ListHashSet_raises_only_enabled_events_in_a_fixed_order()
    {
        var set = new ListHashSet<string>(addEvent: true, removeEvent: true, changedEvent: true)
        {
            List = ["a", "b", "a"],
        };
        set.onAdd += args => _received.Add("+" + args.Added);
        set.onRemove += args => _received.Add("-" + args.Removed);
        set.onChanged += _ => _received.Add("*");
        // Count gives the two distinct items, while List keeps the repeated a, which is why an a
        // is still there after index 0 was overwritten.
        Assert.Equal((2, 0), (set.Count, set.IndexOf("a")));

        // Add raises * before +c, and repeating it does nothing. Setting index 0 to b is ignored
        // because b is present, while d replaces the first a. Inserting e raises no +e.
        set.Add("c");
        set.Add("c");
        set[0] = "b";
        set[0] = "d";
        set.Remove("b");
        set.Insert(0, "e");
        Assert.Equal("* +c -a +d * * -b *", Received);
        Assert.Equal(["e", "d", "a", "c"], set.List);

        // Set operations such as this raise nothing, even with all three events enabled.
        set.ExceptWith(["a", "e"]);
        Assert.Equal(("", "cd"), (Received, string.Concat(set.List.Order())));
        // Built from the list's current order, since the items left over are compared above only
        // after sorting. Clear reports each item, then one *.
        var expectedOnClear = string.Concat(set.List.Select(item => $"-{item} ")) + "*";
        set.Clear();
        Assert.Equal(expectedOnClear, Received);

        // Without flags the constructor enables no events, so these listeners hear nothing.
        var silent = new ListHashSet<string>();
        silent.onAdd += _ => _received.Add("+");
        silent.onChanged += _ => _received.Add("*");
        silent.Add("a");
        Assert.Equal("", Received);
    }

    [Fact]
    public void Cloned_and_saved_collections_keep_current_contents_but_not_listeners()
    {
        var holder = new SceneObject("holder").AddComponent<Holder>();
        holder.List.Add("a");
        holder.Map["b"] = 1;
        holder.Unique.Add("c");
        holder.Set.Add("d");
        // Authored.With returns the object it was given, so the nested call sets two fields. Parts
        // then finds its components through the transform in _point.
        Authored.With(Authored.With(holder.Parts, "_fromTransform", true), "_point", holder.Transform);
        Assert.Equal([holder], holder.Parts);
        holder.List.onChange += _ => _received.Add("*");

        var copy = Instantiate(holder);
        // Adding items the copy already holds must change nothing, which shows that uniqueness
        // still works after cloning.
        copy.List.Add("a");
        copy.Unique.Add("c");
        Assert.Equal(["a"], copy.List);
        Assert.Equal(1, copy.Map["b"]);
        Assert.Equal(["c"], copy.Unique.Elements);
        Assert.Contains("d", (IEnumerable<string>)copy.Set);
        // The copy finds itself, not holder, so its _point was redirected to its own transform.
        Assert.Equal([copy], copy.Parts);
        // The removal must neither touch the source's list nor reach the listener added to it.
        copy.List.Remove("a");
        Assert.Equal(("", "a"), (Received, string.Concat(holder.List)));

        VSerialization.SerixSerialize(holder.List, out var objects, out var text);
        SignalingList<string, string> read = new(unique: true);
        VSerialization.SerixDeserialize(ref read, objects, text);
        Assert.Equal(["a"], read);
    }

    [Fact]
    public void Stored_collection_keeps_elements_of_other_types_than_its_authored_ones()
    {
        // The list also names string as a type, but the 2 is not a string and must still survive
        // being stored. The map below does the same with "two" beside int.
        SignalingList<IComparable, string> list = ["a", 2, "c"];
        VSerialization.SerixSerialize(list, out var objects, out var text);
        SignalingList<IComparable, string> read = [];
        VSerialization.SerixDeserialize(ref read, objects, text);
        Assert.Equal<IComparable>(["a", 2, "c"], read);

        SignalingDictionary<string, IComparable, string, int> map = new() { ["a"] = 1, ["b"] = "two" };
        VSerialization.SerixSerialize(map, out objects, out text);
        SignalingDictionary<string, IComparable, string, int> readMap = new();
        VSerialization.SerixDeserialize(ref readMap, objects, text);
        Assert.Equal((2, 1, "two"), (readMap.Count, readMap["a"], readMap["b"]));
    }

    private SignalingList<string, string> RecordedList(bool unique)
    {
        var list = new SignalingList<string, string>(unique);
        list.onAdd += (_, item) => _received.Add("+" + item);
        list.onRemove += (_, item) => _received.Add("-" + item);
        list.onSetIndex += (_, index, old, now) => _received.Add($"[{index}]{old}:{now}");
        list.onChange += _ => _received.Add("*");
        return list;
    }

    private sealed class Holder : Component
    {
        [Serialized]
        public SignalingList<string, string> List = new(unique: true);

        [Serialized]
        public SignalingDictionary<string, int, string, int> Map = new();

        [Serialized]
        public UniqueList<string> Unique = new();

        [Serialized]
        public ListHashSet<string> Set = new();

        [Serialized]
        public ComponentList<Holder> Parts = new();
    }
}
