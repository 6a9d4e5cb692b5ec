/*
 * Wraps a test's JSON members, given without their enclosing braces, in a template resource, then
 * loads and instantiates it, failing the test if Resources.Errors isn't empty.
 */
namespace Tests;

/// <summary>Instantiates an object tree that a test writes as content.</summary>
internal static class InlineTemplate
{
    private static int _count;

    public static SceneObject Spawn(string json, Vector3 position = default, string? name = null)
    {
        // The counter gives each call its own path, so templates don't replace one another.
        var path = $"Test/Inline{_count++}";
        Resources.AddText(path, $$"""{ "template": { {{json}} } }""");
        var instance = Instantiate(Resources.Load<SceneObject>(path)!, position, Quaternion.Identity);
        Assert.Empty(Resources.Errors);
        instance.Name = name ?? instance.Name;
        return instance;
    }
}
