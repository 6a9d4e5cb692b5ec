namespace Vantor;

/// <summary>Raises events when its object is destroyed or returned to its pool.</summary>
public sealed class SceneObjectBeing : Component, IDisposeRelay, ISceneObjectPoolReturnedListener, IComponentInterface
{
    private readonly DisposeHandlers _disposal = new();

    DisposeHandlers IDisposeRelay.Disposal => _disposal;

    public void OnReturnedToSceneObjectPool() => Raise(_disposal.ReturnPool);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Raise(_disposal.Destroy);
    }

    /// <summary>An object can join a group while it is still inactive.</summary>
    protected override void WhenDiscarded()
    {
        base.WhenDiscarded();
        Raise(_disposal.Destroy);
    }

    private void Raise(CallbackList<Action<ISceneObjectBeing>> handlers)
    {
        _disposal.AnyDispose.Raise(this);
        handlers.Raise(this);
    }
}
