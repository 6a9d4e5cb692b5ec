/*
 * Records the tag and layer of the movement transform's object on entry, replaces them with the
 * occupied pair, and applies the recorded pair on exit.
 */
namespace Game;

/// <summary>Puts the main's moving object on the player's side until the exit.</summary>
public sealed class RQOccupiedLayerAndTagHandleState : MonoStateComponent
{
    [Serialized, TagName]
    private string _occupiedTag = "Player";

    [Serialized, LayerName]
    private string _occupiedLayerName = "Player";

    private TagAndLayer _default;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        // Must come before the change below, or the exit would restore the occupied values.
        _default = TagAndLayer.Of(Main.MovementTransform.SceneObject);
        new TagAndLayer(_occupiedTag, _occupiedLayerName).ApplyTo(Main.MovementTransform.SceneObject);
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        _default.ApplyTo(Main.MovementTransform.SceneObject);
    }
}
