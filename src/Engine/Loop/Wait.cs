namespace Engine;

/// <summary>What a routine yields to wait. It holds no state, so one object can serve many routines.</summary>
public sealed class Wait
{
    /// <summary>The end of the frame, after the picture.</summary>
    public static readonly Wait EndOfFrame = new(WaitKind.EndOfFrame, 0, null);

    public static readonly Wait PhysicsStep = new(WaitKind.Step, 0, null);

    private Wait(WaitKind kind, float duration, Func<bool>? condition) =>
        (Kind, Duration, Condition) = (kind, float.IsNaN(duration) ? 0 : duration, condition);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>Game time; 0 ends on the next frame, also while time stands still.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds, null);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds, null);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.While, 0, condition);
}

/// <summary>The frame resumes all kinds up to <see cref="Routine"/> together, the two after it at moments of their own.</summary>
internal enum WaitKind : byte
{
    Frame,
    Seconds,
    RealSeconds,
    Until,
    While,
    Waitable,
    Routine,
    Step,
    EndOfFrame,
}

/// <summary>Something under way that a routine can yield, such as a scene load.</summary>
public interface IWaitable
{
    bool Done { get; }
}
