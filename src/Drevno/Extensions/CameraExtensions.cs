/*
 * Derives the world size an orthographic camera shows: twice OrthographicSize high, and that times
 * the screen's aspect ratio wide.
 */
namespace Drevno;

public static class CameraExtensions
{
    public static float GetOrthographicWorldScreenHeight(this Camera camera) => 2 * camera.OrthographicSize;

    public static float GetOrthographicWorldScreenWidth(this Camera camera) =>
        camera.GetOrthographicWorldScreenHeight() / Screen.Height * Screen.Width;
}
