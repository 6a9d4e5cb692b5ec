/*
 * Checks which main object a collider is attributed to when ColliderOwnerPointer components
 * redirect it, and how target and tag searches use the objects found. Point adds a pointer with an
 * initial owner, so repeated calls build a chain such as _collider to _host to _rider. The lookups
 * named final follow the chain to its end, while GetPointedColliderOwner stops at the first link.
 * xUnit builds the class anew for each test, so the three objects start out unconnected.
 */
namespace Tests;

public sealed class ColliderOwnershipTests : EngineTest
{
    private readonly CustomMainBehaviour _host;
    private readonly CustomMainBehaviour _rider;
    private readonly SphereCollider _collider;

    public ColliderOwnershipTests()
    {
        _host = CreateMain("Host");
        _rider = CreateMain("Rider");
        _collider = new SceneObject("Bone").AddComponent<SphereCollider>();
    }

    [Fact]
    public void A_collider_belongs_to_the_main_at_the_end_of_its_pointers()
    {
        // Without a pointer or a main there is no owner, yet the out transform is still filled
        // with the collider's own.
        Assert.False(_collider.GetFinalPointedColliderOwner(out _, out var ownerTransform));
        Assert.Same(_collider.Transform, ownerTransform);

        Point(_collider, _host);
        Assert.True(_collider.GetFinalPointedColliderOwner(out var owner, out ownerTransform));
        Assert.Same(_host, owner);
        Assert.Same(_host.Transform, ownerTransform);
        Assert.Same(_host.Transform, _collider.GetPointedRootTransform());

        // The rider now owns everything that the host owns.
        Point(_host, _rider);
        Assert.True(_collider.GetFinalPointedColliderOwner(out owner, out _));
        Assert.Same(_rider, owner);
        // The single-step lookup still reports the host, although the host now points on to the
        // rider.
        _collider.GetPointedColliderOwner(out owner, out _);
        Assert.Same(_host, owner);
    }

    [Fact]
    public void Cyclic_pointer_chain_terminates()
    {
        Point(_collider, _host);
        var inner = Point(_host, _rider);
        // Host and rider now point at each other. The chain has no natural end, so the assertions
        // only require some owner and leave open which of the two it is.
        Point(_rider, _host);
        Assert.NotNull(inner.GetFinalOwner());
        Assert.NotNull(inner.GetFinalSceneObjectOwner());
        Assert.NotNull(VPointerUtil.GetFinalColliderOwner(inner));

        var own = CreateMain("Own");
        // An owner that points at itself is the shortest cycle and must resolve to that same
        // owner.
        Assert.Same(own, Point(own, own).GetFinalOwner());
    }

    [Fact]
    public void Setting_the_owner_keeps_the_initial_root_transform()
    {
        var pointer = Point(_collider, _host);
        pointer.SetOwner(_rider);
        Assert.Same(_host, pointer.Owner);

        pointer.SetOwner(_rider);
        Assert.Same(_rider, pointer.GetFinalOwner());
        // The final main owner has moved to the rider, while the scene object stays that of the
        // initial owner. The two can therefore differ after SetOwner.
        Assert.Same(_host.SceneObject, pointer.GetFinalSceneObjectOwner());
    }

    [Fact]
    public void An_object_without_a_main_can_own_a_collider()
    {
        var crate = new SceneObject("Crate");
        var pointer = _collider.SceneObject.AddComponent<ColliderOwnerPointer>();
        // With this flag a bare scene object is accepted as owner. It has no main, so owner
        // lookups report false, but the root transform still resolves to the crate.
        Authored.With(pointer, "_useSceneObject", true);
        pointer.SetInitialOwner(crate);

        Assert.Null(pointer.Owner);
        Assert.False(pointer.OwnerIsMainBehaviour);
        Assert.Same(crate, pointer.OwnerSceneObject);
        Assert.False(_collider.GetFinalPointedColliderOwner(out _, out _));
        Assert.Same(crate.Transform, _collider.GetPointedRootTransform());
    }

    [Fact]
    public void Body_part_takes_precedence_over_a_plain_pointer_and_falls_back_to_its_initial_owner()
    {
        var detectable = _collider.SceneObject.AddComponent<CollisionDetectable>();
        Point(_collider, _rider);
        var part = _collider.SceneObject.AddComponent<CharacterBodyPart>();
        part.SetInitialOwner(_host);
        // This has to run after both the pointer and the body part are attached, so that the
        // detectable can choose between them.
        detectable.GetOnObject();

        Assert.Same(_host, detectable.Owner);
        part.SetOwner(_rider);
        Assert.Same(_rider, detectable.GetFinalOwner());
        // The cast selects the overload for a main owner, as a plain null does not say which type
        // is meant. Passing null drops the rider and brings back the initial owner.
        part.SetOwner((IMainBehaviour?)null);
        Assert.Same(_host, detectable.GetFinalOwner());
    }

    [Fact]
    public void Colliders_related_to_the_caller_are_not_targets()
    {
        var key = new RelationKey();
        var owner = Actors.Make("Owner");
        var weapon = Actors.Make("Weapon");
        weapon.AddRelation(key, owner);
        var edge = weapon.SceneObject.AddComponent<SphereCollider>();

        // The weapon is excluded as the caller itself, even with a key under which it has no
        // relation.
        Assert.False(edge.GetNonSelfRootRelativeMain(weapon, new RelationKey(), out _));
        Assert.False(edge.GetNonSelfRootRelativeMain(owner, key, out _));
        // For an unrelated caller the target is the owner, since the relation is followed from the
        // weapon to its root.
        Assert.True(edge.GetNonSelfRootRelativeMain(_host, key, out var target));
        Assert.Same(owner, target);
    }

    [Fact]
    public void Objects_are_found_by_the_tags_of_containers_and_definers()
    {
        var root = new SceneObject("Root");
        // Object a carries the tag only in its container and b only in its definers, so each
        // source has to be searched. Object c has a different tag and must be left out.
        foreach (var (name, listed, defined) in new[] { ("a", "hot", ""), ("b", "", "hot"), ("c", "cold", "") })
        {
            var part = new SceneObject(name);
            part.Transform.SetParent(root.Transform);
            Authored.With(part.AddComponent<TagContainer>(), "_tagList", new List<string> { listed });
            part.AddComponent<TagDefiner>().Tag = defined;
            // The second definer with the same tag checks that b is listed once and not once per
            // definer.
            part.AddComponent<TagDefiner>().Tag = defined;
            part.AddComponent<SphereCollider>();
        }
        List<SphereCollider> colliders = [];
        List<SceneObject> objects = [];
        VDetectionUtil.FillComponentListByTags(root.Transform, "hot", colliders);
        VDetectionUtil.FillSceneObjectListByTags(root.Transform, "hot", objects);

        Assert.Equal(["a", "b"], colliders.Select(collider => collider.Name));
        Assert.Equal(["a", "b"], objects.Select(found => found.Name));
    }

    private static CustomMainBehaviour CreateMain(string name) =>
        new SceneObject(name).AddComponent<CustomMainBehaviour>();

    /// <summary>
    /// The pointer goes onto the scene object of the given component, so a call for a main
    /// redirects whatever already points to that main.
    /// </summary>
    private static ColliderOwnerPointer Point(Component from, MainBehaviour owner)
    {
        var pointer = from.SceneObject.AddComponent<ColliderOwnerPointer>();
        pointer.SetInitialOwner(owner);
        return pointer;
    }
}
