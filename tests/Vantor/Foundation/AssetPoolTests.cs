namespace Tests;

public sealed class AssetPoolTests : EngineTest
{
    private static readonly List<string> Calls = [];
    private readonly GeneralScriptableObjectPool _pool;

    public AssetPoolTests()
    {
        Calls.Clear();
        _pool = new SceneObject().AddComponent<GeneralScriptableObjectPool>();
    }

    [Fact]
    public void An_asset_is_used_through_copies_that_are_told_of_each_use()
    {
        var original = new State();

        var copy = _pool.Retrieve(original)!;
        Assert.NotSame(original, copy);
        Assert.Equal((true, original), (copy.IsClone, copy.Original));
        _pool.Return(copy);
        Assert.Same(copy, _pool.Retrieve(original));
        Assert.Equal(["original", "clone", "retrieved", "returned", "retrieved"], Calls);

        _pool.Unregister(original);
        Assert.Equal("destroyed", Calls[^1]);
        Runtime.Frame(0.01f);
        Assert.False(Alive(copy));
        Assert.True(Alive(_pool.Retrieve(original)));
    }

    [Fact]
    public void A_copy_returned_twice_never_serves_two_machines()
    {
        var original = new State();
        var copy = _pool.Retrieve(original)!;

        _pool.Return(copy);
        _pool.Return(copy);

        Assert.Single(ExpectedErrors());
        Assert.NotSame(_pool.Retrieve(original), _pool.Retrieve(original));
    }

    [Fact]
    public void An_asset_belongs_to_one_pool_as_long_as_that_pool_lives()
    {
        var other = new SceneObject().AddComponent<GeneralScriptableObjectPool>();
        var original = new State();
        var copy = other.Retrieve(original)!;

        Assert.Null(_pool.Retrieve(original));
        Assert.Null(other.Retrieve(copy));
        _pool.Return(original);
        Assert.Equal(3, ExpectedErrors().Length);

        DestroyNow(other);
        Assert.NotNull(_pool.Retrieve(original));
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
