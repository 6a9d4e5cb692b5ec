/*
 * Drives coroutines: each routine wraps an enumerator, runs to its next yield, and is then parked
 * with a wait kind that decides which pass may resume it. Start runs the first stretch at once;
 * afterwards the main loop calls ResumeFrame, ResumeStep and ResumeEndOfFrame at their points in
 * the frame. A routine that stops or ends leaves its owner's list immediately, but stays in the
 * shared list until the end-of-frame pass has finished, so indexes stay valid while a pass runs.
 */
using System.Collections;

namespace Engine;

/// <summary>Resumes all routines, in the order in which they were started.</summary>
internal static class RoutineRunner
{
    private static readonly List<Routine> All = [];

    static RoutineRunner() => Runtime.OnReset(All.Clear);

    /// <summary>
    /// Includes routines that stopped or ended since the last end-of-frame cleanup.
    /// </summary>
    public static int Count => All.Count;

    /// <summary>How many routines this process has started.</summary>
    public static long StartCount { get; private set; }

    public static Routine Start(Component owner, IEnumerator steps)
    {
        // Refused starts count too.
        StartCount++;
        var routine = new Routine(owner, steps);
        if (owner.IsClosing || owner.SceneObject.IsTemplate || !owner.SceneObject.ActiveInHierarchy)
        {
            Log.Warning($"A routine can't start on {owner.Name}, which is not active", owner);
            routine.Stopped = true;
            return routine;
        }
        All.Add(routine);
        (owner.Routines ??= []).Add(routine);
        // Registration comes first, so that the first stretch can already stop this routine
        // through its owner.
        Advance(routine);
        return routine;
    }

    /// <summary>
    /// Also stops the nested routine. Ended stays unset, so unlike End this doesn't resume routines
    /// that wait for this one.
    /// </summary>
    public static void Stop(Routine? routine)
    {
        if (routine is not { IsRunning: true })
            return;
        routine.Stopped = true;
        Unregister(routine);
        Stop(routine.Inner);
    }

    public static void Stop(Component owner, IEnumerator? steps) =>
        Stop(owner.Routines?.Find(routine => routine.Steps == steps));

    public static void StopAll(Component owner)
    {
        while (owner.Routines is { Count: > 0 } routines)
            Stop(routines[^1]);
    }

    public static void ResumeFrame() => Resume(WaitKind.Frame, WaitKind.Routine);

    public static void ResumeStep() => Resume(WaitKind.Step, WaitKind.Step);

    public static void ResumeEndOfFrame()
    {
        Resume(WaitKind.EndOfFrame, WaitKind.EndOfFrame);
        All.RemoveAll(static routine => !routine.IsRunning);
    }

    /// <summary>
    /// Both limits are inclusive and compare enum values, so the order of WaitKind's members
    /// matters.
    /// </summary>
    private static void Resume(WaitKind first, WaitKind last)
    {
        // Routines started during the pass have already run their first stretch, so the pass
        // leaves them out. The second loop condition covers a reset that clears the list
        // meanwhile.
        var count = All.Count;
        for (var i = 0; i < count && i < All.Count; i++)
        {
            var routine = All[i];
            if (routine.IsRunning && routine.Waiting >= first && routine.Waiting <= last && IsDue(routine))
                Advance(routine);
        }
    }

    private static bool IsDue(Routine routine)
    {
        // These kinds skip the frame check below: with two physics steps in one frame, a routine
        // can resume in both.
        if (routine.Waiting is WaitKind.Step or WaitKind.EndOfFrame)
            return true;
        if (routine.Frame == Time.FrameCount)
            return false;
        // Conditions and Done can run arbitrary code; if one throws, only this routine ends.
        try
        {
            return routine.Waiting switch
            {
                WaitKind.Seconds => Time.Now >= routine.Due,
                WaitKind.RealSeconds => Time.UnscaledNow >= routine.Due,
                WaitKind.Until => ((Func<bool>)routine.WaitingFor!)(),
                WaitKind.While => !((Func<bool>)routine.WaitingFor!)(),
                WaitKind.Waitable => ((IWaitable)routine.WaitingFor!).Done,
                WaitKind.Routine => ((Routine)routine.WaitingFor!).Ended,
                _ => true,
            };
        }
        catch (Exception error)
        {
            Log.Error(error, routine.Owner);
            End(routine);
            return false;
        }
    }

    /// <summary>Runs a routine up to its next yield.</summary>
    private static void Advance(Routine routine)
    {
        if (routine.IsStepping)
            return;
        routine.IsStepping = true;
        try
        {
            if (routine.Steps.MoveNext())
                Suspend(routine, routine.Steps.Current);
            else
                End(routine);
        }
        catch (Exception error)
        {
            Log.Error(error, routine.Owner);
            End(routine);
        }
        routine.IsStepping = false;
    }

    private static void Suspend(Routine routine, object? wait)
    {
        routine.Frame = Time.FrameCount;
        routine.WaitingFor = null;
        // Null, or a yielded object that matches no case below, keeps this default and resumes
        // next frame.
        routine.Waiting = WaitKind.Frame;
        if (!routine.IsRunning)
            return;
        switch (wait)
        {
            case Wait instruction:
                routine.Waiting = instruction.Kind;
                routine.WaitingFor = instruction.Condition;
                // A 0.5 second wait begun at 2.0 is due at 2.5 and resumes in the first frame at
                // or past that.
                routine.Due =
                    instruction.Duration + (instruction.Kind == WaitKind.RealSeconds ? Time.UnscaledNow : Time.Now);
                break;
            case Routine other:
                WaitFor(routine, other);
                break;
            case IWaitable waitable:
                routine.Waiting = WaitKind.Waitable;
                routine.WaitingFor = waitable;
                break;
            case IEnumerator steps:
                routine.Inner = Start(routine.Owner, steps);
                // Its first stretch may have stopped the outer routine.
                if (!routine.IsRunning)
                    Stop(routine.Inner);
                WaitFor(routine, routine.Inner);
                break;
        }
    }

    private static void WaitFor(Routine routine, Routine other)
    {
        routine.Waiting = WaitKind.Routine;
        routine.WaitingFor = other;
        if (!other.IsRunning)
            return;
        // Clears the link left by an earlier wait, which would otherwise splice old waiters into
        // this chain.
        routine.NextWaiter = null;
        if (other.Waiter is not { } last)
        {
            other.Waiter = routine;
            return;
        }
        while (last.NextWaiter is { } next)
            last = next;
        last.NextWaiter = routine;
    }

    private static void End(Routine routine)
    {
        if (!routine.IsRunning)
            return;
        // Set before waiters run, so one that yields this routine again isn't appended to the
        // chain being walked.
        routine.Ended = true;
        Unregister(routine);
        // A waiter that started waiting this frame resumes next frame.
        for (var waiter = routine.Waiter; waiter is not null; )
        {
            // Read first, because advancing the waiter can make it wait elsewhere and overwrite
            // its link.
            var next = waiter.NextWaiter;
            if (waiter.IsRunning && waiter.Frame != Time.FrameCount)
                Advance(waiter);
            waiter = next;
        }
    }

    private static void Unregister(Routine routine) => routine.Owner.Routines?.Remove(routine);
}
