namespace Game;

/// <summary>Marks a character that is driven by jobs.</summary>
public sealed class MaelricAIScript : Component;
