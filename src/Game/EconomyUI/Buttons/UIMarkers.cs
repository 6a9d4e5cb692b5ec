namespace Game;

/// <summary>Marks the button that leads to the next level.</summary>
public sealed class ContinueNextButton : Component;

/// <summary>Marks the canvas of the screen fade.</summary>
public sealed class FadeCanvas : Component;

/// <summary>Marks UI that belongs to an unlock.</summary>
public sealed class UnlockUIItems : Component;

/// <summary>Marks a component that reports clicks, so that it can be removed from a copy of its button.</summary>
public interface IClickReport;
