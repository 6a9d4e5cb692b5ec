namespace Drevno;

/// <summary>Clones the object that enters, up to one more than the limit.</summary>
public sealed class T_Clone : CloneResponse
{
    /// <summary>The largest offset from the original, in meters.</summary>
    [Serialized]
    private float clonePositionRandomness;

    /// <summary>Scales the offset on each world axis.</summary>
    [Serialized]
    private Vector3 clonePositionRandomnessAxis = Vector3.UnitX;

    public override void OnResponse(Collider interaction)
    {
        if (!CanClone(interaction, out var poolable))
            return;
        for (var i = 0; i < cloneAmount && currentClonedAmount <= maxCloneAmount; i++)
            if (TakeClone(poolable) is { } clone)
                clone.Position += clonePositionRandomnessAxis.WithRandom(
                    -clonePositionRandomness,
                    clonePositionRandomness,
                    xyz: true
                );
    }
}
