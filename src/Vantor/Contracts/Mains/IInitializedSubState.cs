namespace Vantor;

/// <summary>A state that its owner initializes once, before the first enter.</summary>
public interface IInitializedSubState : IActorState, IComposite
{
    bool IsInitialized { get; }

    void Initialize(IScriptableObjectPool? scriptableObjectPool);
}
