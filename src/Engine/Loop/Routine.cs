using System.Collections;

namespace Engine;

/// <summary>A handle to a running routine; yielding it waits for the routine to end.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps) => (Owner, Steps) = (owner, steps);

    /// <summary>Whether it completed or threw; false if it was stopped.</summary>
    public bool Ended { get; internal set; }

    public bool Stopped { get; internal set; }

    public bool IsRunning => !Ended && !Stopped;

    internal Component Owner { get; }

    internal IEnumerator Steps { get; }

    internal WaitKind Waiting { get; set; }

    internal object? WaitingFor { get; set; }

    /// <summary>The head of the linked list of routines waiting for this one.</summary>
    internal Routine? Waiter { get; set; }

    internal Routine? NextWaiter { get; set; }

    /// <summary>The nested routine for a yielded iterator; it stops when this one does.</summary>
    internal Routine? Inner { get; set; }

    internal double Due { get; set; }

    internal int Frame { get; set; }

    internal bool IsStepping { get; set; }
}
