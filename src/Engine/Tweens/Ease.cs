/*
 * Maps a tween's normalized time to progress. At holds formulas for the base curves and derives
 * the others through Mirrored and InOut, which call At again, so changing a base curve also
 * changes those built on it.
 */
namespace Engine;

/// <summary>A tween's easing function.</summary>
public enum Ease
{
    /// <summary>
    /// Has no case of its own in At; the fallback returns the time unchanged.
    /// </summary>
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InExpo,
    OutExpo,
    InOutExpo,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InBounce,
    OutBounce,
}

public static class EaseExtensions
{
    /// <summary>
    /// Makes InBack negative until t is about 0.63, with a low of about -0.1 near 0.42.
    /// </summary>
    private const float Overshoot = 1.70158f;

    /// <summary>The eased progress at a normalized time; some eases overshoot the range 0 to 1.</summary>
    public static float At(this Ease ease, float t) =>
        ease switch
        {
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => 0.5f - MathF.Cos(t * MathF.PI) / 2,
            Ease.InQuad => t * t,
            Ease.OutQuad => Mirrored(Ease.InQuad, t),
            Ease.InOutQuad => InOut(Ease.InQuad, t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => Mirrored(Ease.InCubic, t),
            Ease.InOutCubic => InOut(Ease.InCubic, t),
            Ease.InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * t - 10),
            Ease.OutExpo => Mirrored(Ease.InExpo, t),
            Ease.InOutExpo => InOut(Ease.InExpo, t),
            Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
            Ease.OutBack => Mirrored(Ease.InBack, t),
            Ease.InOutBack => InOut(Ease.InBack, t),
            Ease.InElastic => Mirrored(Ease.OutElastic, t),
            Ease.OutElastic => t is <= 0 or >= 1
                ? Math.Clamp(t, 0, 1)
                : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * MathF.Tau / 3) + 1,
            Ease.InBounce => Mirrored(Ease.OutBounce, t),
            Ease.OutBounce => Bounce(t),
            _ => t,
        };

    /// <summary>
    /// Turns an ease-in into its ease-out and the reverse: OutQuad at 0.25 is 1 - 0.75² = 0.4375.
    /// </summary>
    private static float Mirrored(Ease ease, float t) => 1 - ease.At(1 - t);

    /// <summary>
    /// Plays the ease at half size, then its mirror image; both halves meet at 0.5. InOutQuad at
    /// 0.75 is 1 - 0.5² / 2 = 0.875.
    /// </summary>
    private static float InOut(Ease ease, float t) => t < 0.5f ? ease.At(2 * t) / 2 : 1 - ease.At(2 - 2 * t) / 2;

    private static float Bounce(float t)
    {
        const float Height = 7.5625f;
        const float Width = 2.75f;
        // Picks one of four parabolas by its lowest point. The first starts at 0, and each later
        // one is shallower; they join at 1, where the last one also ends.
        var (center, offset) = t switch
        {
            < 1 / Width => (0f, 0f),
            < 2 / Width => (1.5f, 0.75f),
            < 2.5f / Width => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= center / Width;
        return Height * t * t + offset;
    }
}
