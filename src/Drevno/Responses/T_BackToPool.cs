/*
 * Hands the object that enters back to the PoolManager, and optionally destroys it when that is
 * refused.
 */
namespace Drevno;

/// <summary>Returns the other object to its pool.</summary>
public sealed class T_BackToPool : BaseTriggerResponse
{
    [Serialized]
    public bool DestroyIfNotInPool;

    public override void OnResponse(Collider interaction)
    {
        // The return is also refused until the pools have been built.
        if (!PoolManager.TryReturn(interaction.SceneObject) && DestroyIfNotInPool)
            Destroy(interaction.SceneObject);
    }
}
