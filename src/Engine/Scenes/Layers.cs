namespace Engine;

/// <summary>The 32 layers, which of them collide, and the tags, as the content's <see cref="LayerSettings"/> define them.</summary>
public static class Layers
{
    public const int Count = 32;
    private static readonly string[] Names = new string[Count];
    private static readonly int[] CollisionMasks = new int[Count];
    private static readonly HashSet<string> Tags = [];
    private static bool _isLoaded;

    static Layers() => Runtime.OnReset(() => _isLoaded = false);

    /// <summary>The layer's index, or -1 for an unknown name.</summary>
    public static int Named(string name)
    {
        Load();
        return name.Length == 0 ? -1 : Array.IndexOf(Names, name);
    }

    public static string NameOf(int layer)
    {
        Load();
        return layer is >= 0 and < Count ? Names[layer] : "";
    }

    /// <summary>Assigns the next free layer to a name; false if all layers are taken.</summary>
    internal static bool Define(string name)
    {
        var layer = Named(name) is >= 0 and var existing ? existing : Array.IndexOf(Names, "");
        if (layer >= 0)
            Names[layer] = name;
        return layer >= 0;
    }

    internal static void DefineTag(string name) => Tags.Add(name);

    internal static bool HasTag(string name)
    {
        Load();
        return Tags.Contains(name);
    }

    internal static bool AreColliding(int a, int b)
    {
        Load();
        return (CollisionMasks[a] >> b & 1) != 0;
    }

    internal static void SetColliding(int a, int b, bool collide)
    {
        Load();
        CollisionMasks[a] = collide ? CollisionMasks[a] | 1 << b : CollisionMasks[a] & ~(1 << b);
        CollisionMasks[b] = collide ? CollisionMasks[b] | 1 << a : CollisionMasks[b] & ~(1 << a);
    }

    private static void Load()
    {
        if (_isLoaded)
            return;
        _isLoaded = true;
        Array.Fill(Names, "");
        Names[0] = "Default";
        Array.Fill(CollisionMasks, ~0);
        Tags.Clear();
        // Avoid Resources.Load: this runs while other content is being read, and Load would complete that content too
        // early.
        if (Resources.Find(LayerSettings.ResourcePath) is { } entry)
            ((entry.Asset ?? AssetReader.Make(entry)) as LayerSettings)?.Apply();
    }
}
