namespace Vantor;

/// <summary>Identifies a kind of relation between two objects.</summary>
public sealed class RelationKey : DataAsset;
