namespace Game;

/// <summary>Pulls a body along a spline. A body that doesn't stop at the end loops forever.</summary>
public sealed class SplineRigidbodyMovement : Component, IStepTick
{
    [Serialized]
    private bool _stopAtEnd = true;

    [Serialized]
    private bool _canMove = true;

    /// <summary>Meters per second along the spline; also the gain that pulls the body to its point on it.</summary>
    [Serialized]
    private float _moveSpeed;

    /// <summary>Face along the spline's tangent.</summary>
    [Serialized]
    private bool _rotate = true;

    [Serialized]
    private Spline _spline;

    /// <summary>Meters from the start of the spline.</summary>
    [Serialized]
    private float _currentTraveledDistance;

    [Serialized]
    private Rigidbody _rigidbody;

    private readonly CallbackList<Action> _endReached = new();
    private bool _canSendEndEvent;

    /// <summary>Raised once.</summary>
    public event Action onEndReached
    {
        add => _endReached.Add(value);
        remove => _endReached.Remove(value);
    }

    public bool StopAtEnd
    {
        get => _stopAtEnd;
        set => _stopAtEnd = value;
    }

    public float MoveSpeed
    {
        get => _moveSpeed;
        set => _moveSpeed = value;
    }

    public Spline Spline
    {
        get => _spline;
        set => _spline = value;
    }

    /// <summary>Fraction of the spline traveled, from 0 to 1.</summary>
    public float Percentage { get; private set; }

    public bool IsAtEnd { get; private set; }

    /// <summary>Continues from the given distance. A body that has stopped at the end stays stopped.</summary>
    public void ResetAndMove(float startingTraveledDistance)
    {
        _currentTraveledDistance = Math.Min(startingTraveledDistance, _spline.Length);
        Pull();
        Arrive(Percentage >= 1);
    }

    public void StepTick()
    {
        var next = _currentTraveledDistance + _moveSpeed * Time.FixedDelta;
        var isAtEnd = next >= _spline.Length;
        if (isAtEnd && _stopAtEnd)
            (_currentTraveledDistance, _canMove) = (_spline.Length, false);
        if (_canMove)
            _currentTraveledDistance = MathUtil.Repeat(next, _spline.Length);
        Pull();
        Arrive(isAtEnd);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        _currentTraveledDistance = MathUtil.Repeat(_currentTraveledDistance, _spline.Length);
        _rigidbody.MovePosition(TargetPosition());
        if (_rotate)
            _rigidbody.MoveRotation(TargetRotation());
        Percentage = _currentTraveledDistance / _spline.Length;
        _canSendEndEvent = true;
    }

    private void Pull()
    {
        _rigidbody.Velocity = (TargetPosition() - _rigidbody.Position) * _moveSpeed;
        if (_rotate)
            _rigidbody.Rotation = TargetRotation();
        Percentage = _currentTraveledDistance / _spline.Length;
    }

    private void Arrive(bool isAtEnd)
    {
        IsAtEnd = isAtEnd;
        if (!isAtEnd)
            return;
        _canMove &= !_stopAtEnd;
        if (!_canSendEndEvent)
            return;
        _canSendEndEvent = false;
        _endReached.Raise();
    }

    private Vector3 TargetPosition() => _spline.PositionAt(_spline.ParameterAt(_currentTraveledDistance));

    private Quaternion TargetRotation() =>
        MathUtil.LookRotation(_spline.TangentAt(_spline.ParameterAt(_currentTraveledDistance)));
}
