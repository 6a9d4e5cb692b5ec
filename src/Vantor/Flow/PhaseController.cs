/*
 * Connects behaviors with a controller, whichever of them comes first. Register adds the behavior
 * to a static set, initializes a controller found in the scenes if none is ready, and has the
 * instance replay the phases already passed. The protected members let subclasses bind the pools
 * and hand them to the registered behaviors.
 */
namespace Vantor;

/// <summary>Base of the singletons that dispatch phases to registered behaviors and give them the pools.</summary>
public abstract class PhaseController<TSelf, TBehaviour> : NonPersistentSingleton<TSelf>, IActionKeyInvokable
    where TSelf : PhaseController<TSelf, TBehaviour>
    where TBehaviour : class, IPhaseBehaviour
{
    [Serialized]
    private VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new(forceGlobal: true);

    [Serialized]
    private VariableField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _goPool = new(forceGlobal: true);

    [Serialized]
    private ActionKey? _initializeKey;

    /// <summary>
    /// Static fields of a generic type exist once per closed type, so each controller type has its
    /// own set, which needs no instance to be filled.
    /// </summary>
    private protected static readonly PhaseSubscribers<TBehaviour> Behaviours = new();

    private protected readonly ChannelSubscriptions _signals = new();

    /// <summary>Registers a behavior and replays the past phases to it.</summary>
    public static void Register(TBehaviour behaviour)
    {
        // A repeated registration stops here, so past phases are not replayed to the same behavior
        // twice.
        if (!Behaviours.Add(behaviour))
            return;
        if (!IsInstanceReady)
            Scenes.FindComponent<TSelf>()?.Initialize();
        if (IsInstanceReady)
            Instance!.Replay(behaviour);
        else
            Log.Error($"There is no {typeof(TSelf).Name} in the scene!");
    }

    public static void Unregister(TBehaviour behaviour) => Behaviours.Remove(behaviour);

    public virtual void Invoke(ActionKey key)
    {
        if (key == _initializeKey)
            Initialize();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }

    private protected abstract void Replay(TBehaviour behaviour);

    /// <summary>
    /// A phase counts as passed only if its variable exists and is true. The pools are given before
    /// the notification so that the behavior can use them in it; replaying two passed phases
    /// therefore configures it twice.
    /// </summary>
    private protected void Replay(TBehaviour behaviour, IVariable<bool>? hasPassed, Action<TBehaviour> notify)
    {
        if (hasPassed is not { Value: true })
            return;
        behaviour.Configure(_soPool.Value, _goPool.Value);
        notify(behaviour);
    }

    private protected void FindPools()
    {
        _soPool.GetGlobal(this);
        _goPool.GetGlobal(this);
    }

    private protected void ConfigureBehaviours()
    {
        FindPools();
        Behaviours.Notify(
            (Assets: _soPool.Value, Objects: _goPool.Value),
            static (behaviour, pools) => behaviour.Configure(pools.Assets, pools.Objects)
        );
    }
}
