namespace Vantor;

/// <summary>Identifies where a keyed event was raised.</summary>
/// <param name="SenderMain">The main whose table it was raised on; null for the global table.</param>
public readonly record struct OrdynSenderArgs(IMainBehaviour? SenderMain, string EventName);
