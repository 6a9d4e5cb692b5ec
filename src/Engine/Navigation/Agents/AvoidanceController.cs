namespace Engine;

/// <summary>
/// Steers an agent around others by sampling headings. It is simulated as long as it keeps receiving targets.
/// </summary>
public sealed class AvoidanceController : Component
{
    private const int MaxNeighbors = 8;
    private const float IdleTimeout = 0.25f;

    /// <summary>Collisions more than this many seconds ahead are ignored.</summary>
    private const float Horizon = 0.7f;

    /// <summary>The distance ahead at which a heading must still be on walkable ground.</summary>
    private const float GroundProbe = 0.6f;

    // Costs of a heading, on a scale where a right angle to the target costs 1.
    private const float CollisionCost = 3;
    private const float SwerveCost = 0.4f;
    private const float OtherSideCost = 1.2f;
    private const float StandingCost = 2.9f;

    /// <summary>
    /// Seconds for which an agent keeps to its chosen side, so that it can pass a row of other agents.
    /// </summary>
    private const float SideMemory = 0.6f;

    /// <summary>Agents push each other apart only within this fraction of their combined radii.</summary>
    private const float SeparationRange = 0.95f;
    private const float SeparationRate = 6;

    /// <summary>Cosine and sine of each deviation, right before left so that oncoming agents pass each other.</summary>
    private static readonly Vector2[] Headings = Array.ConvertAll<float, Vector2>(
        [0, -20, 20, -40, 40, -60, 60, -80, 80, -105, 105],
        degrees => new Vector2(MathF.Cos(degrees * MathUtil.Deg2Rad), MathF.Sin(degrees * MathUtil.Deg2Rad))
    );

    [Serialized]
    private float _radius = 0.4f;

    /// <summary>Of two overlapping agents, the one with the lower priority yields more.</summary>
    [Serialized]
    private float _priority = 0.5f;

    private Vector2 _desiredVelocity;
    private Vector2 _steeredVelocity;
    private Vector2 _separation;
    private Vector2 _target;
    private float _maxSpeed;
    private float _idleTime;
    private float _side;
    private float _sideTime;
    private bool _isRegistered;

    public float Radius => Math.Max(_radius, 0.01f);

    public float PriorityMultiplier { get; set; } = 1;

    /// <summary>From 0 to 1: how much the agent drifts along with those that press against it.</summary>
    public float FlowFollowingStrength { get; set; }

    /// <summary>
    /// The fraction of its desired velocity that the agent achieved in the last step; 1 while that velocity is zero.
    /// </summary>
    public float Progress =>
        _desiredVelocity.LengthSquared() is > 0.01f and var squared
            ? Math.Clamp(Vector2.Dot(Velocity, _desiredVelocity) / squared, -1, 1)
            : 1;

    internal Vector2 Position { get; private set; }

    /// <summary>Measured, since the owner may not be moving as it was steered.</summary>
    internal Vector2 Velocity { get; private set; }

    internal float Weight => Math.Max(_priority * PriorityMultiplier, 0.001f);

    internal AvoidanceController? NextInBucket { get; set; }

    /// <summary>Chooses the velocity with which to approach a point. Call it every step.</summary>
    public void SetTarget(Vector3 target, float speed, float maxSpeed)
    {
        if (!_isRegistered)
        {
            (_isRegistered, Position, Velocity) = (true, GroundPlane.ToPlane(Transform.Position), Vector2.Zero);
            Avoidance.Add(this);
        }
        (_target, _maxSpeed, _idleTime) = (GroundPlane.ToPlane(target), maxSpeed, 0);
        var toTarget = _target - GroundPlane.ToPlane(Transform.Position);
        var distance = toTarget.Length();
        _desiredVelocity = distance > 1e-3f ? toTarget * (Math.Min(speed, maxSpeed) / distance) : Vector2.Zero;

        Span<Avoidance.Neighbor> neighbors = stackalloc Avoidance.Neighbor[MaxNeighbors];
        neighbors = neighbors[..(Enabled ? Avoidance.FindNeighbors(this, neighbors) : 0)];
        _steeredVelocity = ChooseVelocity(neighbors, distance);
        _separation = Separation(neighbors);
    }

