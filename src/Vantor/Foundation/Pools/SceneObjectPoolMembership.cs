/*
 * Links one scene object to the pool that owns it, and reports each stage of its use to operators
 * and event listeners. CheckoutRegister must come first, because it stores the pool that Return
 * and ReturnForDestroy later call. The Checkout methods record a stage change and then run the
 * operators in array order. Return only passes the object to the pool and leaves IsActive for
 * CheckoutReturn to clear, while ReturnForDestroy clears the flag and runs the operators itself.
 */
namespace Vantor;

/// <summary>Hooks that run at each stage of a pooled object's life cycle.</summary>
public abstract class GOPMembershipOperator
{
    public virtual void OnStartActive(SceneObject member) { }

    public virtual void OnStartInactive(SceneObject member) { }

    public virtual void OnRegister(SceneObject member) { }

    public virtual void OnUnregister(SceneObject member) { }

    public virtual void OnRetrieve(SceneObject member) { }

    public virtual void OnReturn(SceneObject member) { }
}

/// <summary>Tracks an object's pool and whether it is in use, and runs its operators at each stage.</summary>
public class SceneObjectPoolMembership : ISceneObjectPoolMembership
{
    private readonly SceneObject _memberSceneObject;
    private readonly GOPMembershipOperator[] _membershipOperators;
    private readonly CallbackList<Action<SceneObject>> _onRegister = new();
    private readonly CallbackList<Action<SceneObject>> _onReturnPool = new();
    private readonly CallbackList<Action<SceneObject>> _onRetrieved = new();
    private ISceneObjectPool? _registeredPool;

    public SceneObjectPoolMembership(SceneObject member, bool startsActive, params GOPMembershipOperator[] operators)
    {
        _memberSceneObject = member;
        StartsActive = startsActive;
        // Copies the array, so later changes to the caller's array do not alter which operators
        // run.
        _membershipOperators = [.. operators];
    }

    public event Action<SceneObject> onRegister
    {
        add => _onRegister.Add(value);
        remove => _onRegister.Remove(value);
    }

    public event Action<SceneObject> onReturnPool
    {
        add => _onReturnPool.Add(value);
        remove => _onReturnPool.Remove(value);
    }

    public event Action<SceneObject> onRetrieved
    {
        add => _onRetrieved.Add(value);
        remove => _onRetrieved.Remove(value);
    }

    /// <summary>
    /// Null while no pool is registered.
    /// </summary>
    public SceneObject? ClonedSceneObject => _registeredPool?.ClonedSceneObject;

    public bool IsRegistered { get; private set; }

    public bool IsActive { get; private set; }

    /// <summary>Whether the object counts as in use from the moment it is registered.</summary>
    public bool StartsActive { get; }

    public virtual void CheckoutRegister(ISceneObjectPool pool)
    {
        // The pool and IsRegistered are set before the hooks, so operators and listeners can
        // already use them. IsActive gets its starting value only after onRegister has been
        // raised.
        _registeredPool = pool;
        IsRegistered = true;
        foreach (var step in _membershipOperators)
            step.OnRegister(_memberSceneObject);
        _onRegister.Raise(_memberSceneObject);
        // Set before the start hooks, so they see the final value.
        IsActive = StartsActive;
        foreach (var step in _membershipOperators)
            if (StartsActive)
                step.OnStartActive(_memberSceneObject);
            else
                step.OnStartInactive(_memberSceneObject);
    }

    public void CheckoutUnregister()
    {
        if (!IsRegistered)
        {
            Log.Info("Something is fishy you tried to unregister an object that wasn't registered with a pool");
            return;
        }
        // An object in use keeps its pool and stays registered, so it can still be returned and
        // then unregistered.
        if (IsActive)
        {
            Log.Error("Something is very very fishy, you are unregistering pool object that is in-use!");
            return;
        }
        // Cleared before the hooks, so ClonedSceneObject is already null when OnUnregister runs.
        _registeredPool = null;
        IsRegistered = false;
        foreach (var step in _membershipOperators)
            step.OnUnregister(_memberSceneObject);
    }

    public virtual void CheckoutRetrieve()
    {
        IsActive = true;
        foreach (var step in _membershipOperators)
            step.OnRetrieve(_memberSceneObject);
        // Raised last, so listeners see the object after every operator has prepared it.
        _onRetrieved.Raise(_memberSceneObject);
    }

    /// <summary>Clears <see cref="IsActive"/> before the operators deactivate the object.</summary>
    public virtual void CheckoutReturn()
    {
        IsActive = false;
        RaiseReturned();
        _onReturnPool.Raise(_memberSceneObject);
    }

    /// <summary>
    /// Returns false without calling the pool if the object is not in use.
    /// </summary>
    public bool Return()
    {
        if (!IsActive)
            return false;
        _registeredPool!.Return(_memberSceneObject);
        return true;
    }

    public bool ReturnForDestroy()
    {
        if (!IsActive)
            return false;
        // Cleared before the pool is called, so a nested Return or ReturnForDestroy during that
        // call does nothing and returns false.
        IsActive = false;
        _registeredPool!.ReturnForDestroy(_memberSceneObject);
        // Only the operators run on this path; onReturnPool is not raised here.
        RaiseReturned();
        return true;
    }

    private void RaiseReturned()
    {
        foreach (var step in _membershipOperators)
            step.OnReturn(_memberSceneObject);
    }
}
