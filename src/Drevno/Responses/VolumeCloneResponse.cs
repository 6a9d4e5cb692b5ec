using System.Diagnostics.CodeAnalysis;

namespace Drevno;

/// <summary>A gate that clones everything inside its volume whenever something enters.</summary>
public abstract class VolumeCloneResponse : CloneResponse
{
    [Serialized]
    public LayerMask LayerMask;

    /// <summary>The gate's volume.</summary>
    [Serialized]
    public BoxCollider Collider;

    private readonly Collider[] results = new Collider[50];

    /// <summary>The colliders in a box of twice the gate's bounds; valid until the next call.</summary>
    public ReadOnlySpan<Collider> Overlap()
    {
        var bounds = Collider.Bounds;
        return results.AsSpan(
            0,
            Physics.OverlapBox(bounds.Center, bounds.Size, Transform.Rotation, results, LayerMask, triggers: true)
        );
    }

    protected bool CanCloneInside(Collider item, [NotNullWhen(true)] out IPoolableObject? poolable) =>
        CanClone(item, out poolable) && Collider.Bounds.Intersects(item.Bounds);
}
