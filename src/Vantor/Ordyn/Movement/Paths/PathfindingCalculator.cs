/*
 * Requests paths on a timer and turns the accepted one into a planar velocity and a displacement
 * per step. On entry it resolves speed and body from the blackboard, then starts Tick and listens
 * to the seeker, whose results go through OnPathComplete into the PathFollower. MovementUpdate
 * asks the follower for a direction and distance, lets Steer change Velocity2D, and derives
 * FinalVelocity2D from that or from the avoidance controller. Members that touch the speed
 * variable or the body need OnActorEnter to have run.
 */
using static Engine.GroundPlane;

namespace Vantor;

/// <summary>
/// A path agent as an actor's state, with its speeds and body on the blackboard. It steers once per frame, using the
/// physics step's length, and doesn't move its body. Unlike <see cref="PathfindingCalculatorLite"/>, it turns relative
/// to the body's facing.
/// </summary>
public sealed class PathfindingCalculator : MonoStateComponent, IPathAgent
{
    /// <summary>The fraction of its speed that an agent without a path, or a stopped one, may keep.</summary>
    private const float StoppedSpeedLimit = 0.04f;

    [Serialized]
    private floatCVK _maxSpeedCVK;

    /// <summary>
    /// Optional: without it, or without its variable on the blackboard, the default factor applies.
    /// </summary>
    [Serialized]
    private floatCVK? _speedFactorCVK;

    /// <summary>Used if there is no speed factor variable; at 0 the agent doesn't move.</summary>
    [Serialized]
    private float _defaultSpeedFactor;

    [Serialized]
    private Seeker _seeker;

    /// <summary>Local avoidance. Set it before the first step: its presence is checked once.</summary>
    [Serialized]
    private AvoidanceController? rvoController;

    [Serialized]
    private float _radius;

    [Serialized]
    private float _height;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float _rotationSpeed;

    [Serialized]
    private RigidbodyCVK _rigidbodyCVK;

    [Serialized]
    private float _endReachedDistance = 0.05f;

    /// <summary>The look-ahead radius.</summary>
    [Serialized]
    private float _pickNextWaypointDist = 2;

    /// <summary>A negative value is a multiple of the maximum speed.</summary>
    [Serialized]
    private float _maxAcceleration = -2.5f;

    [Serialized]
    private float _slowdownDistance = 0.1f;

    [Serialized]
    private Vector3 _destination;

    [Serialized]
    private bool _isStopped;

    /// <summary>Interval between path requests.</summary>
    [Serialized]
    private Timer _pathTimer = new(0.4f, false);

    /// <summary>Stops the agent when its destination is crowded.</summary>
    [Serialized]
    public CrowdedDestination rvoDensityBehavior = new();

    /// <summary>
    /// No result callback is passed, because finished paths arrive through the seeker event
    /// subscribed in OnActorEnter.
    /// </summary>
    private readonly PathFollower _follower = new(onResult: null);
    private IVariable<float> _maxSpeed;
    private IVariable<float>? _speedFactor;
    private IVariable<Rigidbody> _rigidbody;
    /// <summary>
    /// Null until CanCheckRVO is first read; that answer is then kept.
    /// </summary>
    private bool? _hasRVO;

    public event Action onTargetReached
    {
        add => _follower.TargetReached += value;
        remove => _follower.TargetReached -= value;
    }

    public event Action onPathComplete
    {
        add => _follower.PathAccepted += value;
        remove => _follower.PathAccepted -= value;
    }

    /// <summary>The steering velocity, before avoidance.</summary>
    public Vector2 Velocity2D { get; private set; }

    /// <summary>The displacement for one step, not a velocity.</summary>
    public Vector2 FinalVelocity2D { get; private set; }

    public float SpeedFactor => _speedFactor?.Value ?? _defaultSpeedFactor;

    public Vector3 RigidbodyVelocity => Body.Velocity;

    public float velocityMagnitude => RigidbodyVelocity.Length();

    public Timer PathTimer => _pathTimer;

    public bool CanCheckRVO => _hasRVO ??= Alive(rvoController);

    public float radius
    {
        get => _radius;
        set => _radius = value;
    }

    public float height
    {
        get => _height;
        set => _height = value;
    }

    /// <summary>
    /// Reads and writes the blackboard variable itself, so a new value reaches whatever else uses
    /// that variable.
    /// </summary>
    public float maxSpeed
    {
        get => _maxSpeed.Value;
        set => _maxSpeed.Value = value;
    }

    public bool isStopped
    {
        get => _isStopped;
        set => _isStopped = value;
    }

    /// <summary>
    /// Setting it requests nothing; the path changes with the next timed or explicit search.
    /// </summary>
    public Vector3 destination
    {
        get => _destination;
        set => _destination = value;
    }

    public Quaternion rotation
    {
        get => Actor.MovementTransform.Rotation;
        set => Actor.MovementTransform.Rotation = value;
    }

    public Vector3 position => Actor.MovementTransform.Position;

    public Vector3 velocity => RigidbodyVelocity;

    public Vector3 desiredVelocity => Vector3.Zero;

    public Vector3 desiredVelocityWithoutLocalAvoidance { get; set; }

    public float remainingDistance => _follower.RemainingDistance(position);

    /// <summary>Never true: this agent only slows to a halt. Use <see cref="reachedEndOfPath"/>.</summary>
    public bool reachedDestination => false;

    public bool reachedEndOfPath => _follower.ReachedEnd;

    public Vector3 endOfPath => _follower.EndPoint(Vector3.Zero);

    public bool canSearch { get; set; }

    public bool canMove { get; set; }

    public bool hasPath => _follower.HasPath;

    public bool pathPending => _follower.IsPending;

