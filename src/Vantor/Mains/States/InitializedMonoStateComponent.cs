namespace Vantor;

/// <summary>A state that is initialized once, before its first enter.</summary>
public abstract class InitializedMonoStateComponent : MonoStateComponent, IInitializedSubState
{
    public bool IsInitialized { get; private set; }

    public override StateFlags Flags => base.Flags | (IsInitialized ? StateFlags.Initialized : 0);

    public void Initialize(IScriptableObjectPool? scriptableObjectPool)
    {
        if (IsInitialized)
            return;
        OnInitialize(scriptableObjectPool);
        IsInitialized = true;
    }

    protected abstract void OnInitialize(IScriptableObjectPool? pool);

    /// <summary>Called on destruction if the state was initialized.</summary>
    protected virtual void OnDestroyInitialized() { }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (IsInitialized)
            OnDestroyInitialized();
    }
}
