namespace Drevno;

/// <summary>Ballistic formulas and a trajectory preview. Gravity is a positive magnitude; angles are in degrees.</summary>
public sealed class ProjectileMotion : Component
{
    private const int LinePointCount = 11;
    private const float BestReachAngle = 45;

    /// <summary>The object whose line renderer shows the trajectory.</summary>
    [Serialized]
    private SceneObject? lineRenderer;

    private readonly Vector3[] linePositions = new Vector3[LinePointCount];

    static ProjectileMotion() => Runtime.OnReset(() => Instance = null);

    public static ProjectileMotion? Instance { get; private set; }

    /// <summary>Where the projectile is when it has covered the horizontal distance to the target.</summary>
    public Vector3 PredictHitPosition(Vector3 position, Vector3 velocity, float gravity, Vector3 targetPos)
    {
        var (distance, speed) = (Vector3.Abs(targetPos - position), Vector3.Abs(velocity));
        var time = (distance.X + distance.Z).FractionOf(speed.X + speed.Z);
        return (position + velocity * time - Vector3.UnitY * (gravity * time * time / 2)) with { Z = targetPos.Z };
    }

    /// <summary>Where the projectile is back at its initial height.</summary>
    public Vector3 PredictDropPosition(Vector3 position, Vector3 velocity, float gravity) =>
        position + velocity with { Y = 0 } * (2 * velocity.Y).FractionOf(gravity);

    /// <summary>Where the projectile reaches height 0, reported at the given height.</summary>
    public Vector3 PredictDropPositionX(Vector3 position, Vector3 velocity, float gravity, float yPosition)
    {
        var time = (velocity.Y + MathF.Sqrt(velocity.Y * velocity.Y + 2 * gravity * position.Y)).FractionOf(gravity);
        return (position + velocity * time) with { Y = yPosition };
    }

    public float PredictMaxHeight(Vector3 position, Vector3 velocity, float gravity) =>
        position.Y + (velocity.Y * velocity.Y).FractionOf(2 * gravity);

    /// <summary>The line ends one step short of the drop position.</summary>
    public void DrawProjectileLine(Vector3 position, Vector3 velocity, float gravity)
    {
        var step = (PredictDropPosition(position, velocity, gravity) - position) / LinePointCount;
        for (var i = 0; i < LinePointCount; i++)
            linePositions[i] = PredictHitPosition(position, velocity, gravity, position + step * i);
        lineRenderer?.GetComponent<LineRenderer>()?.SetPositions(linePositions);
    }

    /// <summary>Sets and returns the launch velocity. The target must differ in both x and z; otherwise the velocity is zero.</summary>
    public Vector3 LaunchToPositionWithDegree(
        SceneObject objectToLaunch,
        float Degree,
        Vector3 launchPos,
        Vector3 targetPos,
        float gravity
    )
    {
        var offset = targetPos - launchPos;
        var (sin, cos) = MathF.SinCos(Degree * MathUtil.Deg2Rad);
        var speed = MathF.Sqrt(
            MathF.Abs(gravity * offset.X * offset.X / (2 * cos * (offset.X * sin - offset.Y * cos)))
        );
        var velocity = MathUtil.Finite(new Vector3(offset.X * cos / offset.Z, sin, cos) * speed, Vector3.Zero);
        objectToLaunch.Transform.RequireComponent<Rigidbody>()?.Velocity = velocity;
        return velocity;
    }

    /// <summary>The flat arc for a target along the x axis; 45 when it is out of range.</summary>
    public float CalcAngleOfElevation(Vector3 from, Vector3 to, float velocity, float gravity)
    {
        var angle = Elevation(to - from, velocity, gravity, out var discriminant);
        Log.Info(Verdict(discriminant >= 0) + discriminant, this);
        return angle;
    }

    /// <summary>As above, and checks whether the projectile reaches height 0 within a range of the target.</summary>
    public float CalcAngleOfElevation(
        Vector3 from,
        Vector3 to,
        float velocity,
        float gravity,
        float range,
        out bool dropsInRange
    )
    {
        var angle = Elevation(to - from, velocity, gravity, out var discriminant);
        var (sin, cos) = MathF.SinCos(angle * MathUtil.Deg2Rad);
        var drop = PredictDropPositionX(from, new Vector3(cos, sin, 0) * velocity, gravity, 0);
        dropsInRange = discriminant >= 0 && Vector3.Distance(drop, to) < range;
        Log.Info(Verdict(dropsInRange) + (discriminant < 0 ? $"{discriminant}" : $"{angle} drop pos: {drop}"), this);
        return angle;
    }

    protected override void WhenCreated()
    {
        if (!Alive(Instance))
            Instance = this;
    }

    private static string Verdict(bool isPossible) => isPossible ? "Possible! " : "NotPossible ";

    private static float Elevation(Vector3 offset, float speed, float gravity, out float discriminant)
    {
        var squared = speed * speed;
        discriminant = squared * squared - gravity * (gravity * offset.X * offset.X + 2 * offset.Y * squared);
        return discriminant < 0
            ? BestReachAngle
            : MathUtil.Finite(
                MathF.Atan((squared - MathF.Sqrt(discriminant)) / (gravity * offset.X)) * MathUtil.Rad2Deg,
                0
            );
    }
}
