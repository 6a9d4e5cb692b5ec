/*
 * Tests how GeneralScriptableObjectPool clones an asset, reuses the clone and enforces ownership.
 * The nested State asset writes its callbacks to the static Calls list, so a test can compare
 * their exact order. Misuse is expected to log an error rather than throw, which the tests count
 * through ExpectedErrors.
 */
namespace Tests;

public sealed class AssetPoolTests : EngineTest
{
    private static readonly List<string> Calls = [];
    private readonly GeneralScriptableObjectPool _pool;

    public AssetPoolTests()
    {
        // The list is static and outlives the test instance, so entries of an earlier test would
        // spoil the expected order.
        Calls.Clear();
        _pool = new SceneObject().AddComponent<GeneralScriptableObjectPool>();
    }

    [Fact]
    public void Pool_hands_out_clones_and_notifies_them_on_each_retrieve_and_return()
    {
        var original = new State();

        var copy = _pool.Retrieve(original)!;
        Assert.NotSame(original, copy);
        Assert.Equal((true, original), (copy.IsClone, copy.Original));
        _pool.Return(copy);
        Assert.Same(copy, _pool.Retrieve(original));
        // The second retrieval adds only "retrieved", because the returned clone is reused and not
        // initialized again.
        Assert.Equal(["original", "clone", "retrieved", "returned", "retrieved"], Calls);

        _pool.Unregister(original);
        Assert.Equal("destroyed", Calls[^1]);
        // The callback comes at once, but the clone is checked for destruction only after a frame.
        Runtime.Frame(0.01f);
        Assert.False(Alive(copy));
        Assert.True(Alive(_pool.Retrieve(original)));
    }

    [Fact]
    public void Clone_returned_twice_is_not_handed_out_twice()
    {
        var original = new State();
        var copy = _pool.Retrieve(original)!;

        _pool.Return(copy);
        _pool.Return(copy);

        Assert.Single(ExpectedErrors());
        // If the second return had stored the clone again, both retrievals would give the same
        // object.
        Assert.NotSame(_pool.Retrieve(original), _pool.Retrieve(original));
    }

    [Fact]
    public void Asset_belongs_to_one_pool_until_that_pool_is_destroyed()
    {
        var other = new SceneObject().AddComponent<GeneralScriptableObjectPool>();
        var original = new State();
        var copy = other.Retrieve(original)!;

        Assert.Null(_pool.Retrieve(original));
        Assert.Null(other.Retrieve(copy));
        _pool.Return(original);
        // One error each for retrieving an asset owned by the other pool, retrieving from a clone,
        // and returning an original.
        Assert.Equal(3, ExpectedErrors().Length);

        DestroyNow(other);
        Assert.NotNull(_pool.Retrieve(original));
        // The count is still 3, so taking over the asset logged nothing.
        Assert.Equal(3, ExpectedErrors().Length);
    }

    private sealed class State : PoolableScriptableObject
    {
        protected override void OnInitializeAsOriginal() => Calls.Add("original");

        protected override void OnInitializeAsClone() => Calls.Add("clone");

        protected override void OnCheckoutRetrieval() => Calls.Add("retrieved");

        protected override void OnCheckoutReturn() => Calls.Add("returned");

        protected override void OnCheckoutDestroy() => Calls.Add("destroyed");
    }
}
