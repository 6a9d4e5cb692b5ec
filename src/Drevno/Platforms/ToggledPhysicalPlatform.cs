namespace Drevno;

/// <summary>Runs one of two paths once. Every activation, with either argument, switches to the other; enabling starts the first.</summary>
public sealed class ToggledPhysicalPlatform : PhysicalMovingPlatform
{
    /// <summary>Seconds before the first move after each activation.</summary>
    [Serialized]
    private float _startDelay;

    /// <summary>Seconds of rest at every point.</summary>
    [Serialized]
    private float _pointDelay;

    /// <summary>Seconds from one point to the next.</summary>
    [Serialized]
    private float _duration = 1;

    /// <summary>The path taken when switching on.</summary>
    [Serialized]
    private Transform[] _activeMovementPointTransforms = [];

    /// <summary>The path taken when switching off.</summary>
    [Serialized]
    private Transform[] _deActiveMovementPointTransforms = [];

    private Vector3[] _movementPoints = [];
    private int currentIndex;
    private bool isActive;

    /// <summary>Does nothing; <see cref="IPlatform.Activate"/> switches the platform.</summary>
    public void Toggle() { }

    /// <summary>Starts the move to the next point, or parks the platform at the last.</summary>
    /// <param name="forceUpdate">At the end of the path, move to the last point again.</param>
    public void UpdatePosition(float delay, bool forceUpdate)
    {
        var isAtEnd = currentIndex + 1 >= _movementPoints.Length;
        Body.IsKinematic = _movementPoints.Length == 0 || isAtEnd && !forceUpdate;
        if (Body.IsKinematic)
            return;
        if (!isAtEnd)
            currentIndex++;
        PhysicsDoMove(
            Body,
            _movementPoints[currentIndex],
            _duration,
            () => UpdatePosition(0, false),
            delay != 0 ? delay : _pointDelay
        );
    }

    /// <summary>The first point that the body has not passed yet, excluding the last; 0 when there is none.</summary>
    public int FindIndex()
    {
        for (var i = 0; i + 1 < _movementPoints.Length; i++)
            if (
                Vector3.Dot(
                    _movementPoints[i + 1] - _movementPoints[i],
                    MathUtil.Normalized(Body.Position - _movementPoints[i])
                ) <= 0
            )
                return i;
        return 0;
    }

    protected override void WhenEnabled()
    {
        isActive = false;
        base.WhenEnabled();
    }

    protected override void OnActivate(bool activated)
    {
        isActive = !isActive;
        Stop();
        _movementPoints = Waypoints.Of(
            isActive ? _activeMovementPointTransforms : _deActiveMovementPointTransforms,
            this
        );
        currentIndex = FindIndex();
        UpdatePosition(_startDelay, true);
    }
}
