/*
 * Checks components authored as JSON content. One test builds and copies a template for each
 * public, concrete, non-generic component in MonoStateComponent's assembly; the other loads a
 * template whose authoring steps must each run once. NotingStep reports its runs through a static
 * list, so the list must be cleared before the load.
 */
namespace Tests;

public sealed class AuthoringTests : EngineTest
{
    [Fact]
    public void Every_component_can_be_named_in_content_and_copied()
    {
        var parts = typeof(MonoStateComponent)
            .Assembly.GetTypes()
            .Where(type =>
                type is { IsPublic: true, IsAbstract: false, IsGenericTypeDefinition: false }
                && type.IsSubclassOf(typeof(Component))
            );
        foreach (var part in parts)
        {
            Resources.AddText(
                $"Test/{part.Name}",
                $$"""{ "template": { "active": false, "components": { "{{part.Name}}": {} } } }"""
            );
            var copy = Instantiate(Resources.Load<SceneObject>($"Test/{part.Name}")!);
            // The type's name is the failure message, since one loop covers all types.
            Assert.True(copy.GetComponent(part) is not null, part.Name);
        }
        Assert.Empty(Resources.Errors);
    }

    [Fact]
    public void Listed_authoring_step_runs_once_in_the_order_of_its_list()
    {
        Resources.AddText(
            "Test/Steps",
            """
            { "template": { "components": {
                "NotingStep@a": { "Note": "a" },
                "NotingStep@b": { "Note": "b" },
                "NotingStep@own": { "Note": "own" },
                "ListAutomatable": { "_automatables": [".:NotingStep@b", ".:ListAutomatable", ".:NotingStep@a"] }
            } } }
            """
        );
        NotingStep.Notes.Clear();
        Assert.NotNull(Resources.Load<SceneObject>("Test/Steps"));
        Assert.Empty(Resources.Errors);
        // The unlisted step runs by itself, here before the list. The list also names itself,
        // which must not add or repeat runs, and b comes before a although a is declared first.
        Assert.Equal(["own", "b", "a"], NotingStep.Notes);
    }
}

internal sealed class NotingStep : PrefabAutomatable
{
    public static readonly List<string> Notes = [];

    [Serialized]
    public string Note;

    protected override void OnRun() => Notes.Add(Note);
}
