namespace Vantor;

public static class KBoundsExtension
{
    public static Vector3 GetRandomPointInBounds(this Bounds bounds)
    {
        var (min, max) = (bounds.Min, bounds.Max);
        return new Vector3(Rng.Range(min.X, max.X), Rng.Range(min.Y, max.Y), Rng.Range(min.Z, max.Z));
    }

    /// <summary>Returns a random point that is outside the bounds on every axis and within the given limits.</summary>
    public static Vector3 GetRandomPointOutOfBounds(
        this Bounds bounds,
        float minimumX,
        float maximumX,
        float minimumY,
        float maximumY,
        float minimumZ,
        float maximumZ
    )
    {
        var (min, max) = (bounds.Min, bounds.Max);
        return new Vector3(
            RandomOutside(minimumX, min.X, max.X, maximumX),
            RandomOutside(minimumY, min.Y, max.Y, maximumY),
            RandomOutside(minimumZ, min.Z, max.Z, maximumZ)
        );

        static float RandomOutside(float outerMin, float min, float max, float outerMax) =>
            VMath.RandomBool() ? Rng.Range(Math.Min(outerMin, min), min) : Rng.Range(max, Math.Max(outerMax, max));
    }
}
