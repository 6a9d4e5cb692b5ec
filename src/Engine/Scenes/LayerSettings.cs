namespace Engine;

/// <summary>The game's layers, which of them collide, and its tags; read from the asset "Layers".</summary>
public sealed class LayerSettings : DataAsset
{
    internal const string ResourcePath = "Layers";

    /// <summary>The layers after "Default", in index order.</summary>
    [Serialized]
    private List<string> _names = [];

    /// <summary>For a layer, the layers it passes through.</summary>
    [Serialized]
    private Dictionary<string, List<string>> _ignores = [];

    /// <summary>For a layer, the only layers it has contacts with.</summary>
    [Serialized]
    private Dictionary<string, List<string>> _collidesOnlyWith = [];

    /// <summary>The tags that objects may have.</summary>
    [Serialized]
    private List<string> _tags = [];

    internal void Apply()
    {
        foreach (var name in _names)
            if (!Layers.Define(name))
                Log.Error($"{Name} has no layer left for {name}", this);
        _tags.ForEach(Layers.DefineTag);
        foreach (var (name, others) in _ignores)
            Ignore(name, MaskOf(others));
        foreach (var (name, others) in _collidesOnlyWith)
            Ignore(name, ~MaskOf(others));
    }

    private void Ignore(string name, LayerMask others)
    {
        var layer = Find(name);
        for (var other = 0; other < Layers.Count && layer >= 0; other++)
            if (others.Contains(other))
                Layers.SetColliding(layer, other, false);
    }

    private int MaskOf(List<string> names) =>
        names.Select(Find).Where(layer => layer >= 0).Aggregate(0, (mask, layer) => mask | 1 << layer);

    private int Find(string name)
    {
        var layer = Layers.Named(name);
        if (layer < 0)
            Log.Error($"{Name} has a rule for the unknown layer {name}", this);
        return layer;
    }
}
