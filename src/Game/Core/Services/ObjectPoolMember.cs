namespace Game;

/// <summary>Sends its object back to the level's simple pool.</summary>
public sealed class ObjectPoolMember : Component
{
    [Serialized]
    private bool _returnOnDisable;

    private bool _isReturning;

    public void ReturnToPool()
    {
        if (_isReturning)
            return;
        // Returning switches the object off, which would return it again.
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
