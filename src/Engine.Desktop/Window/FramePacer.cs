namespace Engine.Desktop;

/// <summary>Spaces frames evenly at the target frame rate, or at the display's if that is about the same.</summary>
internal sealed class FramePacer
{
    /// <summary>
    /// Fraction of a frame by which one may end early and still count as on time. Vertical sync then sets the pace:
    /// waiting for the rest of the frame would sooner or later miss a refresh.
    /// </summary>
    private const double Tolerance = 0.15;

    private double _deadline;

    /// <summary>Returns when the next frame may start. Call it at the end of each frame.</summary>
    public double Next(double now, double interval)
    {
        // The deadline runs on from the last one, so that inexact waits don't add up.
        _deadline += interval;
        if (now > _deadline - interval * Tolerance)
            _deadline = now;
        return _deadline;
    }
}
