using System.Collections;

namespace Vantor;

/// <summary>Makes an object poolable and is the one way to send it back: at once or after a delay.</summary>
public class GOPoolMember
    : Component,
        IAuthoringStep,
        ISceneObjectPoolMember,
        ISceneObjectPoolReturnedListener,
        ISceneObjectPoolRetrieveListener
{
    [Serialized]
    private string _prefabID = "";

    /// <summary>The object's name in content, which copies carry on.</summary>
    [Serialized]
    private string _authoredName = "";

    /// <summary>Logs every return and destroy.</summary>
    [Serialized]
    private bool _debug;

    [Serialized]
    private int _defaultInitialCount;

    [Serialized]
    private bool _deactivateOnReturn = true;

    [Serialized]
    private bool _activateOnRetrieve = true;

    /// <summary>Whether an object that no pool knows is destroyed when it is asked to return.</summary>
    [Serialized]
    private bool _destroyIfNotRegistered = true;

    /// <summary>For objects that stand in a scene already in use.</summary>
    [Serialized]
    private bool _startsActive;

    [Serialized]
    private bool _returnOnDisable;

    private readonly CallbackList<Action> _onReturnPool = new();
    private readonly CallbackList<Action> _onRetrieved = new();
    private SceneObjectPoolMembership? _poolMembership;
    private Routine? _delayedReturn;
    private bool _isReturning;

    public event Action onReturnPool
    {
        add => _onReturnPool.Add(value);
        remove => _onReturnPool.Remove(value);
    }

    public event Action onRetrieved
    {
        add => _onRetrieved.Add(value);
        remove => _onRetrieved.Remove(value);
    }

    /// <summary>The same for all copies of a template: the authored id, or else the template's name.</summary>
    public virtual string PrefabID => _prefabID.Length > 0 ? _prefabID : _authoredName;

    public virtual ISceneObjectPoolMembership PoolMembership =>
        _poolMembership ??= new SceneObjectPoolMembership(
            SceneObject,
            _startsActive,
            new SceneObjectActivationOperator(_deactivateOnReturn, _activateOnRetrieve)
        );

    public virtual int DefaultInitialCount => _defaultInitialCount;

    /// <summary>The template that the object was copied from by its pool, else the object itself.</summary>
    public SceneObject Original => PoolMembership.ClonedSceneObject ?? SceneObject;

    private bool IsInUse => PoolMembership is { IsRegistered: true, IsActive: true };

    void IAuthoringStep.Author() => _authoredName = Name;

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (_returnOnDisable && IsInUse && !IsDestroyPending)
            ReturnPool();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        CancelDelayedReturn();
        if (!PoolMembership.IsRegistered)
            return;
        PoolMembership.ReturnForDestroy();
        PoolMembership.CheckoutUnregister();
    }

    public virtual void ReturnPool()
    {
        if (_isReturning)
            return;
        if (PoolMembership.IsRegistered)
        {
            if (IsInUse)
                Return();
            if (_debug)
                Log.Info($"Returning To Pool - {Name}", this);
        }
        else if (_destroyIfNotRegistered)
        {
            if (_debug)
                Log.Info($"Destroying - {Name}", this);
            Destroy(SceneObject);
        }
    }

    /// <summary>Returns the object after that much game time, also when it is switched off meanwhile. Until then other returns are ignored.</summary>
    public void ReturnPool(float delay)
    {
        if (_isReturning || !IsInUse)
            return;
        _isReturning = true;
        _delayedReturn = StaticUpdater.StartStaticCoroutine(ReturnAfter(delay));
    }

    public virtual void OnReturnedToSceneObjectPool()
    {
        CancelDelayedReturn();
        _isReturning = false;
        _onReturnPool.Raise();
    }

    public virtual void OnRetrievedFromSceneObjectPool()
    {
        _isReturning = false;
        _onRetrieved.Raise();
    }

    private IEnumerator ReturnAfter(float delay)
    {
        yield return Wait.Seconds(delay);
        _delayedReturn = null;
        Return();
    }

    private void Return()
    {
        _isReturning = true;
        PoolMembership.Return();
        // A pool that refused the object has told so, and the next request must get through.
        if (_delayedReturn is null)
            _isReturning = false;
    }

    private void CancelDelayedReturn()
    {
        StaticUpdater.StopStaticCoroutine(_delayedReturn);
        _delayedReturn = null;
    }
}
