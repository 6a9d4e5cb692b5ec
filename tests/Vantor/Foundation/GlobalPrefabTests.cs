/*
 * Checks that GlobalPrefabs.GetOrAdd hands out a living instance after the earlier one was
 * destroyed, for an active and an inactive template alike.
 */
namespace Tests;

public sealed class GlobalPrefabTests : EngineTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_destroyed_global_instance_is_replaced_even_if_it_was_never_active(bool isActive)
    {
        var template = Copier.CopyTrees([new SceneObject("Template")], asTemplates: true)[0];
        template.SetActive(isActive);

        DestroyNow(GlobalPrefabs.GetOrAdd(template));

        Assert.True(Alive(GlobalPrefabs.GetOrAdd(template)));
    }
}
