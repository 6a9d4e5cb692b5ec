namespace Vantor;

/// <summary>Accepts what lies inside a cone around the detector's forward direction.</summary>
public sealed class AngleFilterCDF : ContinuousDetectionFilter
{
    /// <summary>Half the cone's opening in degrees.</summary>
    [Serialized]
    private float _angle = 45;

    /// <summary>Accepts the outside instead. The edge itself fails either way.</summary>
    [Serialized]
    private bool _inverse;

    public override bool Filter(DetectionComponent component, DetectionArgs args)
    {
        var detector = component.Transform;
        var angle = MathUtil.Angle(detector.Forward, args.OtherSceneObject.Transform.Position - detector.Position);
        return _inverse ? angle > _angle : angle < _angle;
    }
}
