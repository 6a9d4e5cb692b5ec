/*
 * Draws a single segment from two end points, or from a start, direction and length that are first
 * turned into end points.
 */
namespace Vantor;

public static class KLineRendererExtension
{
    /// <summary>Replaces the line with one world-space segment.</summary>
    public static void SetTwoPointLine(this LineRenderer lineRenderer, Vector3 startPosition, Vector3 endPosition)
    {
        lineRenderer.Transform.Position = Vector3.Zero;
        lineRenderer.SetPositions([startPosition, endPosition]);
    }

    /// <summary>
    /// The direction is not normalized: (0, 0, 2) with a length of 3 gives a segment 6 units long.
    /// </summary>
    public static void SetDirectionLine(
        this LineRenderer lineRenderer,
        Vector3 startPosition,
        Vector3 direction,
        float length
    ) => lineRenderer.SetTwoPointLine(startPosition, startPosition + direction * length);
}
