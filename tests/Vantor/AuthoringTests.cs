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
            Assert.True(copy.GetComponent(part) is not null, part.Name);
        }
        Assert.Empty(Resources.Errors);
    }
}
