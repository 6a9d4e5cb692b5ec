using System.Diagnostics.CodeAnalysis;

namespace Drevno;

/// <summary>A gate that multiplies poolable objects with copies from their pool.</summary>
public abstract class CloneResponse : BaseTriggerResponse
{
    /// <summary>Copies per object and contact.</summary>
    [Serialized]
    protected int cloneAmount = 1;

    /// <summary>The limit on copies over the gate's lifetime.</summary>
    [Serialized]
    protected int maxCloneAmount = 10;

    protected int currentClonedAmount;

    /// <summary>False for an object that is not poolable or has only just left its pool.</summary>
    protected static bool CanClone(Collider original, [NotNullWhen(true)] out IPoolableObject? poolable) =>
        original.TryGetComponent(out poolable) && poolable.CloneCooldown < (float)Time.Now - poolable.ActivateTime;

    /// <summary>Returns a counted copy at the original's pose, or null when the pool has none.</summary>
    protected Transform? TakeClone(IPoolableObject original)
    {
        if (PoolManager.Instance?.GetObject(original.Name)?.SceneObject.Transform is not { } clone)
            return null;
        var source = original.SceneObject.Transform;
        clone.SetPositionAndRotation(source.Position, source.Rotation);
        currentClonedAmount++;
        return clone;
    }
}
