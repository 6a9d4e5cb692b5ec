namespace Engine;

/// <summary>The global random number generator; the same seed reproduces the same run.</summary>
public static class Rng
{
    private static Random _random = new(1);

    static Rng() => Runtime.OnReset(() => Seed(1));

    /// <summary>From 0 to 1 inclusive.</summary>
    public static float Value => (float)(_random.Next(0, int.MaxValue) / (double)(int.MaxValue - 1));

    public static void Seed(int seed) => _random = new Random(seed);

    /// <summary>Both bounds are inclusive.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>The upper bound is exclusive; an empty range returns its lower bound.</summary>
    public static int Range(int from, int to) => to <= from ? from : _random.Next(from, to);

    public static Vector3 InsideSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
