namespace Vantor;

/// <summary>A persistent singleton whose second half of initialization waits until the application announces that its services stand.</summary>
public abstract class InjectionPersistentSingleton<T> : PersistentSingleton<T>
    where T : InjectionPersistentSingleton<T>
{
    [Serialized]
    private VarField<boolCVK, bool> _isApplicationInjected = new();

    [Serialized]
    private EventSignalContainer? _applicationInjected;

    public bool IsInjected { get; private set; }

    /// <summary>The announced flag, as last found.</summary>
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

    /// <summary>Runs at once when the services already stand, else on their announcement, and again on every later one.</summary>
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
