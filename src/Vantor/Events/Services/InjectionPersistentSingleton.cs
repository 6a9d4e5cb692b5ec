namespace Vantor;

/// <summary>
/// A persistent singleton that defers part of its initialization until the application is injected, meaning that its
/// services are ready.
/// </summary>
public abstract class InjectionPersistentSingleton<T> : PersistentSingleton<T>
    where T : InjectionPersistentSingleton<T>
{
    [Serialized]
    private VarField<boolCVK, bool> _isApplicationInjected = new();

    [Serialized]
    private EventSignalContainer? _applicationInjected;

    public bool IsInjected { get; private set; }

    /// <summary>The value of the injected flag, or false if its variable has not been resolved.</summary>
    protected bool IsApplicationInjected => _isApplicationInjected.Variable is { Value: true };

    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (Alive(_applicationInjected))
            _applicationInjected.Register(OnApplicationInjected);
        if (
            Alive(_isApplicationInjected.BlackboardKey)
            && GlobalBlackboardKeeper.Contains(_isApplicationInjected.BlackboardKey)
        )
            _isApplicationInjected.Get(null);
        if (IsApplicationInjected)
            OnApplicationInjected();
        else
            OnInitializeNonInjected();
    }

    protected override void OnInstanceDestroyed()
    {
        base.OnInstanceDestroyed();
        if (Alive(_applicationInjected))
            _applicationInjected.Unregister(OnApplicationInjected);
        if (IsApplicationInjected)
            OnInstanceDestroyedInjected();
        else
            OnInstanceDestroyedNonInjected();
    }

    /// <summary>Runs immediately if the application is already injected, and on every injected signal.</summary>
    protected virtual void OnInitializeInjected() { }

    protected virtual void OnInitializeNonInjected() { }

    protected virtual void OnInstanceDestroyedInjected() { }

    protected virtual void OnInstanceDestroyedNonInjected() { }

    private void OnApplicationInjected()
    {
        _isApplicationInjected.Get(null);
        IsInjected = true;
        OnInitializeInjected();
    }
}
