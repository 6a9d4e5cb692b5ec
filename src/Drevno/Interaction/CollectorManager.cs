namespace Drevno;

/// <summary>Destroys the objects of collectors that have lost their last subscriber.</summary>
public sealed class CollectorManager : SingletonBehaviour<CollectorManager>, IFrameTick
{
    /// <summary>Deadlines in game time.</summary>
    private readonly Dictionary<SceneObject, double> destroyDictionary = [];

    /// <summary>Keeps a deadline that is already set.</summary>
    public void AssignTimedDestroyable(ITimedDestroyable target) =>
        destroyDictionary.TryAdd(target.SceneObject, Time.Now + target.DestroyTime);

    public void UpdateTimedDestroyable(ITimedDestroyable target) =>
        destroyDictionary[target.SceneObject] = Time.Now + target.DestroyTime;

    public void RemoveTimedDestroyable(ITimedDestroyable target) => destroyDictionary.Remove(target.SceneObject);

    public void FrameTick()
    {
        foreach (var (target, deadline) in destroyDictionary)
        {
            if (Alive(target) && deadline > Time.Now)
                continue;
            destroyDictionary.Remove(target);
            Destroy(target);
        }
    }
}
