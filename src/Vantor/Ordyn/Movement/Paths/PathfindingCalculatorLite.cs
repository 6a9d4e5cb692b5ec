/*
 * Agents that joined through CheckoutStart are stepped together by UpdateBatched. A step requests
 * a path when the timer is due; MovementUpdate then takes a direction and remaining distance from
 * the PathFollower, decides whether to stop, and lets Steer change the internal velocity. The
 * output is derived from that velocity through a distance limit, the avoidance controller and a
 * factor, and isn't fed back into it. MovementTransform must be set before the first step and
 * Seeker before the first search.
 */
using static Engine.GroundPlane;

namespace Vantor;

/// <summary>Turns a destination into a velocity along a path. It moves nothing: its owner applies <see cref="FinalVelocity2D"/>.</summary>
public sealed class PathfindingCalculatorLite : IPathAgent, IBatchedAgent
{
    /// <summary>
    /// Shared by the agents of this type; CheckoutStart and CheckoutExit change its membership.
    /// </summary>
    private static readonly AgentBatch<PathfindingCalculatorLite> Batch = new(UpdateBatched);
    /// <summary>
    /// Kept in a static field so that stepping the batch creates no delegate per agent.
    /// </summary>
    private static readonly Action<PathfindingCalculatorLite> StepOne = static agent =>
        agent.OnAfterBatchedUpdate(Time.FixedDelta);

    [Serialized]
    public Transform? MovementTransform;

    /// <summary>In meters per second.</summary>
    [Serialized]
    public float MaxSpeed = 10;

    /// <summary>Multiplies the output velocity only.</summary>
    [Serialized]
    public float FinalVelocityFactor = 1;

    /// <summary>The speed is at most this times the path that remains beyond the steering target.</summary>
    [Serialized]
    public float NonSlowdownClampFactor = 1.5f;

    /// <summary>The same factor at the very end of the path.</summary>
    [Serialized]
    public float SlowdownClampFactor = 1;

    /// <summary>Multiplies the maximum speed, and a negative maximum acceleration.</summary>
    [Serialized]
    public float SpeedFactor = 1;

    [Serialized]
    public Seeker? Seeker;

    /// <summary>Local avoidance. Set it before the first step: its presence is checked once.</summary>
    [Serialized]
    public AvoidanceController? RVOController;

    /// <summary>Outputs the avoidance controller's velocity instead of the agent's own.</summary>
    [Serialized]
    private bool _preferUseRVO = true;

    [Serialized]
    public float Radius = 0.5f;

    [Serialized]
    public float Height = 2;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    public float RotationSpeed = 360;

    [Serialized]
    public float EndReachedDistance = 0.55f;

    /// <summary>The look-ahead radius. The agent stops about this far short of the path's end.</summary>
    [Serialized]
    public float InterpolatorWaypointDistance = 2;

    /// <summary>A negative value is a multiple of the maximum speed.</summary>
    [Serialized]
    public float MaxAcceleration = -2.5f;

    [Serialized]
    public float SlowdownDistance = 0.1f;

    [Serialized]
    private Vector3 _destination;

    [Serialized]
    private bool _isStopped;

    /// <summary>Interval between path requests.</summary>
    [Serialized]
    private Timer _pathTimer = new(0.4f, false);

    /// <summary>Stops the agent when its destination is crowded.</summary>
    [Serialized]
    public CrowdedDestination rvoDensityBehavior = new() { DensityThreshold = 0.02f };

    private readonly PathFollower _follower;
    private bool? _hasRVO;
    /// <summary>
    /// Carried from step to step as the starting point for accelerating and braking, before the
    /// path-distance limit, avoidance and output factor.
    /// </summary>
    private Vector2 _velocity2D;

    /// <summary>
    /// The follower gets OnPathComplete as its result callback, so no seeker event is subscribed
    /// here. An instance method can't be passed in a field initializer, hence the constructor.
    /// </summary>
    public PathfindingCalculatorLite() => _follower = new PathFollower(OnPathComplete);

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

    public Vector2 FinalVelocity2D { get; private set; }

    public Timer PathTimer => _pathTimer;

    public bool PreferUseRVO => _preferUseRVO;

    /// <summary>
    /// The first read also switches the density behavior on or off to match the controller; the
    /// cached answer then stays.
    /// </summary>
    public bool CanCheckRVO => _hasRVO ??= rvoDensityBehavior.Enabled = Alive(RVOController);

