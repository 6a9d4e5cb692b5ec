namespace Vantor;

/// <summary>Forwards the lookup of a collider's root to another transform.</summary>
public sealed class TransformPointer : Component, IReferencePointer<Transform>
{
    [Serialized]
    private Transform? _pointedTransform;

    public Transform? Pointed => _pointedTransform;

    public Transform? PointedTransform => _pointedTransform;

    public Transform? GetFinal() => VPointerUtil.GetFinalPointed(this);
}
