namespace Tests;

public sealed class KeyTests : EngineTest
{
    [Fact]
    public void A_transform_key_finds_the_first_of_that_name_depth_first_and_the_root_itself()
    {
        var root = new SceneObject("Root");
        var left = new SceneObject("Left", root.Transform);
        var hand = new SceneObject("Hand", left.Transform);
        new SceneObject("Hand", root.Transform);

        Assert.Same(hand.Transform, new TransformKey { ID = "Hand" }.FindInSceneObjectHierarchy(root));
        Assert.Same(root.Transform, new TransformKey { ID = "Root" }.FindInSceneObjectHierarchy(root));
        Assert.Null(new TransformKey { ID = "hand" }.FindInSceneObjectHierarchy(root));
    }

    [Fact]
    public void Values_are_found_by_their_set_of_keys_in_any_order()
    {
        var authored = new KeyListPair<string, int> { KeyList = ["a", "b", "a"], ValueList = [1, 2] };
        var pairs = KKeySetPairUtility.ConvertToKeySetPairList([authored]);

        Assert.True(KKeySetPairUtility.TryGetKeyGroupValues(pairs, ["b", "a", "b"], out var values));
        Assert.Same(pairs[0].ValueList, values);
        Assert.NotSame(authored.ValueList, values);
        Assert.False(KKeySetPairUtility.ContainsKeySet(pairs, ["a"]));
    }

    [Fact]
    public void A_newly_loaded_key_makes_the_gathered_ones_stale()
    {
        GenericKeyPath.InitIfNot();
        GenericKeyPath.Update([], new StringListConfig());
        GenericKeyPath.TypeToKeyDictionary.Add(typeof(GenericKey), []);
        Assert.False(GenericKeyPath.RequireUpdate);

        Instantiate(new GenericKey());

        Assert.True(GenericKeyPath.RequireUpdate);
        Assert.Empty(GenericKeyPath.TypeToKeyDictionary);
    }
}