    /// <summary>
    /// At 0 the agent isn't stepped; see CanStep.
    /// </summary>
    public int EntityIndex { get; set; }

    public float radius
    {
        get => Radius;
        set => Radius = value;
    }

    public float height
    {
        get => Height;
        set => Height = value;
    }

    public float maxSpeed
    {
        get => MaxSpeed;
        set => MaxSpeed = value;
    }

    public bool isStopped
    {
        get => _isStopped;
        set => _isStopped = value;
    }

    public Vector3 position => MovementTransform!.Position;

    public Quaternion rotation
    {
        get => MovementTransform!.Rotation;
        set => MovementTransform!.Rotation = value;
    }

    public Vector3 velocity => ToWorld(FinalVelocity2D);

    public Vector3 desiredVelocity => Vector3.Zero;

    public Vector3 desiredVelocityWithoutLocalAvoidance { get; set; }

    public Vector3 destination
    {
        get => _destination;
        set
        {
            // A nearly equal value is dropped, so an owner may set the same target every frame
            // without notifying the density behavior again. A new value takes effect on the path
            // with the next search.
            if (MathUtil.Near(value, _destination))
                return;
            _destination = value;
            // CanCheckRVO is tested too, because its first read can turn Enabled off.
            if (rvoDensityBehavior.Enabled && CanCheckRVO)
                rvoDensityBehavior.OnDestinationChanged(reachedDestination);
        }
    }

    /// <summary>
    /// Infinite without a path, so that an agent that has none doesn't seem to be at its goal.
    /// </summary>
    public float remainingDistance => hasPath ? _follower.RemainingDistance(position) : float.PositiveInfinity;

    public bool reachedDestination
    {
        get
        {
            // The gap between the path's end and the destination counts too, so a path that ends
            // short isn't an arrival: 0.3 m left plus a 0.4 m gap is 0.7, above the default 0.55.
            if (!reachedEndOfPath || remainingDistance + Distance(_destination, endOfPath) > EndReachedDistance)
                return false;
            // Rejects a destination too far above or below. With height 2 and scale 1, it may lie
            // from 1 m below the agent's position to 2 m above it.
            var (elevation, scaledHeight) = (_destination.Y - position.Y, Height * MovementTransform!.LocalScale.Y);
            return elevation >= -scaledHeight / 2 && elevation <= scaledHeight;
        }
    }

    public bool reachedEndOfPath => _follower.ReachedEnd;

    public Vector3 endOfPath => _follower.EndPoint(Vector3.Zero);

    public bool canSearch { get; set; }

    public bool canMove { get; set; }

    public bool hasPath => _follower.HasPath;

    public bool pathPending => _follower.IsPending;

    public Vector3 steeringTarget => _follower.SteeringTarget(position);

    public Action? onSearchPath { get; set; }

    /// <summary>False once a handler has removed the agent or its transform is destroyed.</summary>
    private bool CanStep => EntityIndex != 0 && Alive(MovementTransform);

    public static void UpdateBatched(PathfindingCalculatorLite[] agents, int count)
    {
        // A pass of its own, so that densities are checked before any step sets new controller
        // targets or runs handlers.
        for (var i = 0; i < count; i++)
            if (agents[i] is { RVOController: { Enabled: true } controller } agent)
                agent.rvoDensityBehavior.CheckDensity(controller, agent.endOfPath, Time.FixedDelta);
        // CanStep is tested right before each step, because a handler run by an earlier agent may
        // have removed this one.
        for (var i = 0; i < count; i++)
            if (agents[i].CanStep)
                Boundary.Run(agents[i], StepOne);
    }

    /// <summary>Joins the agents that are stepped together in every physics step.</summary>
    public void CheckoutStart() => Batch.Add(this);

    public void CheckoutExit()
    {
        // Leaving the batch ends the stepping, but a request may still be under way; its result
        // must not reach an agent that has left.
        Batch.Remove(this);
        _follower.IgnorePendingPath();
    }

    public void OnAfterBatchedUpdate(float deltaTime)
    {
        UpdatePathSearch();
        MovementUpdate(deltaTime, out _, out _);
    }

    public void UpdatePathSearch()
    {
        if (_pathTimer.TickAndRestart())
            SearchPath();
    }

    public void SearchPath()
    {
        // A positive infinite X counts as no destination.
        if (float.IsPositiveInfinity(_destination.X))
            return;
        onSearchPath?.Invoke();
        SetPath(NavPath.Create(position, _destination));
    }

