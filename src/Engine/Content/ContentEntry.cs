namespace Engine;

internal enum EntryKind
{
    Asset,
    Template,
    Scene,
}

/// <summary>An asset, template or scene in a content file. It is created on first use.</summary>
internal sealed class ContentEntry(ContentFile file, EntryKind kind, string path, TextNode node)
{
    public ContentFile File => file;

    public EntryKind Kind => kind;

    public string Path => path;

    public string Name => path[(path.LastIndexOf('/') + 1)..];

    public TextNode Node => node;

    public EngineObject? Asset { get; set; }

    public ObjectTree? Tree { get; set; }

    /// <summary>Whether creation has started; an asset that failed is neither retried nor reported again.</summary>
    public bool WasTried { get; set; }

    /// <summary>Whether other content inherits from this template.</summary>
    public bool IsBase { get; set; }

    /// <summary>Whether a field references this template, so that it is spawned as is.</summary>
    public bool IsReferenced { get; set; }

    /// <summary>
    /// The asset's type, read from its text without loading it; null if the entry is not an asset or names no type.
    /// </summary>
    public Type? AssetType =>
        kind != EntryKind.Asset ? null
        : Asset is not null ? Asset.GetType()
        : TypeNames.Find(node.Kind == TextKind.Text ? node.Text : node["type"]?.Text ?? "");

    public void Forget() => (Asset, Tree, WasTried, IsBase, IsReferenced) = (null, null, false, false, false);
}
