namespace Vantor;

/// <summary>
/// Resolves keys that a blackboard lacks in another blackboard. The variable is neither copied nor cached.
/// </summary>
public interface IVariableFinder
{
    bool IsInitialized { get; set; }

    void OnInitialize();

    /// <summary>Returns the blackboard that provides the key to the requester, or null if there is none.</summary>
    IVariableBlackboard? FindBlackboard(IVariableBlackboard requestingBlackboard, IVariableKeyProvider key);

    void InitializeIfNot()
    {
        if (IsInitialized)
            return;
        OnInitialize();
        IsInitialized = true;
    }
}
