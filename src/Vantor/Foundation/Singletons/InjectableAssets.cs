namespace Vantor;

/// <summary>An asset that is initialized once, when it is first injected.</summary>
public interface IInjectableScriptableObject
{
    bool IsInjected { get; }

    void CheckoutInjection();
}

public abstract class InjectableScriptableObject : DataAsset, IInjectableScriptableObject
{
    private bool _isInjected;

    public virtual bool IsInjected => _isInjected;

    public virtual void CheckoutInjection()
    {
        if (_isInjected)
            return;
        OnInjected();
        _isInjected = true;
    }

    protected virtual void OnInjected() { }
}

/// <summary>The same as its base, because one serializer stores all assets.</summary>
public abstract class InjectableSerializedScriptableObject : InjectableScriptableObject;

/// <summary>Provides clones of assets and takes them back.</summary>
public interface IInstanceSOProvider
{
    bool IsRemoved { get; }

    T Get<T>(T clonedOrOriginal)
        where T : ProvidedInjectableScriptableObject;

    void Return<T>(T cloned)
        where T : ProvidedInjectableScriptableObject;

    void Remove();
}

/// <summary>An asset that is cloned by a provider.</summary>
public abstract class ProvidedInjectableScriptableObject : DataAsset
{
    public bool IsInstance { get; private set; }

    /// <summary>The asset this one was cloned from.</summary>
    public ProvidedInjectableScriptableObject? Original { get; private set; }

    protected IInstanceSOProvider? AssignedProvider { get; private set; }

    public void CheckoutClone(IInstanceSOProvider provider, ProvidedInjectableScriptableObject original)
    {
        (AssignedProvider, Original, IsInstance) = (provider, original, true);
        OnCloned();
    }

    public void CheckoutGet() => OnGet();

    public void CheckoutReturn() => OnReturn();

    protected virtual void OnCloned() { }

    protected virtual void OnGet() { }

    protected virtual void OnReturn() { }
}

public abstract class ProvidedInjectableScriptableObject<T> : ProvidedInjectableScriptableObject
    where T : ProvidedInjectableScriptableObject<T>
{
    public void Return() => AssignedProvider?.Return((T)this);
}
