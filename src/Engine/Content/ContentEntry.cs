namespace Engine;

internal enum EntryKind
{
    Asset,
    Template,
    Scene,
}

/// <summary>One thing that content names. It is made when it is first asked for.</summary>
internal sealed class ContentEntry(ContentFile file, EntryKind kind, string path, TextNode node)
{
    public ContentFile File => file;

    public EntryKind Kind => kind;

    public string Path => path;

    public string Name => path[(path.LastIndexOf('/') + 1)..];

    public TextNode Node => node;

    public EngineObject? Asset { get; set; }

    public ObjectTree? Tree { get; set; }

    /// <summary>Whether making the asset has begun; one that failed is not tried, nor told, again.</summary>
    public bool WasTried { get; set; }

    /// <summary>Other content builds on this template.</summary>
    public bool IsBase { get; set; }

    /// <summary>A field refers to this template, so it is spawned as it is.</summary>
    public bool IsReferenced { get; set; }

    /// <summary>The asset's type as far as its text tells; null when it is no asset or names no type.</summary>
    public Type? AssetType =>
        kind != EntryKind.Asset ? null
        : Asset is not null ? Asset.GetType()
        : TypeNames.Find(node.Kind == TextKind.Text ? node.Text : node["type"]?.Text ?? "");

    public void Forget() => (Asset, Tree, WasTried, IsBase, IsReferenced) = (null, null, false, false, false);
}
