/*
 * Tests bounds against the camera's frustum, so an object hidden behind another still counts as
 * visible.
 */
namespace Vantor;

public static class KRendererExtensions
{
    public static bool IsVisibleFrom(this Renderer renderer, Camera camera) =>
        camera.Frustum.Intersects(renderer.Bounds);
}
