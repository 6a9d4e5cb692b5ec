namespace Vantor;

/// <summary>
/// An asset that holds per-use state and is therefore used through pooled clones. Subclasses override the hooks.
/// </summary>
public abstract class PoolableScriptableObject : DataAsset, IPoolableScriptableObject
{
    private IPoolableScriptableObject? _original;
    private IScriptableObjectPool? _ownerPool;
    private bool _isInitialized;
    private bool _isOriginal;
    private bool _isClone;
    private bool _isActive;

    public virtual IScriptableObjectPool? OwnerPool => _ownerPool;

    public virtual IPoolableScriptableObject? Original => _original;

    public virtual DataAsset SelfSO => this;

    /// <summary>
    /// False again once the owner pool is destroyed: assets outlive scenes, so another pool may then register it.
    /// </summary>
    public virtual bool IsInitialized => _isInitialized && Alive(_ownerPool);

    public virtual bool IsClone => _isClone;

    public virtual bool IsActive => _isActive;

    public virtual bool IsOriginal => _isOriginal;

    public virtual void InitializeAsOriginal(IScriptableObjectPool ownerPool)
    {
        Begin(ownerPool, this, isOriginal: true);
        OnInitializeAsOriginal();
        _isInitialized = true;
    }

    public virtual void InitializeAsClone(IScriptableObjectPool ownerPool, IPoolableScriptableObject original)
    {
        Begin(ownerPool, original, isOriginal: false);
        OnInitializeAsClone();
        _isInitialized = true;
    }

    public virtual void CheckoutRetrieval()
    {
        _isActive = true;
        OnCheckoutRetrieval();
    }

    public virtual void CheckoutReturn()
    {
        OnCheckoutReturn();
        _isActive = false;
    }

    public virtual void CheckoutDestroy() => OnCheckoutDestroy();

    protected virtual void OnInitializeAsOriginal() { }

    protected virtual void OnInitializeAsClone() { }

    protected virtual void OnCheckoutDestroy() { }

    protected virtual void OnCheckoutReturn() { }

    protected virtual void OnCheckoutRetrieval() { }

    private void Begin(IScriptableObjectPool ownerPool, IPoolableScriptableObject original, bool isOriginal)
    {
        if (IsInitialized)
            Log.Error("Reinitialization!", this);
        _isActive = false;
        (_isOriginal, _isClone) = (isOriginal, !isOriginal);
        (_ownerPool, _original) = (ownerPool, original);
    }
}
