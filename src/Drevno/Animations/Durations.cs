namespace Drevno;

internal static class Durations
{
    private const float Shortest = 0.01f;

    /// <summary>A duration that is safe to divide by.</summary>
    public static float Positive(float seconds) => Math.Max(seconds, Shortest);

    /// <summary>Adds up to plus or minus the amount, and stays at or above 0.</summary>
    public static float Vary(float seconds, float amount) => Math.Max(0, seconds + Rng.Range(-amount, amount));
}
