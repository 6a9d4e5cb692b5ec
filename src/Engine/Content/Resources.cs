using System.IO;
using System.Text;

namespace Engine;

/// <summary>Loads content by path, without the file extension. Files are read on first use.</summary>
public static class Resources
{
    private static readonly string[] Extensions = [".json", ".ogg", ".txt"];
    private static readonly Dictionary<string, ContentFile?> Files = [];
    private static readonly Dictionary<string, ContentEntry?> EntryCache = [];
    private static readonly HashSet<string> InMemoryPaths = [];
    private static readonly List<string> ErrorList = [];

    static Resources() => Runtime.OnReset(ClearCache);

    public static string Folder { get; } = FindFolder();

    /// <summary>All errors in the content read so far, each with file, line and field.</summary>
    public static IReadOnlyList<string> Errors => ErrorList;

    /// <summary>
    /// Loads the asset or template at a path, or a component of the template; null if it doesn't exist or has another
    /// type.
    /// </summary>
    public static T? Load<T>(string path)
        where T : class => Find(path) is { } entry ? As<T>(Load(entry)) : null;

    /// <summary>Every asset of a type below a folder, or inside a file of that path, ordered by path.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string folder)
        where T : class
    {
        var found = new List<T>();
        foreach (var entry in FilesBelow(folder).SelectMany(file => file.Entries))
            if (
                (entry.Kind == EntryKind.Template || entry.AssetType is { } type && type.IsAssignableTo(typeof(T)))
                && As<T>(Load(entry)) is { } match
            )
                found.Add(match);
        return found;
    }

    /// <summary>Adds an in-memory content file until the next reset. For tests.</summary>
    public static void AddText(string path, string text)
    {
        InMemoryPaths.Add(path);
        EntryCache.Clear();
        Files[path] = ContentFile.Parse(path, Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Loads all content below a folder, by default everything, and returns every error in it.</summary>
    public static IReadOnlyList<string> Check(string folder = "")
    {
        if (!Directory.Exists(Folder))
            Report($"There is no content folder at {Folder}");
        var files = FilesBelow(folder);
        foreach (var file in files)
        {
            file.ReportDuplicates();
            foreach (var entry in file.Entries)
                Load(entry);
        }
        var entries = files.SelectMany(file => file.Entries).ToArray();
        var validator = new ContentValidator(entries);
        foreach (var entry in entries)
            entry.File.Guard(entry.Node, () => validator.Validate(entry));
        return ErrorList;
    }

    internal static ContentEntry? Find(string path)
    {
        if (!EntryCache.TryGetValue(path, out var entry))
            EntryCache[path] = entry = Search(path);
        return entry;
    }

    internal static ObjectTree? LoadScene(string name)
    {
        if (Find(name) is not { Kind: EntryKind.Scene } entry)
            return null;
        var tree = ObjectTree.Of(entry);
        ObjectTree.Complete();
        return tree;
    }

    internal static EngineObject? Load(ContentEntry entry)
    {
        var loaded = entry.Kind == EntryKind.Asset ? entry.Asset ?? AssetReader.Make(entry) : ObjectTree.Of(entry).Root;
        ObjectTree.Complete();
        return loaded;
    }

    internal static void Report(string error)
    {
        ErrorList.Add(error);
        Log.Error(error);
    }

    private static T? As<T>(EngineObject? loaded)
        where T : class =>
        !EngineObject.Alive(loaded) ? null : loaded as T ?? (loaded as SceneObject)?.GetComponent<T>();

    /// <summary>
    /// Searches the file at the path, then the files at its parent paths, which may hold several entries.
    /// </summary>
    private static ContentEntry? Search(string path)
    {
        for (var end = path.Length; end > 0; end = path.LastIndexOf('/', end - 1))
            if (FileOf(path[..end])?.Find(path) is { } entry)
                return entry;
        return null;
    }

    private static ContentFile? FileOf(string path)
    {
        if (Files.TryGetValue(path, out var file))
            return file;
        var name = Array.Find(Extensions, extension => File.Exists(Path.Combine(Folder, path + extension)));
        return Files[path] = name is null ? null : Read(path, Path.Combine(Folder, path + name));
    }

    private static ContentFile Read(string path, string fileName)
    {
        try
        {
            return fileName.EndsWith(".json", StringComparison.Ordinal)
                ? ContentFile.Parse(path, File.ReadAllBytes(fileName))
                : ContentFile.Open(path, fileName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return ContentFile.Unreadable(path + Path.GetExtension(fileName), error.Message);
        }
    }

    private static ContentFile[] FilesBelow(string folder)
    {
        var directory = Path.Combine(Folder, folder);
        var paths = Directory.Exists(directory)
            ? Directory
                .EnumerateFiles(directory, "*", SearchOption.AllDirectories)
                .Where(name => Extensions.Contains(Path.GetExtension(name)))
                .Select(name => Path.ChangeExtension(Path.GetRelativePath(Folder, name), null).Replace('\\', '/'))
            : [];
        return paths
            .Concat(
                InMemoryPaths.Where(path =>
                    folder.Length == 0 || path.StartsWith(folder + "/", StringComparison.Ordinal)
                )
            )
            .Append(folder)
            .Distinct()
            .Order(StringComparer.Ordinal)
            .Select(FileOf)
            .OfType<ContentFile>()
            .ToArray();
    }

    /// <summary>Drops the loaded objects so that they are recreated on demand; parsed files stay cached.</summary>
    private static void ClearCache()
    {
        foreach (
            var path in Files
                .Where(pair => pair.Value is null or { HasErrors: true } or { IsOneAsset: true })
                .Select(pair => pair.Key)
                .Concat(InMemoryPaths)
                .ToArray()
        )
            Files.Remove(path);
        foreach (var entry in Files.Values.SelectMany(file => file!.Entries))
            entry.Forget();
        EntryCache.Clear();
        InMemoryPaths.Clear();
        ErrorList.Clear();
    }

    /// <summary>Finds the nearest folder named content above the executable.</summary>
    private static string FindFolder()
    {
        for (
            var directory = new DirectoryInfo(AppContext.BaseDirectory);
            directory is not null;
            directory = directory.Parent
        )
            if (Path.Combine(directory.FullName, "content") is var folder && Directory.Exists(folder))
                return folder;
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
