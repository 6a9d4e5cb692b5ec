namespace Vantor;

/// <summary>Implements the dispose events of an object that raises the handlers itself.</summary>
internal interface IDisposeRelay : ISceneObjectBeing
{
    DisposeHandlers Disposal { get; }

    event Action<ISceneObjectBeing> ISceneObjectBeing.onAnyDispose
    {
        add => Disposal.AnyDispose.Add(value);
        remove => Disposal.AnyDispose.Remove(value);
    }

    event Action<ISceneObjectBeing> ISceneObjectBeing.onDestroy
    {
        add => Disposal.Destroy.Add(value);
        remove => Disposal.Destroy.Remove(value);
    }

    event Action<ISceneObjectBeing> ISceneObjectBeing.onReturnPool
    {
        add
        {
            ListenToPoolMember();
            Disposal.ReturnPool.Add(value);
        }
        remove => Disposal.ReturnPool.Remove(value);
    }

    /// <summary>Called at each subscription to the pool return, for objects that relay it from a pool member.</summary>
    void ListenToPoolMember() { }
}

internal sealed class DisposeHandlers
{
    public readonly CallbackList<Action<ISceneObjectBeing>> AnyDispose = new();
    public readonly CallbackList<Action<ISceneObjectBeing>> Destroy = new();
    public readonly CallbackList<Action<ISceneObjectBeing>> ReturnPool = new();
}
