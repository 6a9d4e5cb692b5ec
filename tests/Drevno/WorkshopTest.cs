using Drevno;

namespace Tests;

/// <summary>Builds on the templates of the workshop and of triggers, without gravity.</summary>
public abstract class WorkshopTest : EngineTest
{
    protected WorkshopTest() => Physics.Gravity = Vector3.Zero;

    protected static PoolManager Pools => PoolManager.Instance!;

    protected static SceneObject Part(string name, string components = "", Vector3 position = default) =>
        Copy("Galleries/Parts/Workshop/Shared/" + name, components, position);

    protected static SceneObject Trigger(string name, string components = "", Vector3 position = default) =>
        Copy("Levels/Triggers/" + name, components, position);

    protected static SceneObject Copy(string template, string components = "", Vector3 position = default) =>
        InlineTemplate.Spawn($$""" "from": "{{template}}", "components": { {{components}} } """, position);

    protected static T Make<T>(string fields = "", string others = "", string children = "")
        where T : Component =>
        InlineTemplate
            .Spawn(
                $$""" "components": { {{others}} "{{TypeNames.Of(typeof(T))}}": { {{fields}} } }, "children": { {{children}} } """
            )
            .GetComponent<T>()!;

    protected static void FillPools(int marbles = 0, int bullets = 0)
    {
        Make<PoolManager>(
            $$""" "PoolObjects": { "Galleries/Parts/Workshop/Shared/Marble": {{marbles}}, "Galleries/Parts/Workshop/Shared/Bullet": {{bullets}} } """
        );
        Frames(2);
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but got {actual}");
}
