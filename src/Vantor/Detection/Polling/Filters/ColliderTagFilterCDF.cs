namespace Vantor;

/// <summary>Accepts colliders whose engine tag is listed.</summary>
public sealed class ColliderTagFilterCDF : ContinuousDetectionFilter
{
    [Serialized]
    private List<GenericKey> _allowedTagKeys = [];

    public override bool Filter(DetectionComponent component, DetectionArgs args) =>
        _allowedTagKeys.ContainsID(args.OtherCollider.SceneObject.Tag);
}
