/*
 * Tells whether a collider's scene object has the given tag, computed on each read.
 */
namespace Vantor.Flowix;

[GraphInfo("Compare Collider Tag", "Vantor/Checks/Compare")]
public sealed class CompareColliderTagNode : FlowNode
{
    protected override void RegisterPorts()
    {
        var (collider, tag) = (AddValueInput<Collider>("Collider"), AddValueInput<string>("Required Tag"));
        // Alive comes first, so a missing or destroyed collider gives false before SceneObject is
        // touched.
        AddValueOutput(
            "Is Matching",
            () => collider.Value is var target && Alive(target) && target.SceneObject.Tag == tag.Value
        );
    }
}
