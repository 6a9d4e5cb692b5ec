namespace Vantor;

/// <summary>
/// Normalization that also returns the length, and midpoints. The midpoint of an empty array is zero.
/// </summary>
public static class ZvVectorMath
{
    private const float Epsilon = 1e-5f;

    public static Vector3 Normalize(Vector3 v, out float magnitude) =>
        (magnitude = v.Length()) > Epsilon ? v / magnitude : Vector3.Zero;

    public static Vector2 Normalize(Vector2 v, out float magnitude) =>
        (magnitude = v.Length()) > Epsilon ? v / magnitude : Vector2.Zero;

    public static Vector3 GetMidPoint(Vector3 pointStart, Vector3 pointEnd) => Vector3.Lerp(pointStart, pointEnd, 0.5f);

    public static Vector3 GetMidPoint(Vector3[] points) => Average(points, static point => point);

    /// <summary>A null or destroyed component counts as the origin.</summary>
    public static Vector3 GetMidPoint(Component?[] components) =>
        Average(components, static component => Alive(component) ? component.Transform.Position : Vector3.Zero);

    public static Vector3 GetMidPoint(SceneObject[] sceneObjects) =>
        Average(sceneObjects, static sceneObject => sceneObject.Transform.Position);

    private static Vector3 Average<T>(T[] items, Func<T, Vector3> position)
    {
        var sum = Vector3.Zero;
        foreach (var item in items)
            sum += position(item);
        return sum / Math.Max(items.Length, 1);
    }
}
