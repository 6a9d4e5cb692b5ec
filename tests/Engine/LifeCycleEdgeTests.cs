/*
 * Checks the order and outcome of life cycle callbacks when hooks change the hierarchy while it is
 * being processed, along with scene loading, quitting and transforms given extreme numbers.
 * Scripted components append entries such as "child disabled" to one static list, and their hooks
 * run inside the matching callback. The constructor empties that list before each test, and tests
 * empty it again after their setup so that only the calls under test are compared. Destroy and
 * scene loads take effect during Runtime.Frame, whereas DestroyNow finishes before it returns.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Objects that destroy, toggle and reparent themselves and each other from inside their callbacks.</summary>
public sealed class LifeCycleEdgeTests : EngineTest
{
    private static List<string> Calls => Scripted.Calls;

    public LifeCycleEdgeTests()
    {
        Calls.Clear();
    }

    [Fact]
    public void Reenabling_reparenting_and_spawning_during_destruction_leaves_no_objects_behind()
    {
        var parent = Make("parent");
        var child = Make("child", parent);
        var survivor = new SceneObject("refuge");
        // Runs while the parent is already being destroyed. The nested DestroyNow and the toggling
        // of Enabled must add no calls, and moving the child to the survivor must not rescue it:
        // it is still alive here, but already marked for destruction.
        child.OnDisabled = () =>
        {
            DestroyNow(parent.SceneObject);
            parent.Enabled = false;
            parent.Enabled = true;
            child.Transform.SetParent(survivor.Transform);
            Assert.True(Alive(child) && child.IsDestroyPending);
        };
        // An object spawned under the dying parent still gets its created and enabled calls, then
        // is torn down within the same outer DestroyNow. A routine started now comes back already
        // stopped.
        parent.OnDestroyed = () =>
        {
            DestroyNow(parent);
            Make("late", parent);
            Assert.True(parent.StartRoutine(Endless()).Stopped);
        };
        Calls.Clear();
        DestroyNow(parent.SceneObject);
        Assert.Equal(
            [
                "parent disabled",
                "child disabled",
                "parent destroyed",
                "late created",
                "late enabled",
                "child destroyed",
                "late disabled",
                "late destroyed",
            ],
            Calls
        );
        Assert.Equal(0, survivor.Transform.ChildCount);
        Assert.Equal([survivor], Scenes.Active.Roots);
        Calls.Clear();
        Runtime.Frame(0.02f);
        // An empty frame shows that no tick, start or destruction was left pending.
        Assert.Empty(Calls);
        Assert.Empty(Log.Errors);

        static IEnumerator Endless()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void Created_callback_can_deactivate_its_object_and_disabled_callback_can_reactivate_it()
    {
        var target = new SceneObject("target");
        // Inactive before the components are added, so neither gets its created call until the
        // first activation.
        target.SetActive(false);
        var first = target.AddComponent<Scripted>();
        var second = target.AddComponent<Scripted>();
        (first.Alias, second.Alias) = ("first", "second");
        first.OnCreated = () => target.SetActive(false);
        target.SetActive(true);
        // The hook deactivates the object after the first created call, which holds back the
        // second component and both enabled calls. The next activation resumes there without
        // creating the first again.
        Assert.Equal(["first created"], Calls);
        target.SetActive(true);
        Assert.Equal(["first created", "second created", "first enabled", "second enabled"], Calls);

        Calls.Clear();
        first.OnDisabled = () => target.SetActive(true);
        target.SetActive(false);
        // The hook reactivates the object before the second component's turn. That one never
        // stopped being enabled, so it gets neither call.
        Assert.Equal(["first disabled", "first enabled"], Calls);
        Calls.Clear();
        Runtime.Frame(0);
        // Starts keep the order of creation, but being enabled again has put the first component
        // behind the second for ticks.
        Assert.Equal(["first started", "second started", "second tick", "first tick"], Calls.Take(4));
    }

    [Fact]
    public void Component_does_not_tick_before_it_has_started()
    {
        var spawner = Make("maker");
        spawner.OnTick = () =>
        {
            // Clears itself so that only one object is spawned over the two frames.
            spawner.OnTick = null;
            Make("spawned");
        };
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        // One tick in two frames means that the spawning frame gave the new object neither a
        // start, a tick nor an after call.
        Assert.Equal(
            ["spawned created", "spawned enabled", "spawned started", "spawned tick", "spawned after"],
            Calls.Where(call => call.StartsWith("spawned", StringComparison.Ordinal))
        );
    }

    [Fact]
    public void Destroyed_object_keeps_its_world_position_but_not_its_tree_in_memory()
    {
        var (stale, root, leaf) = DestroyTree();
        GC.Collect();
        // The sum of the root's (1, 0, 0) and the middle's (0, 2, 0), still readable without the
        // root.
        Assert.Equal(new Vector3(1, 2, 0), stale.Position);
        Assert.Equal((false, false), (root.IsAlive, leaf.IsAlive));

        // Kept out of line so that no local of the caller's frame holds the root or the leaf,
        // which would keep them from being collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static (Transform, WeakReference, WeakReference) DestroyTree()
        {
            var (root, middle, leaf) = (new SceneObject("root"), new SceneObject("middle"), new SceneObject("leaf"));
            middle.Transform.SetParent(root.Transform);
            leaf.Transform.SetParent(middle.Transform);
            (root.Transform.LocalPosition, middle.Transform.LocalPosition) = (Vector3.UnitX, Vector3.UnitY * 2);
            Destroy(root);
            Runtime.Frame(0);
            return (middle.Transform, new(root), new(leaf));
        }
    }

    [Fact]
    public void Scene_change_destroys_all_old_objects_except_kept_ones_before_creating_new_ones()
    {
        Resources.AddText("Old", Scene("a", "b"));
        Resources.AddText("New", Scene("c", "d"));
        Scenes.Load("Old");
        Runtime.Frame(0);
        // Made after the last frame, so its start is still due and comes before those of the new
        // scene's objects.
        var kept = Make("kept");
        Scenes.Keep(kept.SceneObject);
        Calls.Clear();
        var load = Scenes.Load("New");
        Assert.False(load.Done);
        Runtime.Frame(0);
        Assert.Equal(
            "a disabled,b disabled,a destroyed,b destroyed,"
                + "c created,d created,c enabled,d enabled,kept started,c started,d started",
            string.Join(',', Calls.Take(11))
        );

        var unknown = Scenes.LoadAdditive("Nowhere");
        var added = Scenes.LoadAdditive("Old");
        Runtime.Frame(0);
        // A failed load also ends as Done, and it does not hold up the load requested after it.
        Assert.True(unknown is { Done: true, Failed: true } && added is { Done: true, Failed: false });
        Assert.Contains(ExpectedErrors(), error => error.Contains("Nowhere"));
        Calls.Clear();
        Scenes.Unload("Old");
        Runtime.Frame(0);
        Assert.Equal(["a disabled", "b disabled", "a destroyed", "b destroyed"], Calls.Take(4));
        Assert.True(Alive(kept));

        // With two dollar signs, single braces are plain JSON and only double braces insert a
        // name.
        static string Scene(string first, string second) =>
            $$"""{ "scene": { "{{first}}": { "components": { "Scripted": {} } }, "{{second}}": { "components": { "Scripted": {} } } } }""";
    }

    [Fact]
    public void Quit_reaches_every_created_component_even_when_one_throws()
    {
        var inactive = Make("asleep");
        inactive.SceneObject.SetActive(false);
        // Its component is added while the object is inactive and so is never created, which is
        // why it gets no quit call. The sleeping one was created first and does get one.
        var never = new SceneObject("never");
        never.SetActive(false);
        never.AddComponent<Scripted>();
        Make("thrower").OnQuit = () => throw new InvalidOperationException("on purpose");
        Make("last").OnQuit = () => Assert.True(Alive(inactive));
        Calls.Clear();
        Runtime.Quit();
        // The second call must add nothing to the list.
        Runtime.Quit();
        Assert.Equal(["asleep quits", "thrower quits", "last quits"], Calls);
        Assert.Single(ExpectedErrors());
    }

    [Fact]
    public void Transform_stays_finite_when_given_invalid_values()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent).Transform;
        child.LocalPosition = new Vector3(1, 2, 3);
        // Dividing by 1e-40 overflows a float, 0 has no inverse and NaN spreads through any sum,
        // so each axis upsets the conversion from world to local space differently.
        parent.LocalScale = new Vector3(1e-40f, 0, float.NaN);
        child.Position = new Vector3(float.PositiveInfinity, 0, 0);
        child.Position = Vector3.One;
        child.LocalRotation = default;
        // Looking at its own position gives a direction of zero length.
        child.LookAt(child.Position);
        var other = new SceneObject("other").Transform;
        // Close to the largest float, about 3.4e38, so adding two such positions overflows.
        other.LocalPosition = new Vector3(3e38f);
        other.SetParent(parent);
        other.SetParent(null);
        parent.LocalPosition = new Vector3(3e38f);
        child.LocalPosition = new Vector3(3e38f);
        foreach (var transform in new[] { parent, child, other })
        foreach (
            var vector in new[]
            {
                transform.Position,
                transform.LocalPosition,
                transform.LossyScale,
                transform.LocalScale,
            }
        )
            Assert.True(
                float.IsFinite(vector.X) && float.IsFinite(vector.Y) && float.IsFinite(vector.Z),
                $"{transform}: {vector}"
            );
        // The all-zero rotation assigned above is no valid rotation and must have been replaced by
        // the identity.
        Assert.Equal(Quaternion.Identity, child.LocalRotation);
    }

    private static Scripted Make(string name, Component? parent = null) =>
        new SceneObject(name, parent?.Transform).AddComponent<Scripted>();
}
