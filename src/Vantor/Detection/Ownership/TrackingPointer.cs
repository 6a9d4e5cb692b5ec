namespace Vantor;

/// <summary>Points to the transform by which its object is tracked; tracking pointers chain only with each other.</summary>
public sealed class TrackingPointer : Component
{
    [Serialized]
    private Transform? _transform;

    public Transform? PointedTransform => _transform;

    public Transform? GetFinal() =>
        Chain.Last(this, static current => VPointerUtil.NextTo<TrackingPointer>(current._transform)).PointedTransform;
}
