/*
 * Exercises the components that write variables into a blackboard: typed lists, object lists,
 * nested and redirected lists, and an applier that looks for its board among its ancestors. Most
 * tests build an overrider with Make, fill its private fields through Authored.With, call
 * ApplyOverrides on the shared _board and read the result back with Get. The template test goes
 * through InitializeStandard instead, and the applier test through activation of its object.
 */
namespace Tests;

public sealed class OverriderTests : EngineTest
{
    private readonly floatCVK _speed = Keys.Make<floatCVK>("speed");
    private readonly IListSceneObjectCVK _doors = Keys.Make<IListSceneObjectCVK>("doors");
    private readonly SignalingListSceneObjectCVK _signalingKey = Keys.Make<SignalingListSceneObjectCVK>("signal");
    private readonly ConfigurableBlackboard _board;

    public OverriderTests()
    {
        _board = new SceneObject("board").AddComponent<ConfigurableBlackboard>();
    }

    [Fact]
    public void List_overrider_applies_the_last_value_and_skips_entries_without_a_key()
    {
        Authored
            .With(
                Make<FloatVBOList>(),
                "_variables",
                new List<FloatVBOList.Info>
                {
                    new()
                    {
                        Key = _speed,
                        Value = 1,
                        AllMustBeDelegated = true,
                    },
                    new() { Value = 5 },
                    new() { Key = _speed, Value = 2 },
                }
            )
            .ApplyOverrides(_board);
        var speed = _board.Get(_speed, false)!;
        // The third entry overwrites the value 1 with 2 but does not set AllMustBeDelegated, so
        // the flag from the first entry has to survive the second write.
        Assert.Equal((2, true), (speed.Value, speed.AllMustBeDelegated));
        // The middle entry has no key. It costs one logged error, and the entry after it is still
        // applied.
        Assert.Equal("Key is null! board ignoring this one!", ExpectedErrors().Single());
    }

    [Fact]
    public void Signaling_list_overrider_publishes_one_list_under_two_keys()
    {
        var door = new SceneObject("door");
        var overrider = Authored.With(Make<SceneObjectSignalingListVBO>(), "_listCVK", _doors);
        Authored.With(overrider, "_signalingListCVK", _signalingKey).ApplyOverrides(_board);

        // The door is added through one key and read through the other, which works only if both
        // variables hold the same list instance.
        _board.Get(_doors, false)!.Value.Add(door);
        Assert.Same(door, Assert.Single(_board.Get(_signalingKey, false)!.Value));
    }

    [Fact]
    public void Object_overrider_applies_once_and_rejects_mismatched_types()
    {
        var door = new SceneObject("door");
        var overrider = Make<ObjectListVariableOverrider>();
        overrider.AddOrReplace(_doors, []);
        overrider.AddOrReplace(_speed, [door]);
        // Replacing an entry removes the old one and appends the new one, so the order changes
        // from _doors, _speed to _speed, _doors.
        overrider.AddOrReplace(_doors, [door]);
        Assert.Equal([_speed, _doors], overrider.InstallList.Select(entry => entry.Key!));

        overrider.ApplyOverrides(_board);
        Assert.Equal([door], _board.Get(_doors, false)!.Value);
        // A list of scene objects does not fit a float key, so that entry logs the one error and
        // creates no variable.
        Assert.False(_board.HasKey(_speed, false));
        Assert.Single(ExpectedErrors());
        // Applying empties the list, including the rejected entry, so a second application would
        // have nothing left to install.
        Assert.Empty(overrider.InstallList);
    }

    [Fact]
    public void Each_copy_of_a_prepared_template_gets_the_values_of_its_object_overrider_once()
    {
        var door = new SceneObject("door");
        var model = Make<ObjectListVariableOverrider>();
        var board = model.SceneObject.AddComponent<ConfigurableBlackboard>();
        // The location points at the model's own object, so the board finds the overrider that
        // sits beside it, and each copy should find its own.
        Authored.With(board, "_overriderLocation", model.Transform);
        model.AddOrReplace(_doors, [door]);
        var template = Copier.CopyTrees([model.SceneObject], asTemplates: true)[0];
        // Initializing the template must leave its entries in place, because the copies made below
        // still need them.
        template.GetComponent<ConfigurableBlackboard>()!.InitializeStandard();

        // The second round matters: it would fail if the first copy had used up the entries of the
        // template.
        for (var i = 0; i < 2; i++)
        {
            var copy = Instantiate(template);
            copy.GetComponent<ConfigurableBlackboard>()!.InitializeStandard();
            Assert.Equal([door], copy.GetComponent<ConfigurableBlackboard>()!.Get(_doors, false)!.Value);
            Assert.Empty(copy.GetComponent<ObjectListVariableOverrider>()!.InstallList);
        }
    }

    [Fact]
    public void Cyclic_overriders_do_not_recurse_forever()
    {
        var list = Make<VBOList>();
        var redirected = list.SceneObject.AddComponent<RedirectedVariableBlackboardOverrider>();
        // This closes the loop: the list contains the redirector, and the redirector leads back to
        // the object that carries the list. Unbounded recursion would overflow the stack and end
        // the whole test process.
        redirected.RedirectionTransform = list.Transform;
        list.Overriders.Add(redirected);
        list.ApplyOverrides(_board);
        Assert.NotEmpty(ExpectedErrors());
    }

    [Fact]
    public void Hierarchy_applier_writes_to_the_nearest_ancestor_blackboard()
    {
        var overrider = Make<FloatVBOList>();
        Authored.With(
            overrider,
            "_variables",
            new List<FloatVBOList.Info>
            {
                new() { Key = _speed, Value = 3 },
            }
        );
        // The first applier is a child of the board and writes 3 to it. The second has no parent,
        // so it finds no board and logs the error checked below.
        foreach (var parent in new[] { _board.Transform, null })
        {
            var sceneObject = new SceneObject("applier", parent);
            // The applier acts when its object becomes active, so its fields have to be set while
            // it is inactive.
            sceneObject.SetActive(false);
            var applier = Authored.With(sceneObject.AddComponent<HierarchyVBOApplier>(), "_firstInParents", true);
            Authored.With(applier, "_overriderObject", overrider.SceneObject);
            sceneObject.SetActive(true);
        }
        Assert.Equal(3, _board.Get(_speed, false)!.Value);
        Assert.Equal("No Blackboard Found! Applier = applier", ExpectedErrors().Single());
    }

    private static T Make<T>()
        where T : Component, new() => new SceneObject("overrider").AddComponent<T>();
}
