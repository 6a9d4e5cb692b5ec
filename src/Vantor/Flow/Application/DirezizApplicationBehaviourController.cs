namespace Vantor;

/// <summary>Turns the signals and flags of the start-up chain into calls on every application behaviour.</summary>
public class DirezizApplicationBehaviourController
    : NonPersistentSingleton<DirezizApplicationBehaviourController>,
        IActionKeyInvokable
{
    [Serialized]
    private VariableField<IScriptableObjectPoolCVK, IScriptableObjectPool> _soPool = new(forceGlobal: true);

    [Serialized]
    private VariableField<ISceneObjectPoolKeeperCVK, ISceneObjectPoolKeeper> _goPool = new(forceGlobal: true);

    [Serialized]
    private ActionKey? _initializeKey;

    [Serialized]
    private BlackboardKey _mainBBKey;

    [Serialized]
    private boolCVK _isApplicationInjectedCVK;

    [Serialized]
    private boolCVK _isApplicationPreparedCVK;

    [Serialized]
    private EventSignalContainer? _applicationInjected;

    [Serialized]
    private EventSignalContainer? _applicationFirstTimeRun;

    [Serialized]
    private EventSignalContainer? _applicationPrepared;

    private static readonly PhaseAudience<IDirezizApplicationBehaviour> Behaviours = new();

    private readonly ChannelSubscriptions _signals = new();
    private IVariable<bool>? _isApplicationInjected;
    private IVariable<bool>? _isApplicationPrepared;

    /// <summary>The main blackboard didn't exist yet: the flags are read at the injected signal.</summary>
    private bool _delayedInitialize;

    private bool _isReady;

    /// <summary>Adds a behaviour and tells it the phases that have passed; the first run is never told late.</summary>
    public static void Register(IDirezizApplicationBehaviour behaviour)
    {
        if (!Behaviours.Add(behaviour))
            return;
        if (!IsInstanceReady)
            Scenes.FindComponent<DirezizApplicationBehaviourController>()?.Initialize();
        if (!IsInstanceReady)
        {
            Log.Error("There is no DirezizApplicationBehaviourController in the scene!");
            return;
        }
        var controller = Instance!;
        if (!controller._isReady)
            return;
        if (controller._isApplicationInjected is { Value: true })
        {
            behaviour.Configure(controller._soPool.Value, controller._goPool.Value);
            behaviour.OnApplicationInjected(true);
        }
        if (controller._isApplicationPrepared is { Value: true })
        {
            behaviour.Configure(controller._soPool.Value, controller._goPool.Value);
            behaviour.OnApplicationPrepare(true);
        }
    }

    public static void Unregister(IDirezizApplicationBehaviour behaviour) => Behaviours.Remove(behaviour);

    public virtual void Invoke(ActionKey key)
    {
        if (key == _initializeKey)
            Initialize();
    }

    protected override void OnInitialize()
    {
        _signals.Subscribe(_applicationInjected, OnApplicationInjected);
        _signals.Subscribe(_applicationPrepared, OnApplicationPrepare);
        _signals.Subscribe(_applicationFirstTimeRun, OnApplicationFirstTimeRun);
        if (!FindFlags() || _isApplicationInjected is not { Value: true })
        {
            _delayedInitialize = true;
            return;
        }
        CatchUp();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }

    protected virtual void OnApplicationInjected(bool wasInjected) => InvokeOnApplicationInjected(wasInjected);

    protected virtual void InvokeOnApplicationInjected(bool wasInjected)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasInjected, static (behaviour, was) => behaviour.OnApplicationInjected(was));
    }

    protected virtual void OnApplicationPrepare(bool wasPrepared)
    {
        ConfigureBehaviours();
        Behaviours.Notify(wasPrepared, static (behaviour, was) => behaviour.OnApplicationPrepare(was));
    }

    protected virtual void InvokeApplicationFirstTimeRun()
    {
        ConfigureBehaviours();
        Behaviours.Notify(false, static (behaviour, _) => behaviour.OnApplicationFirstTimeRun());
    }

    private void OnApplicationInjected()
    {
        if (!_delayedInitialize)
            OnApplicationInjected(false);
        else if (FindFlags())
            CatchUp();
        else
            Log.Error($"The blackboard {_mainBBKey?.BlackboardID} is missing when the application is injected", this);
    }

    private void OnApplicationPrepare() => OnApplicationPrepare(false);

    private void OnApplicationFirstTimeRun() => InvokeApplicationFirstTimeRun();

    private bool FindFlags()
    {
        if (GlobalBlackboardKeeper.Get(_mainBBKey) is not { } blackboard)
            return false;
        _isApplicationInjected = _isApplicationInjectedCVK.Get(blackboard);
        _isApplicationPrepared = _isApplicationPreparedCVK.Get(blackboard);
        return true;
    }

    private void CatchUp()
    {
        // Before anybody is told: who registers from inside a call finds out about the passed phases by itself.
        _isReady = true;
        if (_isApplicationInjected is { Value: true })
            OnApplicationInjected(true);
        if (_isApplicationPrepared is { Value: true })
            OnApplicationPrepare(true);
    }

    private void ConfigureBehaviours()
    {
        _soPool.GetGlobal(this);
        _goPool.GetGlobal(this);
        Behaviours.Notify(
            (Assets: _soPool.Value, Objects: _goPool.Value),
            static (behaviour, pools) => behaviour.Configure(pools.Assets, pools.Objects)
        );
    }
}
