namespace Tests;

/// <summary>Lets time pass as a window would.</summary>
internal static class Clock
{
    /// <summary>Frames of this length hold one physics step each.</summary>
    public const float Step = 0.02f;

    public static void Run(float seconds)
    {
        for (var left = seconds; left > Step / 2; left -= Step)
            Runtime.Frame(Step);
    }

    public static void Frames(int count, float seconds = Step)
    {
        for (var i = 0; i < count; i++)
            Runtime.Frame(seconds);
    }

    /// <summary>Presses a key for one frame.</summary>
    public static void Press(Key key)
    {
        Input.Set(key, true);
        Runtime.Frame(Step);
        Input.Set(key, false);
        Runtime.Frame(Step);
    }
}
