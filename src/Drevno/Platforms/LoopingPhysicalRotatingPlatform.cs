namespace Drevno;

/// <summary>Spins for a while, rests, and repeats.</summary>
public sealed class LoopingPhysicalRotatingPlatform : PhysicalRotatingPlatform
{
    /// <summary>The world axis of the spin.</summary>
    [Serialized]
    private Vector3 _rotateDir = Vector3.UnitZ;

    /// <summary>Twice the degrees per second.</summary>
    [Serialized]
    private float _rotateSpeed = 10;

    /// <summary>Switching off reverses the spin.</summary>
    [Serialized]
    private bool _switchDirectionOnActive;

    /// <summary>Seconds of each spin.</summary>
    [Serialized]
    private float _loopDuration = 1;

    /// <summary>Seconds of rest between spins.</summary>
    [Serialized]
    private float _loopDelay;

    /// <summary>Seconds before the first spin after each activation.</summary>
    [Serialized]
    private float _startDelay;

    private int rotateDir = 1;
    private Action? _spinAgain;

    public void UpdateBehavior(float delay) =>
        ApplyAngularRotation(
            Body,
            _rotateDir * (_rotateSpeed * rotateDir),
            _loopDuration,
            _spinAgain ??= () => UpdateBehavior(_loopDelay),
            delay
        );

    protected override void OnActivate(bool activated)
    {
        rotateDir = activated ? 1 : -1;
        if (activated || _switchDirectionOnActive)
            UpdateBehavior(_startDelay);
        else
            Stop();
        Log.Info("on active", this);
    }
}
