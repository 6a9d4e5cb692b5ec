namespace Tests;

/// <summary>Advances the engine as a window would.</summary>
internal static class Clock
{
    /// <summary>A frame of this length runs exactly one physics step.</summary>
    public const float Step = 0.02f;

    public static void Run(float seconds, float frame = Step)
    {
        for (; seconds > frame / 2; seconds -= frame)
            Runtime.Frame(frame);
    }

    public static void Frames(int count, float seconds = Step)
    {
        for (var i = 0; i < count; i++)
            Runtime.Frame(seconds);
    }

    /// <summary>Clicks the mouse at a screen position.</summary>
    public static void Click(Vector3 position)
    {
        foreach (var down in new[] { true, false })
        {
            Input.MoveMouse(new Vector2(position.X, position.Y));
            Input.Set(MouseButton.Left, down);
            Runtime.Frame(Step);
        }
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
