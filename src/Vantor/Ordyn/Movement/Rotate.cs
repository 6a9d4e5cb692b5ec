namespace Vantor;

/// <summary>Spins a transform in its local space, about the axis that this object's up direction gives.</summary>
public sealed class Rotate : Component, IFrameTick
{
    [Serialized]
    private Transform _rotatedTransform;

    /// <summary>Degrees per second.</summary>
    [Serialized]
    private float _rotateSpeed;

    void IFrameTick.FrameTick() => _rotatedTransform.Rotate(Transform.Up * (_rotateSpeed * Time.Delta));
}
