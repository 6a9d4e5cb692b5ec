namespace Vantor;

/// <summary>Base of all channels.</summary>
public abstract class BaseEventSignalContainer : DataAsset
{
    public abstract void ClearAllListeners();
}
