namespace Engine;

/// <summary>A coloured or pictured rectangle.</summary>
public sealed class Image : Component;
