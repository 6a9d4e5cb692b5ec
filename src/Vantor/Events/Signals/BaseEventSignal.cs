namespace Vantor;

/// <summary>What a channel holds: the place where subscribers meet whoever raises.</summary>
public abstract class BaseEventSignal
{
    /// <summary>Drops every subscriber.</summary>
    public abstract void Clear();
}
