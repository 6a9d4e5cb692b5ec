namespace Game;

public sealed class RQVacuumDataSet : MBDataSet
{
    /// <summary>Its sphere collider defines the range.</summary>
    [Serialized]
    private TriggerDetector _trigger;

    /// <summary>The full opening of the cone, in degrees.</summary>
    [Serialized]
    private float _vacuumAngle = 50;

    /// <summary>Closer than this, a victim shrinks and cannot escape.</summary>
    [Serialized]
    private float _irreversibleDistance = 10;

    /// <summary>Closer than this, a victim is swallowed.</summary>
    [Serialized]
    private float _completeVacuumDistance = 10;

    /// <summary>Impulse on each limb, 60 times a second: x at the edge, y from the irreversible distance on.</summary>
    [Serialized]
    private Vector2 _reversibleForceRange;

    public TriggerDetector Trigger => _trigger;

    public float VacuumAngle => _vacuumAngle;

    public float IrreversibleDistance => _irreversibleDistance;

    public float CompleteVacuumDistance => _completeVacuumDistance;

    public Vector2 ReversibleForceRange => _reversibleForceRange;
}
