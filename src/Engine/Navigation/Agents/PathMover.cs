/*
 * Requests paths at an interval and turns the current path into a velocity once per physics step.
 * A static batch calls Step for the enabled movers; Step requests a path when due, then Steer
 * computes Velocity2D and Move applies it. Steer must run first, because Move only reads that
 * velocity. The path itself lives in the follower, which receives results through the callback
 * given to it in the constructor.
 */
namespace Engine;

/// <summary>
/// Moves its object to a destination: through its dynamic rigidbody if it has one, otherwise through its transform.
/// </summary>
public class PathMover : Component, IBatchedAgent
{
    private static readonly Action<PathMover> StepOne = static mover => mover.Step(Time.FixedDelta);
    private static readonly AgentBatch<PathMover> Batch = new(
        static (movers, count) =>
        {
            // The array is a snapshot, so a mover disabled by an earlier one in the same step is
            // still listed and has to be skipped here.
            for (var i = 0; i < count; i++)
                if (movers[i].IsInPlay)
                    Boundary.Run(movers[i], StepOne);
        }
    );

    [Serialized]
    private Seeker _seeker;

    [Serialized]
    private AvoidanceController? _avoidance;

    /// <summary>Overrides <see cref="Destination"/> when set.</summary>
    [Serialized]
    private Transform? _target;

    [Serialized]
    private float _maxSpeed = 3;

    [Serialized]
    private float _acceleration = 10;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float _rotationSpeed = 360;

    /// <summary>Meters ahead on the path that the agent steers toward.</summary>
    [Serialized]
    private float _lookAhead = 0.6f;

    [Serialized]
    private float _slowdownDistance = 0.8f;

    [Serialized]
    private float _endReachedDistance = 0.2f;

    /// <summary>Seconds between path requests.</summary>
    [Serialized]
    private float _repathInterval = 0.5f;

    private readonly PathFollower _follower;
    private Rigidbody? _body;
    /// <summary>
    /// The velocity before avoidance. Acceleration continues from it, so sidesteps made by the
    /// avoidance do not feed into the next step.
    /// </summary>
    private Vector2 _steeringVelocity;
    private float _untilRepath;

    /// <summary>
    /// The callback reads _follower when it is invoked, so it must not run before this assignment
    /// has finished.
    /// </summary>
    public PathMover() =>
        _follower = new(path => _follower!.Accept(path, Transform.Position, _lookAhead, _endReachedDistance));

    /// <summary>With null, the agent stops at the end of its current path.</summary>
    public Vector3? Destination { get; set; }

    public Vector2 Velocity2D { get; private set; }

    int IBatchedAgent.EntityIndex { get; set; }

    protected override void WhenEnabled()
    {
        // A zero timer makes the first step with a destination request a path at once. The body is
        // looked up only here, so one added later goes unnoticed until the next enabling.
        base.WhenEnabled();
        (_body, _untilRepath) = (GetComponent<Rigidbody>(), 0);
        Batch.Add(this);
    }

    protected override void WhenDisabled()
    {
        // Leaving the batch ends the steps; clearing the path and both velocities lets the mover
        // start from rest when it is enabled again.
        Batch.Remove(this);
        _follower.Clear(_seeker);
        _steeringVelocity = Velocity2D = Vector2.Zero;
        base.WhenDisabled();
    }

    private void Step(float seconds)
    {
        var position = Transform.Position;
        _untilRepath -= seconds;
        // The timer keeps falling while there is no destination, so a new one gets its path in the
        // next step if the interval has passed.
        if (_untilRepath <= 0 && (Alive(_target) ? _target.Position : Destination) is { } destination)
        {
            _untilRepath = _repathInterval;
            _follower.Request(_seeker, NavPath.Create(position, destination));
        }
        Steer(position, seconds);
        Move(position, seconds);
    }

    private void Steer(Vector3 position, float seconds)
    {
        var direction = MathUtil.Normalized(_follower.LookAhead(position, _lookAhead));
        // Without a path the distance is 0, which makes the slowdown factor 0 and lets the agent
        // brake. With the defaults, 0.45 m left gives sqrt(0.45 / 0.8) = 0.75, a speed of 2.25.
        var distance = _follower.HasPath ? _follower.RemainingDistance(position) : 0;
        _follower.UpdateReached(distance, _endReachedDistance);
        var speed = _follower.ReachedEnd ? 0 : _maxSpeed * Steering.SlowdownFactor(distance, _slowdownDistance);
        Velocity2D = _steeringVelocity = Steering.Accelerate(
            _steeringVelocity,
            direction * speed,
            _acceleration,
            _rotationSpeed,
            _maxSpeed,
            direction,
            seconds
        );
        if (!Alive(_avoidance))
            return;
        // The target lies one second of travel ahead, but no farther than the path's remaining
        // length, so avoidance cannot steer past the end. SetTarget must come first: it stores the
        // velocity that CalculateMovementDelta uses.
        var target = position + GroundPlane.ToWorld(Steering.ClampLength(_steeringVelocity, distance));
        _avoidance.SetTarget(target, _steeringVelocity.Length(), _maxSpeed);
        Velocity2D = GroundPlane.ToPlane(_avoidance.CalculateMovementDelta(position, seconds)) / seconds;
    }

    private void Move(Vector3 position, float seconds)
    {
        var velocity = GroundPlane.ToWorld(Velocity2D);
        // A dynamic body keeps its vertical velocity, so falling continues; otherwise the
        // transform is moved directly.
        if (_body is { IsKinematic: false })
            _body.Velocity = velocity with { Y = _body.Velocity.Y };
        else
            Transform.Position = position + velocity * seconds;
        // Below 0.1 m/s the direction means little, so the rotation is kept.
        if (Velocity2D.LengthSquared() > 0.01f)
            Transform.Rotation = MathUtil.RotateTowards(
                Transform.Rotation,
                MathUtil.LookRotation(velocity),
                _rotationSpeed * seconds
            );
    }
}
