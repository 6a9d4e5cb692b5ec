namespace Engine;

/// <summary>Converts between world space and the horizontal plane in which agents steer.</summary>
public static class GroundPlane
{
    public static Vector2 ToPlane(Vector3 world) => new(world.X, world.Z);

    public static Vector3 ToWorld(Vector2 plane, float elevation = 0) => new(plane.X, elevation, plane.Y);

    /// <summary>The distance with heights ignored.</summary>
    public static float Distance(Vector3 a, Vector3 b) => ToPlane(a - b).Length();
}