    /// <summary>The movement from a position over a time; it never overshoots the target.</summary>
    public Vector3 CalculateMovementDelta(Vector3 position, float seconds)
    {
        var distance = Vector2.Distance(_target, GroundPlane.ToPlane(position));
        var delta = Steering.ClampLength(_steeredVelocity * seconds, distance) + _separation * seconds;
        return GroundPlane.ToWorld(Steering.ClampLength(delta, _maxSpeed * seconds));
    }

    /// <summary>Returns false when the agent leaves the simulation.</summary>
    internal bool Measure(float seconds)
    {
        _idleTime += seconds;
        _sideTime -= seconds;
        if (!IsInPlay || _idleTime > IdleTimeout)
            return _isRegistered = false;
        var position = GroundPlane.ToPlane(Transform.Position);
        Velocity = Steering.ClampLength((position - Position) / seconds, _maxSpeed);
        Position = position;
        return true;
    }

    private Vector2 ChooseVelocity(ReadOnlySpan<Avoidance.Neighbor> neighbors, float distance)
    {
        var speed = _desiredVelocity.Length();
        if (speed == 0)
            return Vector2.Zero;
        var horizon = Math.Min(Horizon, distance / speed);
        if (CollisionRisk(neighbors, _desiredVelocity, horizon) == 0)
            return _desiredVelocity;

        var (forward, previous) = (_desiredVelocity / speed, MathUtil.Normalized(_steeredVelocity));
        var left = new Vector2(-forward.Y, forward.X);
        var side = _sideTime > 0 ? _side : 0;
        var (best, bestCost) = (Vector2.Zero, StandingCost);
        foreach (var heading in Headings)
        {
            var direction = forward * heading.X + left * heading.Y;
            var cost = 1 - heading.X + SwerveCost * (1 - Vector2.Dot(direction, previous));
            cost += heading.Y * side < 0 ? OtherSideCost : 0;
            if (cost >= bestCost)
                continue;
            cost += CollisionCost * CollisionRisk(neighbors, direction * speed, horizon);
            if (cost < bestCost && (heading.Y == 0 || IsWalkableToward(direction)))
                (best, bestCost) = (direction * speed, cost);
        }
        var deviation = Vector2.Dot(best, left);
        if (MathF.Abs(deviation) > speed * 0.1f)
            (_side, _sideTime) = (MathF.Sign(deviation), SideMemory);
        return best;
    }

    /// <summary>From 0 for no collision within the horizon to 1 for an immediate one.</summary>
    private static float CollisionRisk(ReadOnlySpan<Avoidance.Neighbor> neighbors, Vector2 velocity, float horizon)
    {
        var earliest = horizon;
        foreach (ref readonly var other in neighbors)
        {
            var relative = velocity - other.Velocity;
            var closing = Vector2.Dot(other.Offset, relative);
            if (closing <= 0)
                continue;
            var gap = other.DistanceSquared - other.Clearance * other.Clearance;
            if (gap <= 0)
                return 1;
            var discriminant = closing * closing - relative.LengthSquared() * gap;
            if (discriminant > 0)
                earliest = Math.Min(earliest, gap / (closing + MathF.Sqrt(discriminant)));
        }
        return 1 - earliest / horizon;
    }

    private Vector2 Separation(ReadOnlySpan<Avoidance.Neighbor> neighbors)
    {
        var push = Vector2.Zero;
        foreach (ref readonly var other in neighbors)
        {
            var overlap = other.Clearance * SeparationRange - MathF.Sqrt(other.DistanceSquared);
            if (overlap <= 0)
                continue;
            // Agents at the same position have no direction between them, so the list order breaks the tie.
            var away = other.DistanceSquared > 1e-8f ? -MathUtil.Normalized(other.Offset) : TieBreak();
            var yieldFactor = 2 * other.Weight / (Weight + other.Weight);
            push += (away * SeparationRate * yieldFactor + other.Velocity * FlowFollowingStrength) * overlap;
        }
        return push == Vector2.Zero || IsWalkableToward(MathUtil.Normalized(push)) ? push : Vector2.Zero;
    }

    private Vector2 TieBreak()
    {
        var rank = 0;
        for (var next = NextInBucket; next is not null; next = next.NextInBucket)
            rank++;
        var (sine, cosine) = MathF.SinCos(rank * 2.4f);
        return new Vector2(cosine, sine);
    }

    private bool IsWalkableToward(Vector2 direction) =>
        Navigation.Grid is not { IsScanned: true } grid || grid.IsWalkable(Position + direction * GroundProbe);
}
