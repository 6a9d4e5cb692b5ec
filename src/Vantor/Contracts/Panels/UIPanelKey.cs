namespace Vantor;

/// <summary>Names one panel of the interface.</summary>
public sealed class UIPanelKey : DataAsset;
