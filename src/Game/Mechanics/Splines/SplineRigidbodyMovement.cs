namespace Game;

/// <summary>Pulls a body along a spline. A body that doesn't stop at the end goes round for ever.</summary>
public sealed class SplineRigidbodyMovement : Component, IStepTick
{
    [Serialized]
    private bool _stopAtEnd = true;

    [Serialized]
    private bool _canMove = true;

    /// <summary>Metres a second along the spline, and how hard the body is pulled to where it should be.</summary>
    [Serialized]
    private float _moveSpeed;

    /// <summary>Look along the way.</summary>
    [Serialized]
    private bool _rotate = true;

    [Serialized]
    private Spline _spline;

    /// <summary>Where it starts.</summary>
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

    /// <summary>Share of the spline that lies behind, from 0 to 1.</summary>
    public float Percentage { get; private set; }

    public bool IsAtEnd { get; private set; }

    /// <summary>Goes on from there. What had stopped at the end stays stopped.</summary>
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
        _rigidbody.MovePosition(Place());
        if (_rotate)
            _rigidbody.MoveRotation(Look());
        Percentage = _currentTraveledDistance / _spline.Length;
        _canSendEndEvent = true;
    }

    private void Pull()
    {
        _rigidbody.Velocity = (Place() - _rigidbody.Position) * _moveSpeed;
        if (_rotate)
            _rigidbody.Rotation = Look();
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

    private Vector3 Place() => _spline.PositionAt(_spline.ParameterAt(_currentTraveledDistance));

    private Quaternion Look() =>
        MathUtil.LookRotation(_spline.TangentAt(_spline.ParameterAt(_currentTraveledDistance)));
}
