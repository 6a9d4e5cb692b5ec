namespace Vantor;

/// <summary>A token: only which asset it is matters.</summary>
public sealed class SceneObjectKey : DataAsset;
