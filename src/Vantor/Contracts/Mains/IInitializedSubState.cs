namespace Vantor;

/// <summary>A state that its owner initializes once, before the first enter.</summary>
public interface IInitializedSubState : IActorState
{
    bool IsInitialized { get; }

    void Initialize(IScriptableObjectPool? scriptableObjectPool);
}
