namespace Vantor;

/// <summary>A channel: an event asset whose subscribers are shared by all references to it, across scenes.</summary>
public abstract class BaseEventSignalContainer : DataAsset
{
    /// <summary>
    /// Removes all callbacks from a channel with arguments. A channel without arguments removes only listener objects.
    /// </summary>
    public abstract void ClearAllListeners();
}
