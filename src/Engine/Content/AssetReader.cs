using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes assets from their text.</summary>
internal static class AssetReader
{
    /// <summary>The asset of an entry, whose type alone may be written; null, with the mistake told, when it can't be made.</summary>
    public static EngineObject? Make(ContentEntry entry)
    {
        if (entry.WasTried)
            return null;
        entry.WasTried = true;
        entry.File.Guard(
            entry.Node,
            () => Make(entry.Node, typeof(EngineObject), entry.File, entry.Path, made => entry.Asset = made)
        );
        return entry.Asset;
    }

    /// <summary>Names the asset by its path, and tells of it before its fields are read: they may lead back to it.</summary>
    public static EngineObject Make(
        TextNode node,
        Type wanted,
        ContentFile file,
        string path,
        Action<EngineObject>? made = null
    )
    {
        // Assets that name one another are made inside one another.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var named =
            node.Kind == TextKind.Text ? node
            : node.Items is [{ Name: "type" } first, ..] ? first
            : null;
        if (named is null && (wanted.IsAbstract || node.Kind != TextKind.Map))
            throw new ContentException(node, "needs a \"type\" first");
        var type = named is null ? wanted : ValueReader.NamedType(named, wanted);
        if (type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject))
            throw new ContentException(node, $"{TypeNames.Of(type)} is no asset");
        var asset = (EngineObject)Copier.Create(type);
        asset.Name = path[(path.LastIndexOf('/') + 1)..];
        if (asset is DataAsset data)
            data.Path = path;
        made?.Invoke(asset);
        if (node.Kind == TextKind.Map)
            new ContentReader(file, path).ReadFields(node, asset);
        Copier.NotifyLoaded(asset);
        return asset;
    }
}
