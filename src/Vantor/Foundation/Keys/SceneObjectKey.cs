namespace Vantor;

/// <summary>An identifier without data, compared by reference.</summary>
public sealed class SceneObjectKey : DataAsset;
