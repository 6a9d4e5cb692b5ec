namespace Drevno;

/// <summary>Travels through a list of points. Each activation starts from the platform's initial position.</summary>
public sealed class LoopingPhysicalPlatform : PhysicalMovingPlatform
{
    /// <summary>Vary the delay and the duration once, and the points on every activation.</summary>
    [Serialized]
    private bool _randomizeParameters;

    /// <summary>Seconds before the first move after each activation.</summary>
    [Serialized]
    private float _startDelay;

    /// <summary>Seconds from one point to the next.</summary>
    [Serialized]
    private float _duration = 1;

    /// <summary>Seconds of rest at every point.</summary>
    [Serialized]
    private float _loopingDelay;

    [Serialized]
    private bool _looping = true;

    /// <summary>Use the listed points instead of plus and minus <see cref="_movementOffset"/>.</summary>
    [Serialized]
    private bool _useMovementPoints = true;

    [Serialized]
    private bool _teleportToFirstPointOnEnd;

    /// <summary>Seconds by which the duration may vary, up or down.</summary>
    [Serialized]
    private float _durationRandomizeAmount;

    /// <summary>Seconds by which the start delay may vary, up or down.</summary>
    [Serialized]
    private float _delayRandomizeAmount;

    /// <summary>Each point moves by up to plus or minus this vector.</summary>
    [Serialized]
    private Vector3 _movementRandomizeVector;

    [Serialized]
    private Transform[] _movementPointTransforms = [];

    [Serialized]
    private Vector3 _movementOffset;

    private Vector3[] _movementPoints = [];
    private int currentIndex;
    private Action? _moveOn;

    /// <summary>Starts the move to the next point.</summary>
    /// <param name="forceUpdate">Wrap around even if the path does not loop.</param>
    public void UpdatePosition(float delay, bool forceUpdate)
    {
        var isAtEnd = currentIndex + 1 >= _movementPoints.Length;
        Body.IsKinematic = _movementPoints.Length < 2 || isAtEnd && !_looping && !forceUpdate;
        if (Body.IsKinematic)
            return;
        if (isAtEnd && _teleportToFirstPointOnEnd)
            (Body.Position, currentIndex) = (_movementPoints[0], 1);
        else
            currentIndex = isAtEnd ? 0 : currentIndex + 1;
        PhysicsDoMove(
            Body,
            _movementPoints[currentIndex],
            _duration,
            _moveOn ??= () => UpdatePosition(0, false),
            delay != 0 ? delay : _loopingDelay
        );
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!_randomizeParameters)
            return;
        _startDelay = Durations.Vary(_startDelay, _delayRandomizeAmount);
        _duration = Durations.Vary(_duration, _durationRandomizeAmount);
    }

    protected override void OnActivate(bool activated)
    {
        Body.IsKinematic = !activated;
        Stop();
        if (!activated)
            return;
        ResetPosition();
        _movementPoints = _useMovementPoints
            ? Waypoints.Of(_movementPointTransforms, this)
            : Waypoints.Around(Transform.Position, _movementOffset);
        if (_randomizeParameters)
            Waypoints.Scatter(_movementPoints, _movementRandomizeVector);
        UpdatePosition(_startDelay, true);
    }
}
