namespace Vantor;

/// <summary>Looks toward the source of the latest hit.</summary>
public sealed class OrdynDesiredDirectionToPositionEffectSource : DesiredMovementRule
{
    /// <summary>Blend rate per second.</summary>
    [Serialized]
    private float _speed = 10;

    [Serialized]
    private VantDataSetGetter<OrdynPositionalHittableObjectData> _hittableData = new();

    protected override void GetDataSets()
    {
        base.GetDataSets();
        _hittableData.GetDataSet(Main);
    }

    protected override void Apply()
    {
        var toSource = MathUtil.Normalized(_hittableData.Data.LatestHitData.SourcePoint - Movement.Rigidbody.Position);
        var fraction = Math.Clamp(Time.Delta * _speed, 0, 1);
        Movement.DesiredLookDirection = Vector3.Lerp(Movement.DesiredLookDirection, toSource, fraction);
    }
}
