/*
 * Contracts for reusing assets that carry per-use state: an original is registered with a pool,
 * its clones are retrieved and returned, and each asset reports whether it is original or clone
 * and which pool owns it.
 */
namespace Vantor;

/// <summary>Pools clones of assets that hold per-use state.</summary>
public interface IScriptableObjectPool
{
    bool ContainsRegistry(IPoolableScriptableObject original);

    void Register(IPoolableScriptableObject original, int initialCount);

    /// <summary>
    /// Takes an original or a clone, whereas Retrieve expects the original and Return the clone.
    /// </summary>
    IPoolableScriptableObject? Unregister(IPoolableScriptableObject originalOrClone);

    IPoolableScriptableObject? Retrieve(IPoolableScriptableObject original);

    void Return(IPoolableScriptableObject clone);
}

/// <summary>An asset that is used through pooled clones.</summary>
public interface IPoolableScriptableObject
{
    IScriptableObjectPool? OwnerPool { get; }

    IPoolableScriptableObject? Original { get; }

    DataAsset SelfSO { get; }

    bool IsInitialized { get; }

    bool IsClone { get; }

    bool IsActive { get; }

    bool IsOriginal { get; }

    void InitializeAsOriginal(IScriptableObjectPool ownerPool);

    void InitializeAsClone(IScriptableObjectPool ownerPool, IPoolableScriptableObject original);

    void CheckoutRetrieval();

    void CheckoutReturn();

    void CheckoutDestroy();
}
