namespace Vantor;

/// <summary>A component that accepts forces without being a rigid body.</summary>
public interface IForceAddable
{
    void AddForce(Vector3 force, ForceMode forceMode);
}
