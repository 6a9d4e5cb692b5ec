namespace Engine;

/// <summary>How a surface looks.</summary>
public sealed class Material : DataAsset;
