namespace Engine;

/// <summary>Fades and blocks everything below it as one.</summary>
public sealed class CanvasGroup : Component;
