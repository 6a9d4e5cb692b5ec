namespace Vantor;

/// <summary>Hands the question whose collider it is on to another object.</summary>
public sealed class TransformPointer : Component, IReferencePointer<Transform>
{
    [Serialized]
    private Transform? _pointedTransform;

    public Transform? Pointed => _pointedTransform;

    public Transform? PointedTransform => _pointedTransform;

    public Transform? GetFinal() => VPointerUtil.GetFinalPointed(this);
}
