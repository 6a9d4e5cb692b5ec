namespace Drevno;

/// <summary>Builds the paths of platforms and moving objects.</summary>
internal static class Waypoints
{
    public static Vector3[] Of(Transform[] markers, Component user)
    {
        if (markers.Length < 2)
            Log.Error($"{user.Name} needs at least two movement points", user);
        return Array.ConvertAll(markers, marker => marker.Position);
    }

    public static Vector3[] Around(Vector3 center, Vector3 offset) => [center + offset, center - offset];

    /// <summary>Moves each point along the vector by its own factor between -1 and 1.</summary>
    public static void Scatter(Span<Vector3> points, Vector3 vector)
    {
        foreach (ref var point in points)
            point += vector * Rng.Range(-1f, 1f);
    }
}
