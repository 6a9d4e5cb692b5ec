namespace Game;

/// <summary>A theme: the materials for each material tag.</summary>
public sealed class TagMaterialConfiguration : DataAsset
{
    /// <summary>Each tag occurs once.</summary>
    [Serialized]
    public List<TagMaterialPair> TagMaterialPairs = [];

    public Dictionary<string, TagMaterialPair> RequestDictionary() => TagMaterialPairs.ToDictionary(pair => pair.Tag);
}

public sealed class TagMaterialPair
{
    [Serialized]
    public string Tag = "";

    [Serialized]
    public Material[] Materials = [];
}
