namespace Engine;

/// <summary>A picture for the interface.</summary>
public sealed class Sprite : DataAsset;
