namespace Drevno;

/// <summary>Pushes bodies; use it with a stay collector.</summary>
public abstract class ForceResponse<T, P> : BaseInteractionResponse<T, P>
    where T : Collector<P>
    where P : Collider
{
    /// <summary>Newtons.</summary>
    [Serialized]
    public float Force = 1;

    /// <summary>Despite its name, the force is zero at the center and grows with the squared distance.</summary>
    [Serialized]
    public bool StrongerInTheCenter;

    /// <summary>Measure to the body's position, not to the collider's closest point.</summary>
    [Serialized]
    public bool FastCalculation = true;

    /// <summary>The distance at which the full force applies.</summary>
    [Serialized]
    public float Size = 1;

    /// <summary>The center; defaults to this object.</summary>
    [Serialized]
    public Transform? CalculationTransform;

    private float _sizeSqr;

    protected override void Initialize()
    {
        base.Initialize();
        _sizeSqr = Size * Size;
        CalculationTransform ??= Transform;
    }

    private protected void Push(Collider target, Vector3 direction, V3AxisCombination axes)
    {
        if (target.AttachedRigidbody is not { } body)
            return;
        var strength = Force;
        if (StrongerInTheCenter)
        {
            var center = CalculationTransform!.Position;
            var point = FastCalculation ? body.Position : target.ClosestPoint(center);
            strength *= point.ToDistanceSqr(center, axes).FractionOf(_sizeSqr);
        }
        body.AddForce(Vector3.Zero.Set(direction, axes) * strength);
    }
}

/// <summary>Pushes along its forward axis.</summary>
public sealed class T_Force : ForceResponse<TriggerCollector, Collider>
{
    public override void OnResponse(Collider interaction) =>
        Push(interaction, Transform.Forward, V3AxisCombination.XYZ);
}

/// <summary>Pushes along its up axis.</summary>
public sealed class T2D_Force : ForceResponse<Trigger2DCollector, Collider2D>
{
    public override void OnResponse(Collider2D interaction) => Push(interaction, Transform.Up, V3AxisCombination.XY);
}
