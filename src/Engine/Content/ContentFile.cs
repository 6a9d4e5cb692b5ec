using System.IO;
using System.Text.Json;

namespace Engine;

/// <summary>A file below the content folder, and what it holds.</summary>
internal sealed class ContentFile
{
    private readonly string _fileName;

    private ContentFile(string fileName) => _fileName = fileName;

    public List<ContentEntry> Entries { get; } = [];

    /// <summary>Holds a sound or a text, which is made as the file is opened.</summary>
    public bool IsOneAsset { get; private init; }

    public bool HasErrors { get; private set; }

    public static ContentFile Parse(string path, ReadOnlySpan<byte> text)
    {
        var file = new ContentFile(path + ".json");
        try
        {
            foreach (var part in TextNode.Parse(text).Items)
                file.AddPart(path, part);
        }
        catch (JsonException error)
        {
            file.Report(
                new TextNode(TextKind.Null, "", (int)(error.LineNumber ?? 0) + 1),
                "is no JSON: " + error.Message
            );
        }
        return file;
    }

    /// <summary>A file that is one asset as it stands, such as a sound or a text.</summary>
    public static ContentFile Open(string path, string fileName)
    {
        var file = new ContentFile(path + Path.GetExtension(fileName)) { IsOneAsset = true };
        DataAsset asset = fileName.EndsWith(".ogg", StringComparison.Ordinal)
            ? AudioClip.Open(fileName)
            : new TextAsset(File.ReadAllText(fileName));
        var entry = new ContentEntry(file, EntryKind.Asset, path, new TextNode(TextKind.Null, "", 1)) { Asset = asset };
        asset.Path = path;
        asset.Name = entry.Name;
        file.Entries.Add(entry);
        if (asset is AudioClip { Length: <= 0 })
            file.Report(entry.Node, "is not an Ogg Vorbis sound");
        return file;
    }

    /// <summary>A file that could not be read, and holds nothing.</summary>
    public static ContentFile Unreadable(string fileName, string reason)
    {
        var file = new ContentFile(fileName);
        file.Report(new TextNode(TextKind.Null, "", 1), "could not be read: " + reason);
        return file;
    }

    public ContentEntry? Find(string path) => Entries.Find(entry => entry.Path == path);

    /// <summary>Reads a part; what goes wrong is told and costs only that part.</summary>
    public void Guard(TextNode node, Action read)
    {
        try
        {
            read();
        }
        catch (ContentException error)
        {
            Report(error.Node, error.Message);
        }
        catch (Exception error)
        {
            Report(node, (error.InnerException ?? error).Message);
        }
    }

    /// <summary>Tells names that stand twice in one map, of which only the last would count.</summary>
    public void ReportDuplicates()
    {
        foreach (var entry in Entries)
            ReportDuplicates(entry.Node);
        foreach (var path in Entries.GroupBy(entry => entry.Path).Where(same => same.Count() > 1))
            Report(path.Last().Node, "is there twice");
    }

    public void Report(TextNode node, string message)
    {
        HasErrors = true;
        Resources.Report(
            node.Name.Length == 0
                ? $"{_fileName}:{node.Line}: {message}"
                : $"{_fileName}:{node.Line}: {node.Name}: {message}"
        );
    }

    private void ReportDuplicates(TextNode node)
    {
        var names = new HashSet<string>();
        foreach (var item in node.Items)
        {
            if (node.Kind == TextKind.Map && !names.Add(item.Name))
                Report(item, "is there twice");
            ReportDuplicates(item);
        }
    }

    private void AddPart(string path, TextNode part)
    {
        switch (part.Name)
        {
            case "scene":
                Entries.Add(new ContentEntry(this, EntryKind.Scene, path, part));
                break;
            case "template":
                Entries.Add(new ContentEntry(this, EntryKind.Template, path, part));
                break;
            case "asset":
                Entries.Add(new ContentEntry(this, EntryKind.Asset, path, part));
                break;
            case "templates":
                Entries.AddRange(
                    part.Items.Select(item => new ContentEntry(this, EntryKind.Template, $"{path}/{item.Name}", item))
                );
                break;
            case "assets":
                Entries.AddRange(
                    part.Items.Select(item => new ContentEntry(this, EntryKind.Asset, $"{path}/{item.Name}", item))
                );
                break;
            default:
                Report(part, "is none of scene, template, templates, asset, assets");
                break;
        }
    }
}
