/*
 * Checks that the default pools can be reached through DefaultPoolProvider and that a pool adder
 * can rebuild its pool. The constructor declares the assets and templates as text, and each test
 * instantiates what it needs from them. "Root" must come first: it makes the blackboard global and
 * pushes its two pools into it, where the provider and the adder look them up. The provider hands
 * out pools once the injected flag on that board is set and announced.
 */
namespace Tests;

public sealed class PoolProviderTests : EngineTest
{
    /// <summary>
    /// A reference such as "Test/Objects@Test/Board" names a variable and the blackboard that holds
    /// it, so it resolves through the board that "Root" publishes. The second text makes the
    /// provider singleton come from a prefab.
    /// </summary>
    public PoolProviderTests()
    {
        Resources.AddText(
            "Test",
            """
            { "assets": {
                "Board": { "type": "BlackboardKey", "_doNotPersist": true },
                "Injected": "boolCVK", "Announced": "EventSignalContainer", "Rebuild": "EventSignalContainer",
                "States": "IScriptableObjectPoolCVK", "Objects": "ISceneObjectPoolKeeperCVK"
            }, "templates": {
                "Arrow": { "components": { "GOPoolMember": {} } },
                "Root": { "components": {
                    "ConfigurableBlackboard": {
                        "_isGlobal": true, "_globalAtAwake": true, "_blackboardKey": "Test/Board", "_overriderLocation": "."
                    },
                    "BoolVBOList": { "_variables": [{ "Key": "Test/Injected" }] },
                    "GeneralScriptableObjectPool": {},
                    "PMDefaultHandledSceneObjectPool": {},
                    "PoolingVBO": {
                        "_isPusher": true,
                        "_scriptableObjectPoolCVK": "Test/States", "_scriptableObjectPool": ".",
                        "_sceneObjectPoolCVK": "Test/Objects", "_sceneObjectPool": "."
                    }
                } },
                "Adder": { "components": { "SceneObjectPoolAdder": {
                    "_prefab": "Test/Arrow", "_initiallyAdded": ["./Placed"], "_registerEvent": "Test/Rebuild",
                    "_sceneObjectPool": "Test/Objects@Test/Board"
                } }, "children": { "Placed": { "from": "Test/Arrow" } } }
            } }
            """
        );
        Resources.AddText(
            "SingletonSetup/Test",
            """
            { "assets": { "Setup": { "type": "SingletonSetup", "Infos": [
                { "Type": "DefaultPoolProvider", "InstanceType": "Prefab", "Prefab": "SingletonSetup/Test/Provider" }
            ] } }, "templates": { "Provider": { "components": { "DefaultPoolProvider": {
                "_isApplicationInjected": "Test/Injected@Test/Board", "_applicationInjected": "Test/Announced",
                "_soPool": "Test/States@Test/Board", "_goPool": "Test/Objects@Test/Board"
            } } } } }
            """
        );
    }

    [Fact]
    public void Default_pools_are_available_once_the_application_is_injected()
    {
        var root = Instantiate(Resources.Load<SceneObject>("Test/Root")!);
        // This first access comes before the injection, so it returns null and logs the one error;
        // the later count of one shows that nothing was logged after it.
        Assert.Null(DefaultPoolProvider.Retrieve(Resources.Load<SceneObject>("Test/Arrow")!));
        Assert.Equal("Instance not ready!, returning null", Assert.Single(ExpectedErrors()));

        InjectApplication();

        Assert.Same(root.GetComponent<PMDefaultHandledSceneObjectPool>(), DefaultPoolProvider.GetGOPool());
        Assert.Same(root.GetComponent<GeneralScriptableObjectPool>(), DefaultPoolProvider.GetSOPool());
        Assert.Single(ExpectedErrors());
        Assert.Empty(Resources.Errors);

        // A provider created later sees that the application is already injected.
        DestroyNow(DefaultPoolProvider.instance!.SceneObject);
        Assert.NotNull(DefaultPoolProvider.GetGOPool());
    }

    [Fact]
    public void Pool_adder_rebuilds_its_pool_without_objects_destroyed_with_the_old_one()
    {
        var keeper = Instantiate(Resources.Load<SceneObject>("Test/Root")!)
            .GetComponent<PMDefaultHandledSceneObjectPool>()!;
        // Instantiated after the root, since the adder finds its pool through the root's board.
        var adder = Instantiate(Resources.Load<SceneObject>("Test/Adder")!);
        var placed = adder.Transform.GetChild(0).SceneObject;
        var arrow = Resources.Load<SceneObject>("Test/Arrow")!;
        var rebuild = Resources.Load<EventSignalContainer>("Test/Rebuild")!;

        // The first raise builds the pool from the placed arrow, so that very object is retrieved.
        rebuild.Raise();
        Assert.Same(placed, keeper.Retrieve(arrow));
        // Rebuilding destroys the old pool's objects, but they are still there until the frame
        // ends. The new pool must not hand out the placed arrow in that gap, which is why the
        // frame runs after the retrieval.
        rebuild.Raise();
        var fresh = keeper.Retrieve(arrow)!;
        Assert.NotSame(placed, fresh);
        Runtime.Frame(0.01f);
        Assert.Equal((false, true), (Alive(placed), Alive(fresh)));

        // The pool goes away together with its adder.
        DestroyNow(adder);
        Runtime.Frame(0.01f);
        Assert.False(keeper.ContainsPool(arrow));
    }

    /// <summary>
    /// Needs an instantiated root, because the board is looked up globally. The flag is set before
    /// the event is raised, so whoever reacts to the event already reads true.
    /// </summary>
    private static void InjectApplication()
    {
        var board = GlobalBlackboardKeeper.Get(Resources.Load<BlackboardKey>("Test/Board")!)!;
        board.Get(Resources.Load<boolCVK>("Test/Injected")!, false)!.Value = true;
        Resources.Load<EventSignalContainer>("Test/Announced")!.Raise();
    }
}
