/*
 * Supplies comparisons for sorting; the scene object and component versions pass on their
 * transforms, so one rule decides for all.
 */
namespace Drevno;

/// <summary>Orders by world height; missing objects come first.</summary>
public static class CompareExtensions
{
    /// <summary>
    /// With one missing, the Alive results are compared: false sorts before true, and two missing
    /// objects tie.
    /// </summary>
    public static int CompareTransformsByYPosition(Transform? a, Transform? b) =>
        Alive(a) && Alive(b) ? a.Position.Y.CompareTo(b.Position.Y) : Alive(a).CompareTo(Alive(b));

    public static int CompareSceneobjectsByYPosition(SceneObject? a, SceneObject? b) =>
        CompareTransformsByYPosition(a?.Transform, b?.Transform);

    public static int CompareComponentsByYPosition(Component? a, Component? b) =>
        CompareTransformsByYPosition(a?.Transform, b?.Transform);
}
