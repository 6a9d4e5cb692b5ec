namespace Engine;

/// <summary>A wait instruction that a routine yields. It is immutable, so routines can share one.</summary>
public sealed class Wait
{
    /// <summary>Waits for the end of the frame, after rendering.</summary>
    public static readonly Wait EndOfFrame = new(WaitKind.EndOfFrame, 0, null);

    public static readonly Wait PhysicsStep = new(WaitKind.Step, 0, null);

    private Wait(WaitKind kind, float duration, Func<bool>? condition) =>
        (Kind, Duration, Condition) = (kind, float.IsNaN(duration) ? 0 : duration, condition);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal Func<bool>? Condition { get; }

    /// <summary>Waits in game time; 0 resumes on the next frame, even while time is paused.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds, null);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds, null);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.While, 0, condition);
}

/// <summary>
/// The kinds up to <see cref="Routine"/> resume together once per frame; the last two resume at their own points in the
/// loop.
/// </summary>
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

/// <summary>An asynchronous operation that a routine can yield, such as a scene load.</summary>
public interface IWaitable
{
    bool Done { get; }
}
