/*
 * Exercises SceneObjectPool, the keeper that holds a pool for each template, and EngineObjectPool.
 * Template and Placed build objects with a GOPoolMember, through which an object returns itself,
 * and a Recorder, which writes the pool's callbacks to the static Calls list. A pool is set up
 * with Initialize, then used through Retrieve and Return. Delayed and automatic returns need
 * Runtime.Frame or Frames to let time pass.
 */
namespace Tests;

public sealed class SceneObjectPoolTests : EngineTest
{
    /// <summary>
    /// Static because the pool creates the Recorder instances, which have no reference to the test.
    /// The constructor must therefore clear it for each test.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly SceneObjectPool _pool = new();
    private readonly Transform _parent;

    public SceneObjectPoolTests()
    {
        Calls.Clear();
        _parent = new SceneObject("Pool").Transform;
        new SceneObject().AddComponent<StaticUpdater>();
    }

    [Fact]
    public void Pooled_object_is_notified_at_each_life_cycle_stage()
    {
        // With an initial count of 0 the first Retrieve has to create the object, so its creation
        // and registration are recorded just before its retrieval.
        _pool.Initialize(_parent, Template(), [], 0);

        var arrow = _pool.Retrieve()!;
        Assert.Equal(("Arrow [Pooled_0]", true), (arrow.Name, arrow.ActiveSelf));
        // Moved out of the pool's parent so that the return has to put it back.
        arrow.Transform.SetParent(null);
        arrow.GetComponent<GOPoolMember>()!.ReturnPool();
        Assert.Equal((_parent, false), (arrow.Transform.Parent, arrow.ActiveSelf));
        // Asks for more than the one inactive object there is; the pool destroys that one and is
        // then empty.
        _pool.DeleteInactive(5);

        Assert.Equal(["instantiated", "registered False", "retrieved", "returned", "unregistered"], Calls);
        Assert.True(arrow.IsDestroyPending);
        Assert.False(_pool.HasAvailableObject);
    }

