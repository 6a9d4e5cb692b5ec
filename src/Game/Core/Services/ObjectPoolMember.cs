namespace Game;

/// <summary>Returns its object to the level's <see cref="ObjectPool"/>.</summary>
public sealed class ObjectPoolMember : Component
{
    [Serialized]
    private bool _returnOnDisable;

    private bool _isReturning;

    public void ReturnToPool()
    {
        if (_isReturning)
            return;
        // Returning deactivates the object, which would otherwise return it a second time.
        _isReturning = true;
        ObjectPool.instance?.ReturnSceneObject(SceneObject);
        _isReturning = false;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (_returnOnDisable && !IsDestroyPending)
            ReturnToPool();
    }
}
