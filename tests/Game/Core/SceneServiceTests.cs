/*
 * Checks object pools and scene object IDs by loading small JSON scenes registered as text
 * resources. Resources are added first, then Scenes.Load builds the scene, and one Runtime.Frame
 * lets its components do their start-up work before anything is asserted. The pool is reached
 * through the static ObjectPool.instance, so it is read only after the load.
 */
using Game;

namespace Tests;

public sealed class SceneServiceTests : EngineTest
{
    [Fact]
    public void Pool_prewarms_by_template_name_and_reuses_returned_objects()
    {
        Resources.AddText("Test/Ball", """{ "template": {} }""");
        Resources.AddText("Test/Cube", """{ "template": {} }""");
        Resources.AddText(
            "Test/Scene",
            """
            { "scene": { "Pool": { "components": { "ObjectPool": {}, "PoolObjectSpawner": { "_objectPool": ".", "PoolObjectList": [
                { "SpawnPrefab": "Test/Ball", "SpawnAmount": 2 }, { "SpawnPrefab": "Test/Cube", "SpawnAmount": 1 }
            ] } } } } }
            """
        );
        Scenes.Load("Test/Scene");
        Runtime.Frame(0.1f);
        var pool = ObjectPool.instance!;
        // Spawn amounts 2 and 1 give three children, named after the last segment of the template
        // path and inactive until handed out.
        Assert.Equal(["Ball", "Ball", "Cube"], pool.Transform.Children.Select(child => child.Name));
        Assert.All(pool.Transform.Children, child => Assert.False(child.SceneObject.ActiveSelf));

        var template = Resources.Load<SceneObject>("Test/Ball")!;
        // ToList runs the query at once; left lazy, each later use of balls would take more
        // objects from the pool.
        var balls = Enumerable.Range(0, 3).Select(i => pool.GetObject(template, new Vector3(i, 0, 0))).ToList();
        Assert.Equal([0, 1, 2], balls.Select(ball => ball.Transform.Position.X));
        // Two prewarmed balls serve the first requests and the third is new: 3 prewarmed children
        // + 1 = 4, so active balls stay under the pool.
        Assert.Equal(4, pool.Transform.ChildCount);
        balls[0].Transform.SetParent(null);
        pool.ReturnSceneObject(balls[0]);
        Assert.Null(balls[0].Transform.Parent);
        // The ball goes back under the pool in the next frame, not inside ReturnSceneObject.
        Runtime.Frame(0.1f);
        Assert.Same(pool.Transform, balls[0].Transform.Parent);
        Assert.Same(balls[0], pool.GetObject(template, Vector3.Zero));
    }

    [Fact]
    public void Prewarmed_objects_that_return_themselves_are_handed_out_once()
    {
        Resources.AddText(
            "Test/Ball",
            """{ "template": { "components": { "ObjectPoolMember": { "_returnOnDisable": true } } } }"""
        );
        Resources.AddText(
            "Test/Scene",
            """
            { "scene": { "Pool": { "components": { "ObjectPool": {}, "PoolObjectSpawner": {
                "_objectPool": ".", "PoolObjectList": [{ "SpawnPrefab": "Test/Ball", "SpawnAmount": 2 }]
            } } } } }
            """
        );
        Scenes.Load("Test/Scene");
        Runtime.Frame(0.1f);
        var template = Resources.Load<SceneObject>("Test/Ball")!;
        // These balls return themselves when disabled, and prewarmed objects are inactive, so one
        // could enter the pool twice. Two prewarmed plus one new must be three different objects.
        var balls = Enumerable.Range(0, 3).Select(_ => ObjectPool.instance!.GetObject(template, Vector3.Zero));
        Assert.Equal(3, balls.Distinct().Count());
    }

    [Fact]
    public void Only_scene_objects_have_an_id_and_it_is_stable()
    {
        Resources.AddText("Test/Enemy", """{ "template": { "components": { "SceneBehaviourID": {} } } }""");
        Resources.AddText(
            "Test/Scene",
            """{ "scene": { "A": { "from": "Test/Enemy" }, "B": { "children": { "A": { "from": "Test/Enemy" } } } } }"""
        );
        // Loading twice shows that the IDs repeat; they follow the path in the scene, so the
        // parent B keeps the two objects named A apart.
        for (var i = 0; i < 2; i++)
        {
            Scenes.Load("Test/Scene");
            Runtime.Frame(0.1f);
            Assert.Equal(
                ["Test/Scene/A", "Test/Scene/B/A"],
                Scenes.FindComponents<SceneBehaviourID>().Select(found => found.ID)
            );
        }
        Assert.True(SceneBehaviourID.IsUnique("Test/Scene/A"));
        Assert.Equal("", Instantiate(Resources.Load<SceneObject>("Test/Enemy")!).GetComponent<SceneBehaviourID>()!.ID);
    }
}