    public void SetPath(NavPath? path)
    {
        // Resets the timer for a fresh request, whether it came from the timer or from a caller.
        if (path is { State: PathState.Created })
            _pathTimer.Reset();
        if (_follower.Assign(Seeker!, path))
            OnPathComplete(path!);
    }

    public void OnPathComplete(NavPath path)
    {
        // A result can arrive after the transform is destroyed, and position needs the transform.
        if (Alive(MovementTransform))
            _follower.Accept(path, position, InterpolatorWaypointDistance, EndReachedDistance);
    }

    public void CancelCurrentPathRequest() => _follower.Cancel(Seeker);

    public void ClearPath() => _follower.Clear(Seeker);

    public void GetRemainingPath(List<Vector3> buffer, out bool stale) =>
        _follower.GetRemainingPath(position, buffer, out stale);

    /// <summary>Always keeps the current path.</summary>
    public void Teleport(Vector3 newPosition, bool clearPath = true) => MovementTransform!.Position = newPosition;

    public void Move(Vector3 deltaPosition) { }

    public void FinalizeMovement(Vector3 nextPosition, Quaternion nextRotation) { }

    /// <summary>Updates <see cref="FinalVelocity2D"/>; the out parameters are unused.</summary>
    public void MovementUpdate(float deltaTime, out Vector3 nextPosition, out Quaternion nextRotation)
    {
        (nextPosition, nextRotation) = (Vector3.Zero, Quaternion.Identity);
        var current = position;
        var direction = _follower.LookAhead(current, InterpolatorWaypointDistance);
        // Counts only the path beyond the look-ahead point: with 5 m to go and a radius of 2,
        // about 3 m.
        var distance = _follower.Interpolator.RemainingDistance;
        _follower.UpdateReached(distance, EndReachedDistance);

        // Read after UpdateReached, because it depends on the end-reached state.
        var hasArrived = reachedDestination;
        var stop = _isStopped || hasArrived;
        // With a controller, the density behavior has the last word, given both the arrival and
        // the stop flag.
        if (CanCheckRVO)
            stop = rvoDensityBehavior.Update(RVOController!, hasArrived, stop);
        Steer(direction, distance, stop || !hasPath, deltaTime);

        // Caps the speed by the distance left. With the defaults, 4 m allows 6 m/s; at 0.05 m the
        // factor is halfway, 1.25, which allows 0.0625 m/s. A slowdown distance of 0 takes the
        // second branch, so nothing is divided by zero.
        var clampFactor =
            distance < SlowdownDistance
                ? MathUtil.Lerp(SlowdownClampFactor, NonSlowdownClampFactor, distance / SlowdownDistance)
                : NonSlowdownClampFactor;
        var output = Steering.ClampLength(_velocity2D, clampFactor * distance);
        if (CanCheckRVO)
        {
            // The target uses the capped output, while the desired speed is the length of the
            // uncapped velocity.
            RVOController!.SetTarget(current + ToWorld(output), _velocity2D.Length(), MaxSpeed * SpeedFactor);
            // A time step of 1 makes the controller's displacement a velocity per second.
            if (_preferUseRVO)
                output = ToPlane(RVOController.CalculateMovementDelta(current, 1));
        }
        FinalVelocity2D = output * FinalVelocityFactor;
    }

    private void Steer(Vector2 direction, float distance, bool brake, float deltaTime)
    {
        var speed = MaxSpeed * SpeedFactor;
        // The speed factor is included: a maximum speed of 10 at factor 0.5 gives a speed of 5
        // and, with -2.5, an acceleration of 12.5.
        var acceleration = MaxAcceleration < 0 ? -MaxAcceleration * speed : MaxAcceleration;
        var target = MathUtil.Normalized(direction) * speed;
        _velocity2D = brake
            ? Steering.Brake(_velocity2D, acceleration, deltaTime)
            : Steering.Accelerate(_velocity2D, target, acceleration, RotationSpeed, speed, direction, deltaTime);
        // While braking, the limit is the full speed, so the velocity falls at the rate of Brake
        // instead of being cut at once.
        var limit = brake ? 1 : Steering.SlowdownFactor(distance, SlowdownDistance);
        _velocity2D = Steering.ClampVelocity(_velocity2D, speed * limit, distance < SlowdownDistance, direction);
    }
}
