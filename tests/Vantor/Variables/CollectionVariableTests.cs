/*
 * Checks how variables holding collections behave when elements are edited, when keys create them
 * and when untyped lists are converted for them. A key's CreateVariable or a direct constructor
 * supplies the variable, and elements then go in through typed calls or the boxed ones of
 * IListVariable. Such edits keep the same collection object in the variable, so its value event
 * stays silent, while a collection with its own events still raises them.
 */
namespace Tests;

public sealed class CollectionVariableTests : EngineTest
{
    [Fact]
    public void Modifying_a_collection_in_place_raises_no_variable_events()
    {
        var variable = (ListCustomVariable<string>)new TextsKey().CreateVariable();
        variable.onVariableValueChanged += _ => Assert.Fail("It is still the same list");
        variable.AddRange(["a", "b", "a"]);
        variable.Remove("a");
        // Remove("a") took out just the first match, turning a, b, a into b, a; removing the
        // absent "c" changes nothing.
        variable.Remove("c");
        Assert.Equal(["b", "a"], variable.Value);
        // The variable's own list is the source here, so the call has to cope with the list it
        // reads being the list it modifies.
        variable.AddRange(variable.Value);
        Assert.Equal(["b", "a", "b", "a"], variable.Value);
        variable.RemoveRange(variable.Value);
        Assert.Empty(variable.Value);
    }

    [Fact]
    public void Boxed_add_range_stops_at_the_first_element_of_another_type()
    {
        IListVariable list = new ListCustomVariable<int> { Value = [] };
        // Elements are cast and added one by one with no rollback: 1 and 2 are already in when
        // null fails to unbox as int, and 3 is not reached.
        Assert.Throws<InvalidCastException>(() => list.AddRangeBoxed(new object?[] { 1, 2, null, 3 }));
        Assert.Equal([1, 2], ((ListCustomVariable<int>)list).Value);
        Assert.Throws<InvalidCastException>(() => list.RemoveRangeBoxed(new object[] { 1, "2" }));
        Assert.Equal([2], ((ListCustomVariable<int>)list).Value);
        // A variable without a collection assigned refuses the add instead of creating a list.
        Assert.Throws<InvalidOperationException>(() => new ListCustomVariable<int>().AddBoxed(1));
    }

    [Fact]
    public void Collections_raise_their_own_events_when_modified_through_the_variable()
    {
        var variable = new SignalingListSceneObjectCVK().CreateVariable();
        var added = 0;
        variable.Value.onAdd += (_, _) => added++;
        ((IListVariable)variable).AddBoxed(new SceneObject("thing"));
        Assert.Equal(1, added);

        var tags = new ListHashSetstringCVK().CreateVariable();
        ((IListVariable)tags).AddRangeBoxed(new[] { "a", "b", "a" });
        Assert.Equal(["a", "b"], tags.Value.List);
    }

    [Fact]
    public void Collection_keys_create_the_matching_variable_type_with_an_empty_collection()
    {
        Assert.Empty(Assert.IsType<SceneObjectConcreteListVariable>(new ListSceneObjectCVK().CreateVariable()).Value);
        Assert.Empty(Assert.IsType<SceneObjectListVariable>(new IListSceneObjectCVK().CreateVariable()).Value);
        Assert.Empty(Assert.IsType<ListCustomVariable<Collider>>(new ListColliderCVK().CreateVariable()).Value);
        Assert.IsType<SceneObjectSignalingListVariable>(new SignalingListSceneObjectCVK().CreateVariable());
        Assert.Null(new MapKey().CreateVariable().Value);
    }

    [Fact]
    public void Collection_keys_convert_untyped_lists_to_their_value_type()
    {
        var (one, other) = (new SceneObject("one"), new SceneObject("other"));
        var key = new ListSceneObjectCVK();
        var variable = key.CreateVariable();
        variable.BoxedValue = key.GetTypedBoxedListFromObjectList([one, other, null]);
        Assert.Equal([one, other, null!], variable.Value);
        Assert.Throws<InvalidCastException>(() => key.GetTypedBoxedListFromObjectList([one.Transform]));
        // Unlike the conversion above, which throws on a Transform, this one puts null in its
        // place.
        Assert.Equal(new object?[] { one, null }, key.GetTypedBoxedList([one, one.Transform]));
        Assert.Equal(
            2,
            ((ListHashSet<string>)new ListHashSetstringCVK().GetTypedBoxedListFromObjectList(["a", "b", "a"])).Count
        );
    }

    private sealed class TextsKey : ListCustomVariableKey<string>;

    private sealed class MapKey : DictionaryCustomVariableKey<string, object, string, object>;
}
