/*
 * Tests key lookups in a hierarchy and in key lists, and the rule that a new key makes the static
 * cache of GenericKeyPath stale.
 */
namespace Tests;

public sealed class KeyTests : EngineTest
{
    [Fact]
    public void Transform_key_finds_the_first_match_depth_first_including_the_root()
    {
        var root = new SceneObject("Root");
        var left = new SceneObject("Left", root.Transform);
        var hand = new SceneObject("Hand", left.Transform);
        new SceneObject("Hand", root.Transform);

        // The "Hand" under "Left" wins although the other one is nearer to the root, because a
        // branch is searched to its end first.
        Assert.Same(hand.Transform, new TransformKey { ID = "Hand" }.FindInSceneObjectHierarchy(root));
        Assert.Same(root.Transform, new TransformKey { ID = "Root" }.FindInSceneObjectHierarchy(root));
        Assert.Null(new TransformKey { ID = "hand" }.FindInSceneObjectHierarchy(root));
    }

    [Fact]
    public void Key_set_lookup_ignores_key_order()
    {
        var authored = new KeyListPair<string, int> { KeyList = ["a", "b", "a"], ValueList = [1, 2] };
        var pairs = KKeySetPairUtility.ConvertToKeySetPairList([authored]);

        // Repeats don't count either: both lists come down to the set of "a" and "b". A part of
        // the set, such as "a" alone, doesn't match.
        Assert.True(KKeySetPairUtility.TryGetKeyGroupValues(pairs, ["b", "a", "b"], out var values));
        Assert.Same(pairs[0].ValueList, values);
        Assert.NotSame(authored.ValueList, values);
        Assert.False(KKeySetPairUtility.ContainsKeySet(pairs, ["a"]));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Another_key_invalidates_the_key_cache(bool isCopied)
    {
        // Must exist before the cache is filled, since creating it later would itself set
        // RequireUpdate.
        var original = new GenericKey();
        GenericKeyPath.InitIfNot();
        GenericKeyPath.Update([], new StringListConfig());
        GenericKeyPath.TypeToKeyDictionary.Add(typeof(GenericKey), []);
        Assert.False(GenericKeyPath.RequireUpdate);

        _ = isCopied ? Instantiate(original) : new GenericKey();

        Assert.True(GenericKeyPath.RequireUpdate);
        Assert.Empty(GenericKeyPath.TypeToKeyDictionary);
    }
}
