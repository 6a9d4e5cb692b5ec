namespace Drevno;

/// <summary>Tweens its object through a list of points. Once disabled, it does not start again.</summary>
public sealed class MovingScriptAnimation : Component
{
    [Serialized]
    private Ease ease;

    /// <summary>Seconds from one point to the next.</summary>
    [Serialized]
    private float duration = 1;

    /// <summary>Seconds before the first move.</summary>
    [Serialized]
    private float delay;

    [Serialized]
    private bool looping = true;

    /// <summary>Use the listed points instead of plus and minus <see cref="movementOffset"/>.</summary>
    [Serialized]
    private bool useMovementPoints = true;

    /// <summary>Vary the points, the delay and the duration once, at the start.</summary>
    [Serialized]
    private bool randomizeParameters;

    /// <summary>Let the path move with the parent.</summary>
    [Serialized]
    private bool useLocalPoint;

    /// <summary>Seconds by which the duration may vary, up or down.</summary>
    [Serialized]
    private float durationRandomizeAmount;

    /// <summary>Seconds by which the delay may vary, up or down.</summary>
    [Serialized]
    private float delayRandomizeAmount;

    /// <summary>Each point moves by up to plus or minus this vector.</summary>
    [Serialized]
    private Vector3 movementRandomizeVector;

    [Serialized]
    private Transform[] movementPointTransforms = [];

    [Serialized]
    private Vector3 movementOffset;

    private Vector3[] movementPoints = [];
    private int currentIndex;
    private Tween? sequence;

    /// <summary>Starts the move to the next point.</summary>
    /// <param name="forceUpdate">Wrap around even if the path does not loop.</param>
    public void UpdatePosition(float delay, bool forceUpdate)
    {
        if (movementPoints.Length == 0 || currentIndex + 1 >= movementPoints.Length && !looping && !forceUpdate)
            return;
        currentIndex = (currentIndex + 1) % movementPoints.Length;
        var (point, seconds) = (movementPoints[currentIndex], Durations.Positive(duration));
        sequence?.Stop();
        sequence = useLocalPoint ? Tweens.MoveLocal(Transform, point, seconds) : Tweens.Move(Transform, point, seconds);
        sequence.Ease(ease).After(delay).OnDone(() => UpdatePosition(0, false));
    }

    protected override void WhenStarted()
    {
        useLocalPoint &= Transform.Parent is not null;
        movementPoints = useMovementPoints
            ? Waypoints.Of(movementPointTransforms, this)
            : Waypoints.Around(Transform.Position, movementOffset);
        if (useLocalPoint)
            movementPoints = Array.ConvertAll(movementPoints, Transform.Parent!.InverseTransformPoint);
        if (randomizeParameters)
        {
            Waypoints.Scatter(movementPoints, movementRandomizeVector);
            delay = Durations.Vary(delay, delayRandomizeAmount);
            duration = Durations.Vary(duration, durationRandomizeAmount);
        }
        UpdatePosition(delay, true);
    }

    protected override void WhenDisabled() => sequence?.Stop();
}
