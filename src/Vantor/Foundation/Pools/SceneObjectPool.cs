using System.Runtime.CompilerServices;

namespace Vantor;

/// <summary>
/// Pools the instances of a scene object template. Each has an <see cref="ISceneObjectPoolMember"/>, and its components
/// can implement the pool listener interfaces.
/// </summary>
public sealed class SceneObjectPool : ObjectPool<SceneObject>, ISceneObjectPool
{
    /// <summary>Objects whose listeners are being notified of the return. They must not begin their next use meanwhile.</summary>
    private readonly List<SceneObject> _returning = [];

    public Transform? PoolObjectParent { get; private set; }

    public SceneObject ClonedSceneObject { get; private set; }

    private Transform? LivingParent => Alive(PoolObjectParent) ? PoolObjectParent : null;

    public void Initialize(
        Transform? poolObjectParent,
        SceneObject clonedObject,
        List<SceneObject>? alreadyInstantiatedObjects,
        int initialCloneCount
    )
    {
        PoolObjectParent = poolObjectParent;
        ClonedSceneObject = clonedObject;
        Start(alreadyInstantiatedObjects, initialCloneCount);
    }

    protected override SceneObject MakeCopy()
    {
        var copy = Instantiate(ClonedSceneObject, LivingParent);
        var membership = MembershipOf(copy);
        membership.CheckoutRegister(this);
        Notify<ISceneObjectPoolInstantiateListener>(
            copy,
            static listener => listener.OnInstantiatedBySceneObjectPool()
        );
        NotifyRegistered(copy, membership.IsActive);
        return copy;
    }

    protected override void Adopt(SceneObject item)
    {
        var membership = MembershipOf(item);
        var startsActive = membership.StartsActive;
        Objects.Add(item, startsActive);
        membership.CheckoutRegister(this);
        NotifyRegistered(item, startsActive);
    }

    protected override bool IsReady(SceneObject item) => !_returning.Contains(item);

    protected override void OnRetrieved(SceneObject item)
    {
        MembershipOf(item).CheckoutRetrieve();
        // Its own components may have returned it as soon as it was activated.
        if (!Objects.IsActive(item))
            return;
        Notify<ISceneObjectPoolRetrieveListener>(item, static listener => listener.OnRetrievedFromSceneObjectPool());
    }

    protected override void OnReturned(SceneObject item)
    {
        _returning.Add(item);
        try
        {
            OnReturnedForDestroy(item);
            item.Transform.SetParent(LivingParent);
        }
        finally
        {
            _returning.Remove(item);
        }
    }

    protected override void OnReturnedForDestroy(SceneObject item)
    {
        MembershipOf(item).CheckoutReturn();
        Notify<ISceneObjectPoolReturnedListener>(item, static listener => listener.OnReturnedToSceneObjectPool());
    }

    protected override void OnDelete(SceneObject item)
    {
        MembershipOf(item).CheckoutUnregister();
        Notify<ISceneObjectPoolUnregisterListener>(item, static listener => listener.OnUnregisterFromSceneObjectPool());
    }

    private static ISceneObjectPoolMembership MembershipOf(SceneObject item) =>
        item.GetComponent<ISceneObjectPoolMember>()?.PoolMembership
        ?? throw new InvalidOperationException($"{item.Name} can't be pooled: it has no {nameof(GOPoolMember)}");

    private static void NotifyRegistered(SceneObject item, bool startsActive) =>
        Notify<ISceneObjectPoolRegisterListener>(
            item,
            listener => listener.OnRegisteredToSceneObjectPool(startsActive)
        );

    // Inlined, so that the type test is compiled for the interface instead of looking it up.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Notify<TListener>(SceneObject item, Action<TListener> call)
        where TListener : class
    {
        var components = item.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is TListener listener)
                call(listener);
    }
}
