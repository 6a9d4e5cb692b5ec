namespace Engine;

/// <summary>The global clock. Frames are driven externally, so tests can run at any speed.</summary>
public static class Time
{
    /// <summary>The upper limit of a frame's scaled delta time.</summary>
    public const float LongestDelta = 0.1f;

    private static float _scale = 1;
    private static float _fixedDelta = 0.02f;

    static Time() => Runtime.OnReset(Reset);

    /// <summary>Scaled seconds since the last frame; inside a physics step, the step's length.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    public static double UnscaledNow { get; private set; }

    public static int FrameCount { get; private set; }

    public static bool InStep { get; private set; }

    /// <summary>Length of a physics step in scaled seconds; never 0.</summary>
    public static float FixedDelta
    {
        get => _fixedDelta;
        set => _fixedDelta = Math.Clamp(MathUtil.Finite(value, _fixedDelta), 0.001f, LongestDelta);
    }

    /// <summary>Length of a physics step in real seconds.</summary>
    public static float FixedUnscaledDelta => Scale > 0 ? _fixedDelta / Scale : _fixedDelta;

    /// <summary>The time scale; 0 pauses the game.</summary>
    public static float Scale
    {
        get => IsFrozen ? 0 : _scale;
        set => _scale = Math.Clamp(MathUtil.Finite(value, _scale), 0, 100);
    }

    /// <summary>While set, the scale is 0. A scale that other code sets meanwhile applies afterwards.</summary>
    public static bool IsFrozen { get; set; }

    /// <summary>
    /// Pauses game time, regardless of scale, while an external overlay such as an ad covers the game.
    /// </summary>
    internal static bool IsHeld { get; set; }

    /// <summary>Pauses game time while the window is in the background.</summary>
    internal static bool IsInBackground { get; set; }

    /// <summary>How many <see cref="TimeHold"/> components are enabled.</summary>
    internal static int HoldCount { get; set; }

    /// <summary>Scaled time that no physics step has covered yet.</summary>
    internal static double Accumulator { get; set; }

    internal static void BeginFrame(float seconds)
    {
        UnscaledDelta = float.IsFinite(seconds) ? Math.Max(0, seconds) : 0;
        Delta = IsHeld || IsInBackground || HoldCount > 0 ? 0 : Math.Min(UnscaledDelta * Scale, LongestDelta);
        UnscaledNow += UnscaledDelta;
        Now += Delta;
        Accumulator += Delta;
        FrameCount++;
    }

    /// <summary>
    /// Sets the delta time to the fixed delta for the duration of a step, and returns the frame's delta.
    /// </summary>
    internal static float BeginStep()
    {
        var frame = Delta;
        Delta = _fixedDelta;
        InStep = true;
        return frame;
    }

    internal static void EndStep(float frameDelta)
    {
        Delta = frameDelta;
        InStep = false;
    }

    private static void Reset()
    {
        (Delta, UnscaledDelta, Now, UnscaledNow, FrameCount, Accumulator) = (0, 0, 0, 0, 0, 0);
        (_scale, _fixedDelta, InStep, HoldCount) = (1, 0.02f, false, 0);
        IsFrozen = IsHeld = IsInBackground = false;
    }
}
