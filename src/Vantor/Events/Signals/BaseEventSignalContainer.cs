namespace Vantor;

/// <summary>A channel: an asset through which anything that names it reaches the same subscribers, across scenes.</summary>
public abstract class BaseEventSignalContainer : DataAsset
{
    /// <summary>Drops every callback of a channel with arguments; a channel without keeps its callbacks.</summary>
    public abstract void ClearAllListeners();
}
