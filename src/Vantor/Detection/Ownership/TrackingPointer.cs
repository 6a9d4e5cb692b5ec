namespace Vantor;

/// <summary>Names the place by which its object is followed; these pointers form chains of their own.</summary>
public sealed class TrackingPointer : Component
{
    [Serialized]
    private Transform? _transform;

    public Transform? PointedTransform => _transform;

    public Transform? GetFinal() =>
        Chain.Last(this, static current => VPointerUtil.NextTo<TrackingPointer>(current._transform)).PointedTransform;
}
