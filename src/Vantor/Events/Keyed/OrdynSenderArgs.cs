namespace Vantor;

/// <summary>Where a keyed event was raised.</summary>
/// <param name="SenderMain">The main on whose table it was raised; none for the global one.</param>
public readonly record struct OrdynSenderArgs(IMainBehaviour? SenderMain, string EventName);
