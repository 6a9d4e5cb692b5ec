namespace Drevno;

public static class Vector2Extensions
{
    public static Vector3 ToVector3(this Vector2 v, float z = 0) => new(v, z);

    /// <summary>From screen pixels through the main camera; zero when there is none.</summary>
    public static Vector3 ToWorldPos(this Vector2 v) =>
        Camera.Main?.ScreenToWorldPoint(new Vector3(v, 0)) ?? Vector3.Zero;

    /// <summary>Always moves the full distance, even if that overshoots the target.</summary>
    public static Vector2 TowardsTarget(this Vector2 v, Vector2 target, float maxDistance) =>
        v + MathUtil.Normalized(target - v) * maxDistance;

    public static float GetMinOrMaxValue(this Vector2 v, MinMaxValueType kind) =>
        kind == MinMaxValueType.Min ? Math.Min(v.X, v.Y) : Math.Max(v.X, v.Y);
}
