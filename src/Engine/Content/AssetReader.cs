using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Creates assets from content text.</summary>
internal static class AssetReader
{
    /// <summary>
    /// Creates an entry's asset, which may be given as just a type name. On failure, reports the error and returns
    /// null.
    /// </summary>
    public static EngineObject? Make(ContentEntry entry)
    {
        if (entry.WasTried)
            return null;
        entry.WasTried = true;
        entry.File.Guard(
            entry.Node,
            () => Make(entry.Node, typeof(EngineObject), entry.File, entry.Path, created => entry.Asset = created)
        );
        return entry.Asset;
    }

    /// <summary>
    /// Names the asset after its path and passes it to the callback before reading its fields, which may refer back to
    /// it.
    /// </summary>
    public static EngineObject Make(
        TextNode node,
        Type expectedType,
        ContentFile file,
        string path,
        Action<EngineObject>? created = null
    )
    {
        // Assets that reference each other are created recursively.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var typeNode =
            node.Kind == TextKind.Text ? node
            : node.Items is [{ Name: "type" } first, ..] ? first
            : null;
        if (typeNode is null && (expectedType.IsAbstract || node.Kind != TextKind.Map))
            throw new ContentException(node, "needs a \"type\" first");
        var type = typeNode is null ? expectedType : ValueReader.NamedType(typeNode, expectedType);
        if (type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject))
            throw new ContentException(node, $"{TypeNames.Of(type)} is not an asset");
        var asset = (EngineObject)Copier.Create(type);
        asset.Name = path[(path.LastIndexOf('/') + 1)..];
        if (asset is DataAsset data)
            data.Path = path;
        created?.Invoke(asset);
        if (node.Kind == TextKind.Map)
            new ContentReader(file, path).ReadFields(node, asset);
        Copier.NotifyLoaded(asset);
        return asset;
    }
}