    [Fact]
    public void Inactive_objects_are_reused_in_order_and_destroyed_ones_are_skipped()
    {
        _pool.Initialize(_parent, Template(), [], 4);
        var spare = _parent.Children.Select(child => child.SceneObject).ToArray();
        // The first spare is gone at once, while the second is only marked for destruction because
        // no frame runs in between. Retrieve must pass over both.
        DestroyNow(spare[0]);
        Destroy(spare[1]);

        Assert.Same(spare[2], _pool.Retrieve());
        Assert.Same(spare[3], _pool.Retrieve());
        _pool.Return(spare[3]);
        _pool.Return(spare[2]);
        // Returning it twice logs an error and must not queue it twice, or the last Retrieve below
        // would yield it again instead of a new object.
        _pool.Return(spare[2]);
        Assert.Single(ExpectedErrors(), error => error.Contains("Somethings really fishy, Arrow [Pooled_2]"));
        Assert.Same(spare[3], _pool.Retrieve());

        // Destroyed while in use, so it never comes back and the pool goes on with the next
        // inactive object.
        Destroy(spare[3]);
        Runtime.Frame(0.01f);
        Assert.Same(spare[2], _pool.Retrieve());
        Assert.DoesNotContain(_pool.Retrieve(), spare);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Scene_instances_are_adopted_as_configured_unless_pending_destruction()
    {
        SceneObject inUse = Placed(startsActive: true),
            spare = Placed(startsActive: false),
            going = Placed(startsActive: false);
        Destroy(going);

        // The list names spare twice, and the next call registers both objects again, yet each is
        // registered only once. The one pending destruction is left out.
        _pool.Initialize(_parent, Template(), [inUse, spare, going, spare], 0);
        _pool.RegisterInstantiatedObjects([inUse, spare]);

        Assert.Equal(["registered True", "registered False"], Calls);
        Assert.Equal((true, false), (inUse.ActiveSelf, spare.ActiveSelf));
        // Only spare is available, since inUse started active and counts as retrieved until it is
        // returned.
        Assert.Same(spare, _pool.Retrieve());
        Assert.False(_pool.HasAvailableObject);
        inUse.GetComponent<GOPoolMember>()!.ReturnPool();
        Assert.Same(inUse, _pool.Retrieve());
    }

    [Fact]
    public void Delayed_return_happens_once_even_if_the_object_is_deactivated()
    {
        _pool.Initialize(_parent, Template(), [], 1);
        var arrow = _pool.Retrieve()!;
        var member = arrow.GetComponent<GOPoolMember>()!;

        // The first request stands: neither the immediate return nor the deactivation replaces or
        // cancels it. After 0.1 s the object is still out, and after 0.3 s the delay of 0.25 s has
        // passed.
        member.ReturnPool(0.25f);
        member.ReturnPool();
        arrow.SetActive(false);
        Runtime.Frame(0.1f);
        Assert.False(_pool.HasAvailableObject);
        Runtime.Frame(0.1f);
        Runtime.Frame(0.1f);
        Assert.True(_pool.HasAvailableObject);

        // An earlier return cancels the delayed one, so that it cannot affect the next use.
        Assert.Same(arrow, _pool.Retrieve());
        member.ReturnPool(0.1f);
        _pool.Return(arrow);
        Assert.Same(arrow, _pool.Retrieve());
        // These frames add up to 0.2 s, so a delay of 0.1 s that was still running would have
        // returned the object by now.
        Runtime.Frame(0.1f);
        Runtime.Frame(0.1f);
        Assert.False(_pool.HasAvailableObject);
        member.ReturnPool();
        Assert.True(_pool.HasAvailableObject);

        // Other requests are ignored also if a listener of the retrieval requested the delay.
        ((SceneObjectPoolMembership)member.PoolMembership).onRetrieved += _ => member.ReturnPool(0.15f);
        _pool.Retrieve();
        member.ReturnPool();
        Assert.False(_pool.HasAvailableObject);
        Runtime.Frame(0.1f);
        Runtime.Frame(0.1f);
        Assert.True(_pool.HasAvailableObject);
    }

    [Fact]
    public void Object_whose_return_listener_failed_can_be_used_and_returned_again()
    {
        _pool.Initialize(_parent, Template(), [], 1);
        var member = _pool.Retrieve()!.GetComponent<GOPoolMember>()!;
        // Kept in a variable because removing a handler needs the same delegate that was added.
        Action<SceneObject> fail = _ => throw new InvalidOperationException();
        member.PoolMembership.onReturnPool += fail;
        // The listener's exception reaches the caller, but the object must be back in the pool all
        // the same, as the next Retrieve shows.
        Assert.Throws<InvalidOperationException>(member.ReturnPool);
        member.PoolMembership.onReturnPool -= fail;

        Assert.Same(member.SceneObject, _pool.Retrieve());
        member.ReturnPool();
        Assert.True(_pool.HasAvailableObject);
    }

    /// <summary>
    /// One case ends with a particle system that does not loop, the other with a timer of 0.3 s.
    /// Both are still active after 0.1 s and must have returned after 0.7 s.
    /// </summary>
    [Theory]
    [InlineData(
        """ "PooledParticle": { "_poolMember": "." }, "ParticleSystem": { "_loops": false, "_duration": 0.2, "_lifetime": 0.2 } """
    )]
    [InlineData(""" "OnEnableTimerReturnPool": { "_poolMember": ".", "_timer": { "duration": 0.3 } } """)]
    public void Pooled_effect_returns_automatically_after_every_use(string components)
    {
        // The two dollar signs make single braces plain JSON text, so only the doubly braced
        // components is filled in.
        Resources.AddText("Test", $$"""{ "template": { "components": { "GOPoolMember": {}, {{components}} } } }""");
        _pool.Initialize(_parent, Resources.Load<SceneObject>("Test")!, [], 1);

        // The second round shows that the effect or timer starts afresh when the object is reused.
        for (var use = 0; use < 2; use++)
        {
            var effect = _pool.Retrieve()!;
            Runtime.Frame(0.1f);
            Assert.True(effect.ActiveSelf);
            Assert.Equal("Test", effect.GetComponent<GOPoolMember>()!.PrefabID);
            Frames(6, 0.1f);
            Assert.False(effect.ActiveSelf);
            Assert.True(_pool.HasAvailableObject);
        }
    }

    [Fact]
    public void Keeper_creates_pools_on_demand_and_overriding_destroys_unlisted_ones()
    {
        var keeper = (PMDefaultHandledSceneObjectPool)PointerModelSceneObjectPool.MainInstance;
        SceneObject arrow = Template(),
            coin = Template("Coin");

        // The keeper has no pool for this template yet, so the call creates one, with a parent
        // object of its own below the keeper.
        var flying = VPoolExtension.Retrieve(keeper, arrow, new Vector3(1, 2, 3), Quaternion.Identity)!;
        Assert.Equal(new Vector3(1, 2, 3), flying.Transform.Position);
        Assert.Equal("Arrow[PoolParent]", flying.Transform.Parent!.Name);
        Assert.Same(keeper.Transform, flying.Transform.Parent.Parent);
        var pooledCoin = keeper.Retrieve(coin)!;

        // Coin is listed again, so its pool and the object in use survive. Arrow is not, so its
        // pool goes, and with it the object that is still flying.
        keeper.OverridePools([
            new PoolInfo { Prefab = coin },
            new PoolInfo { Prefab = Template("Key"), InitialCount = 2 },
        ]);
        Assert.Equal((true, false), (flying.IsDestroyPending, pooledCoin.IsDestroyPending));
        Assert.False(keeper.ContainsPool(arrow));
        // The override puts the two initial Key objects below a scene root named after the keeper,
        // unlike pools created on demand, whose parent sits below the keeper.
        Assert.Equal(
            2,
            Scenes.Active.Roots.Single(root => root.Name == keeper.Name + "[PoolParent]").Transform.ChildCount
        );
    }

    [Fact]
    public void Object_is_not_used_again_while_its_return_is_still_being_reported()
    {
        _pool.Initialize(_parent, Template(), [], 1);
        var arrow = _pool.Retrieve()!;
        SceneObject? next = null;
        // The listener retrieves while arrow is still being returned. It must get another object,
        // as otherwise the rest of the return would deactivate one already in use. The ??= limits
        // this to the first report.
        arrow.GetComponent<GOPoolMember>()!.onReturnPool += () => next ??= _pool.Retrieve();

        arrow.GetComponent<GOPoolMember>()!.ReturnPool();

        Assert.Equal((false, true), (arrow.ActiveSelf, next!.ActiveSelf));
        Assert.Same(arrow, _pool.Retrieve());
    }

    /// <summary>
    /// With false the first Retrieve creates the pool; with true TryAddPool does, and the nested
    /// request arrives while the pool's initial object is being registered.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Object_can_retrieve_another_of_its_template_while_it_is_created(bool isConfigured)
    {
        var keeper = PointerModelSceneObjectPool.MainInstance;
        var template = Template();
        SceneObject? other = null;
        Recorder.WhenRegistered = () =>
        {
            // Cleared first, because the nested Retrieve registers another object and would
            // otherwise call this again without end.
            Recorder.WhenRegistered = null;
            other = keeper.Retrieve(template);
        };
        if (isConfigured)
            keeper.TryAddPool(_parent, template, [], 1);

        var first = keeper.Retrieve(template)!;

        Assert.True(first.ActiveSelf && other!.ActiveSelf && first != other);
        first.GetComponent<GOPoolMember>()!.ReturnPool();
        other.GetComponent<GOPoolMember>()!.ReturnPool();
        Assert.Equal([first, other], [keeper.Retrieve(template)!, keeper.Retrieve(template)!]);
    }

    [Fact]
    public void Engine_object_pool_raises_events_when_exhausted_and_refilled()
    {
        var recorded = new List<string>();
        var pool = new EngineObjectPool();
        pool.onNoAvailableObjectLeft += _ => recorded.Add("dry");
        pool.onObjectBecomeAvailable += _ => recorded.Add("refilled");
        // Cloning on demand is off, so two tokens are all there is, and a third request gives null
        // and an error.
        pool.Initialize(new Token { Name = "Token" }, [], 2, canCloneAtNeed: false);

        var first = pool.Retrieve()!;
        Assert.Equal("Token [Pooled_0]", first.Name);
        var second = pool.Retrieve()!;
        Assert.Null(pool.Retrieve());
        Assert.Single(ExpectedErrors());
        pool.Return(second);
        pool.Return(first);

        // Each event marks a change of state: the second return adds no further "refilled" because
        // an object was already available.
        Assert.Equal(["dry", "refilled"], recorded);
        Assert.Same(second, pool.Retrieve());
    }

    private static SceneObject Template(string name = "Arrow")
    {
        var model = new SceneObject(name);
        model.SetActive(false);
        model.AddComponent<GOPoolMember>();
        model.AddComponent<Recorder>();
        // The template is copied from a throwaway model. The copy comes from an inactive model, so
        // it must be activated before use, and the model is destroyed to leave only the template.
        var template = Copier.CopyTrees([model], asTemplates: true)[0];
        template.SetActive(true);
        DestroyNow(model);
        return template;
    }

    /// <summary>
    /// Builds an object as if placed in the scene by hand. The _startsActive field decides whether
    /// the pool adopts it as in use or as a spare.
    /// </summary>
    private static SceneObject Placed(bool startsActive)
    {
        var placed = new SceneObject("Placed");
        Authored.With(placed.AddComponent<GOPoolMember>(), "_startsActive", startsActive);
        placed.AddComponent<Recorder>();
        return placed;
    }

    private sealed class Token : DataAsset;

    private sealed class Recorder
        : Component,
            ISceneObjectPoolInstantiateListener,
            ISceneObjectPoolRegisterListener,
            ISceneObjectPoolRetrieveListener,
            ISceneObjectPoolReturnedListener,
            ISceneObjectPoolUnregisterListener
    {
        /// <summary>
        /// Lets a test act in the middle of a registration. Being static, it reaches instances the
        /// pool creates, and the test that sets it must also clear it.
        /// </summary>
        public static Action? WhenRegistered;

        public void OnInstantiatedBySceneObjectPool() => Calls.Add("instantiated");

        public void OnRegisteredToSceneObjectPool(bool startsActive)
        {
            Calls.Add($"registered {startsActive}");
            WhenRegistered?.Invoke();
        }

        public void OnRetrievedFromSceneObjectPool() => Calls.Add("retrieved");

        public void OnReturnedToSceneObjectPool() => Calls.Add("returned");

        public void OnUnregisterFromSceneObjectPool() => Calls.Add("unregistered");
    }
}
