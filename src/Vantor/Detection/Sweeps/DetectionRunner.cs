/*
 * Guards the order of calls on a detection: reset at the start, then movement before query on each
 * update, then the poses dropped at the stop. The hits stay readable until the next start.
 */
namespace Vantor;

/// <summary>Drives a detection through one sweep. Calls in the wrong state are ignored.</summary>
public sealed class DetectionRunner
{
    private readonly Vector3Delta _delta = new();
    private IFrameHitDetection _detection;

    public bool IsRunning { get; private set; }

    public void TryStart(IFrameHitDetection detection, Vector3 position)
    {
        if (IsRunning)
            return;
        (_detection, IsRunning) = (detection, true);
        detection.Reset();
        // Measures the first update's movement from the start position.
        _delta.Reset(position);
    }

    public void TryUpdate(Vector3 position, Quaternion rotation)
    {
        if (!IsRunning)
            return;
        _delta.SetCurrent(position);
        _detection.UpdateHitFrameMovement(position, rotation, _delta.Difference);
        // Must follow the read of Difference, which compares the current position with the past
        // one.
        _delta.UpdatePast();
        _detection.UpdateHitFrameDetection();
    }

    public void TryStop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        _detection.CheckoutHitFramesEnd();
    }
}
