/*
 * Gives asset finders the flag that InitializeIfNot checks and sets around OnInitialize, and
 * leaves the lookup itself to subclasses.
 */
namespace Vantor;

/// <summary>A finder for blackboard assets.</summary>
public abstract class SOVariableFinder : DataAsset, IVariableFinder
{
    public bool IsInitialized { get; set; }

    public virtual void OnInitialize() { }

    public abstract IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    );
}
