namespace Drevno;

/// <summary>Scatters the clones around their originals. The first contact after the limit destroys the gate.</summary>
public sealed class T_EncapsluatedClone : VolumeCloneResponse
{
    /// <summary>With the maximum, the corners of the box that offsets are drawn from.</summary>
    [Serialized]
    private Vector3 clonePositionMinRandomness = Vector3.UnitX;

    [Serialized]
    private Vector3 clonePositionMaxRandomness = -Vector3.UnitX;

    /// <summary>Rotate the offsets like the collider that entered.</summary>
    [Serialized]
    private bool localPositionRandom;

    public override void OnResponse(Collider interaction)
    {
        if (currentClonedAmount >= maxCloneAmount)
        {
            Destroy(SceneObject);
            return;
        }
        var items = Overlap();
        if (!items.IsEmpty)
            Services.Haptics.Play(HapticType.MediumImpact);
        var rotation = localPositionRandom ? interaction.Transform.Rotation : Quaternion.Identity;
        foreach (var item in items)
            if (CanCloneInside(item, out var poolable))
                for (var i = 0; i < cloneAmount && currentClonedAmount <= maxCloneAmount; i++)
                    if (TakeClone(poolable) is { } clone)
                        clone.Position += Vector3.Transform(RandomOffset(), rotation);
        if (interactionController.TriggerOnce)
            SceneObject.SetActive(false);
    }

    private Vector3 RandomOffset() =>
        clonePositionMinRandomness
        + (clonePositionMaxRandomness - clonePositionMinRandomness).WithRandom(0, 1, xyz: true);
}
