namespace Game;

/// <summary>Marks the start page's button that leads to the cave.</summary>
public sealed class RocketShopButton : DirezizGameModeBehaviour;
