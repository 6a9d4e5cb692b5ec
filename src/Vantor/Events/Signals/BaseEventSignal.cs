namespace Vantor;

/// <summary>The subscriber list behind a channel.</summary>
public abstract class BaseEventSignal
{
    /// <summary>Removes all subscribers.</summary>
    public abstract void Clear();
}
