namespace Engine;

/// <summary>The surface of a static collider. In a contact, the larger of the two values applies.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    [field: Serialized]
    public float Friction { get; private set; }

    [field: Serialized]
    public float Bounciness { get; private set; }
}
