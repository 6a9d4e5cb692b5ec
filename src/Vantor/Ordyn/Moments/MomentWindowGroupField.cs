namespace Vantor;

/// <summary>Names a window group of a moment state.</summary>
public sealed class MomentWindowGroupField
{
    [Serialized]
    private OrdynAnimationMomentState _momentState;

    [Serialized]
    private string _groupID = "";

    /// <summary>The result of the last lookup.</summary>
    public MomentWindowGroup? Group { get; private set; }

    public MomentWindowGroup Get() => Group = _momentState.GetWindowGroup(_groupID);
}
