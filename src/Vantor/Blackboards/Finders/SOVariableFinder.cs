namespace Vantor;

/// <summary>A finder for asset blackboards.</summary>
public abstract class SOVariableFinder : DataAsset, IVariableFinder
{
    public bool IsInitialized { get; set; }

    public virtual void OnInitialize() { }

    public abstract IVariableBlackboard? FindBlackboard(
        IVariableBlackboard requestingBlackboard,
        IVariableKeyProvider key
    );
}
