namespace Vantor;

/// <summary>
/// Answers keys that a blackboard doesn't hold from another one. The variable found stays the other blackboard's own,
/// and is looked up anew each time.
/// </summary>
public interface IVariableFinder
{
    bool IsInitialized { get; set; }

    void OnInitialize();

    /// <summary>The blackboard that has the key for whoever asks; none when this finder has no answer.</summary>
    IVariableBlackboard? FindBlackboard(IVariableBlackboard requestingBlackboard, IVariableKeyProvider key);

    void InitializeIfNot()
    {
        if (IsInitialized)
            return;
        OnInitialize();
        IsInitialized = true;
    }
}
