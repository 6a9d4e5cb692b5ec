using System.Collections;

namespace Engine;

/// <summary>The handle of a running routine; yielding it waits for its end.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps) => (Owner, Steps) = (owner, steps);

    /// <summary>Whether it ran to its end or threw; false for a stopped routine.</summary>
    public bool Ended { get; internal set; }

    public bool Stopped { get; internal set; }

    public bool IsRunning => !Ended && !Stopped;

    internal Component Owner { get; }

    internal IEnumerator Steps { get; }

    internal WaitKind Waiting { get; set; }

    internal object? WaitingFor { get; set; }

    /// <summary>The first of those that wait for this one; each knows the next.</summary>
    internal Routine? Waiter { get; set; }

    internal Routine? NextWaiter { get; set; }

    /// <summary>Runs the iterator that this one has yielded, and stops with it.</summary>
    internal Routine? Inner { get; set; }

    internal double Due { get; set; }

    internal int Frame { get; set; }

    internal bool IsStepping { get; set; }
}
