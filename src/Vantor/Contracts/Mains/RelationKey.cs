namespace Vantor;

/// <summary>Names one kind of relation between two objects.</summary>
public sealed class RelationKey : DataAsset;
