namespace Vantor;

public static class KMathExtension
{
    public static float Abs(this float value) => MathF.Abs(value);

    /// <summary>Rounds midpoints to the nearest even integer.</summary>
    public static int RoundToInt(this float value) => (int)MathF.Round(value);

    public static int CeilToInt(this float value) => (int)MathF.Ceiling(value);

    public static int FloorToInt(this float value) => (int)MathF.Floor(value);

    public static float Clamp(this float value, float min, float max) =>
        value < min ? min
        : value > max ? max
        : value;

    public static float Clamp01(this float value) => value.Clamp(0, 1);

    /// <summary>
    /// Maps a value from one range to another, clamped. Returns <paramref name="resultMin"/> if the source range is
    /// empty.
    /// </summary>
    public static float Map(this float value, float valueMin, float valueMax, float resultMin, float resultMax) =>
        resultMin + (resultMax - resultMin) * MathUtil.InverseLerp(valueMin, valueMax, value);

    public static Quaternion ToAxisRotation(this float value, Vector3 angleAxis) =>
        MathUtil.AngleAxis(value, angleAxis);
}
