/*
 * Gives component finders the flag that InitializeIfNot checks and sets around OnInitialize, so
 * setup runs once; subclasses supply the lookup.
 */
namespace Vantor;

/// <summary>A finder for blackboards on scene objects.</summary>
public abstract class VariableFinder : Component, IVariableFinder
{
    public bool IsInitialized { get; set; }

    public virtual void OnInitialize() { }

    public abstract IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    );
}
