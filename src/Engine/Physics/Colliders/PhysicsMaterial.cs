namespace Engine;

/// <summary>The surface of a collider without a body. Of two surfaces that touch, the larger value counts.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    [field: Serialized]
    public float Friction { get; private set; }

    [field: Serialized]
    public float Bounciness { get; private set; }
}
