using System.IO;
using System.Text;

namespace Engine;

/// <summary>Everything under the content folder, by path without ending. Files are read when something in them is first asked for.</summary>
public static class Resources
{
    private static readonly string[] Endings = [".json", ".ogg", ".txt"];
    private static readonly Dictionary<string, ContentFile?> Files = [];
    private static readonly Dictionary<string, ContentEntry?> Found = [];
    private static readonly HashSet<string> Added = [];
    private static readonly List<string> Recorded = [];

    static Resources() => Runtime.OnReset(Forget);

    public static string Folder { get; } = FindFolder();

    /// <summary>All that was found wrong in the content read so far, with file, line and field.</summary>
    public static IReadOnlyList<string> Errors => Recorded;

    /// <summary>The asset or template of that path, or a component of the template; none when it doesn't exist or has another type.</summary>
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

    /// <summary>Adds a content file that exists only as text, until the next reset: for tests.</summary>
    public static void AddText(string path, string text)
    {
        Added.Add(path);
        Found.Clear();
        Files[path] = ContentFile.Parse(path, Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Loads all content below a folder, by default all there is, and returns every error in it.</summary>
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
        var validator = new ContentValidator();
        foreach (var entry in files.SelectMany(file => file.Entries))
            entry.File.Guard(entry.Node, () => validator.Validate(entry));
        return Recorded;
    }

    internal static ContentEntry? Find(string path)
    {
        if (!Found.TryGetValue(path, out var entry))
            Found[path] = entry = Search(path);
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
        Recorded.Add(error);
        Log.Error(error);
    }

    private static T? As<T>(EngineObject? loaded)
        where T : class =>
        !EngineObject.Alive(loaded) ? null : loaded as T ?? (loaded as SceneObject)?.GetComponent<T>();

    /// <summary>Looks in the file of that path, then in those that could hold it as one of several.</summary>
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
        var name = Array.Find(Endings, ending => File.Exists(Path.Combine(Folder, path + ending)));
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
        var place = Path.Combine(Folder, folder);
        var paths = Directory.Exists(place)
            ? Directory
                .EnumerateFiles(place, "*", SearchOption.AllDirectories)
                .Where(name => Endings.Contains(Path.GetExtension(name)))
                .Select(name => Path.ChangeExtension(Path.GetRelativePath(Folder, name), null).Replace('\\', '/'))
            : [];
        return paths
            .Concat(Added.Where(path => folder.Length == 0 || path.StartsWith(folder + "/", StringComparison.Ordinal)))
            .Append(folder)
            .Distinct()
            .Order(StringComparer.Ordinal)
            .Select(FileOf)
            .OfType<ContentFile>()
            .ToArray();
    }

    /// <summary>What was made is made anew when next asked for; the parsed files stay.</summary>
    private static void Forget()
    {
        foreach (
            var path in Files
                .Where(pair => pair.Value is null or { HasErrors: true } or { IsOneAsset: true })
                .Select(pair => pair.Key)
                .Concat(Added)
                .ToArray()
        )
            Files.Remove(path);
        foreach (var entry in Files.Values.SelectMany(file => file!.Entries))
            entry.Forget();
        Found.Clear();
        Added.Clear();
        Recorded.Clear();
    }

    /// <summary>The folder named content that is nearest above the program.</summary>
    private static string FindFolder()
    {
        for (var place = new DirectoryInfo(AppContext.BaseDirectory); place is not null; place = place.Parent)
            if (Path.Combine(place.FullName, "content") is var folder && Directory.Exists(folder))
                return folder;
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
