namespace Vantor;

/// <summary>Raises events when its object is destroyed or returned to its pool.</summary>
public sealed class SceneObjectBeing
    : Component,
        ISceneObjectBeing,
        ISceneObjectPoolReturnedListener,
        IComponentInterface
{
    private readonly CallbackList<Action<ISceneObjectBeing>> _anyDispose = new();
    private readonly CallbackList<Action<ISceneObjectBeing>> _destroy = new();
    private readonly CallbackList<Action<ISceneObjectBeing>> _returnPool = new();

    public event Action<ISceneObjectBeing> onAnyDispose
    {
        add => _anyDispose.Add(value);
        remove => _anyDispose.Remove(value);
    }

    public event Action<ISceneObjectBeing> onDestroy
    {
        add => _destroy.Add(value);
        remove => _destroy.Remove(value);
    }

    public event Action<ISceneObjectBeing> onReturnPool
    {
        add => _returnPool.Add(value);
        remove => _returnPool.Remove(value);
    }

    public void OnReturnedToSceneObjectPool() => Raise(_returnPool);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Raise(_destroy);
    }

    private void Raise(CallbackList<Action<ISceneObjectBeing>> handlers)
    {
        _anyDispose.Raise(this);
        handlers.Raise(this);
    }
}