    public Vector3 steeringTarget => _follower.SteeringTarget(position);

    public Action? onSearchPath { get; set; }

    private Rigidbody Body => _rigidbody.Value!;

    public void UpdatePathSearch()
    {
        if (_pathTimer.TickAndRestart())
            SearchPath();
    }

    public void SearchPath()
    {
        // A positive infinite X counts as no destination: nothing is requested and onSearchPath
        // isn't invoked.
        if (float.IsPositiveInfinity(_destination.X))
            return;
        onSearchPath?.Invoke();
        SetPath(NavPath.Create(Body.Position, _destination));
    }

    public void SetPath(NavPath? path)
    {
        // A fresh request resets the timer, so that a search begun by a caller isn't followed at
        // once by a timed one.
        if (path is { State: PathState.Created })
            _pathTimer.Reset();
        // When Assign returns true, the path is accepted here without waiting for the seeker's
        // event.
        if (_follower.Assign(_seeker, path))
            OnPathComplete(path!);
    }

    public void OnPathComplete(NavPath path) =>
        _follower.Accept(path, position, _pickNextWaypointDist, _endReachedDistance, Body.Position);

    public void CancelCurrentPathRequest() => _follower.Cancel(_seeker);

    public void ClearPath() => _follower.Clear(_seeker);

    public void GetRemainingPath(List<Vector3> buffer, out bool stale) =>
        _follower.GetRemainingPath(position, buffer, out stale);

    /// <summary>Always keeps the current path.</summary>
    public void Teleport(Vector3 newPosition, bool clearPath = true) => Body.MovePosition(newPosition);

    public void Move(Vector3 deltaPosition) { }

    public void FinalizeMovement(Vector3 nextPosition, Quaternion nextRotation) { }

    /// <summary>Updates <see cref="Velocity2D"/> and <see cref="FinalVelocity2D"/>; the out parameters are unused.</summary>
    public void MovementUpdate(float deltaTime, out Vector3 nextPosition, out Quaternion nextRotation)
    {
        (nextPosition, nextRotation) = (Vector3.Zero, Quaternion.Identity);
        var current = Body.Position;
        var direction = _follower.LookAhead(current, _pickNextWaypointDist);
        // From the body to the look-ahead point, plus the path beyond it: 2 m and 3 m give 5 m.
        var distance = direction.Length() + _follower.Interpolator.RemainingDistance;
        _follower.UpdateReached(distance, _endReachedDistance);

        // The arrival flag passed here is constantly false, so a stop comes from crowding or the
        // stop flag; without a controller, the flag decides alone.
        var stop = CanCheckRVO ? rvoDensityBehavior.Update(rvoController!, reachedDestination, _isStopped) : _isStopped;
        Steer(direction, distance, stop || !hasPath, deltaTime);

        if (CanCheckRVO)
        {
            // The velocity serves as an offset, cut to the remaining distance so that the target
            // isn't set too far ahead: 5 m/s with 3 m left gives a target 3 m away.
            var target = current + ToWorld(Steering.ClampLength(Velocity2D, distance));
            rvoController!.SetTarget(target, Velocity2D.Length(), maxSpeed);
        }
        // An enabled controller supplies the displacement. Otherwise it is velocity times step,
        // capped so that it can't overshoot: 5 m/s over 0.02 s is 0.1 m, but 0.06 m if no more
        // remains.
        FinalVelocity2D =
            CanCheckRVO && rvoController!.Enabled
                ? ToPlane(rvoController.CalculateMovementDelta(current, deltaTime))
                : Steering.ClampLength(Velocity2D * deltaTime, distance);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        var blackboard = VariableBlackboard!;
        _speedFactor = Alive(_speedFactorCVK) && blackboard.TryGet(_speedFactorCVK, out var factor) ? factor : null;
        _maxSpeed = _maxSpeedCVK.Get(blackboard)!;
        _rigidbody = _rigidbodyCVK.Get(blackboard)!;
        // Started only after the variables are resolved, because Tick reads them.
        this.OnUpdate(s => s.Tick());
        this.Subscribe(
            _seeker,
            (d, h) => d.PathCompleted += h,
            (d, h) => d.PathCompleted -= h,
            (PathfindingCalculator s, NavPath path) => s.OnPathComplete(path)
        );
    }

    private void Tick()
    {
        // Searching first lets a path that is accepted at once steer in the same frame.
        UpdatePathSearch();
        MovementUpdate(Time.FixedDelta, out _, out _);
    }

    private void Steer(Vector2 direction, float distance, bool brake, float deltaTime)
    {
        // The default of -2.5 with a maximum speed of 4 gives 10. The speed factor isn't included,
        // so lowering it doesn't lower the acceleration.
        var acceleration = _maxAcceleration < 0 ? -_maxAcceleration * maxSpeed : _maxAcceleration;
        // The body's forward axis (+Z) laid on the ground plane, used as the reference for
        // turning.
        var facing = ToPlane(Vector3.Transform(Vector3.UnitZ, Body.Rotation));
        var speed = maxSpeed * SpeedFactor;
        var target = MathUtil.Normalized(direction) * speed;
        var steered = brake
            ? Steering.Brake(Velocity2D, acceleration, deltaTime)
            : Steering.Accelerate(Velocity2D, target, acceleration, _rotationSpeed, maxSpeed, facing, deltaTime);
        // Braking limits the speed at once instead of leaving it to the deceleration: at a speed
        // of 5 m/s the limit is 0.2 m/s. Otherwise the limit follows from the distance left.
        var limit = brake ? StoppedSpeedLimit : Steering.SlowdownFactor(distance, _slowdownDistance);
        Velocity2D = Steering.ClampVelocity(steered, speed * limit, slowWhenNotFacing: false, facing);
    }
}
