/*
 * Turns a JSON content file into entries, or wraps a single sound or text as one entry whose asset
 * already exists, and sends reading errors to Resources. Parse, Open and Unreadable construct the
 * file. Parse only stores each entry's node; assets and trees are made from it later, with Guard
 * turning exceptions into reports. Report is the common end of the error paths and sets HasErrors,
 * which nothing here sets back.
 */
using System.IO;
using System.Text.Json;

namespace Engine;

/// <summary>A file in the content folder and its entries.</summary>
internal sealed class ContentFile
{
    private readonly string _fileName;

    private ContentFile(string fileName) => _fileName = fileName;

    public List<ContentEntry> Entries { get; } = [];

    /// <summary>Whether the file is a sound or a text, whose asset is created when the file is opened.</summary>
    public bool IsOneAsset { get; private init; }

    public bool HasErrors { get; private set; }

    public static ContentFile Parse(string path, ReadOnlySpan<byte> text)
    {
        // Only the name used in reports gets the extension; entry paths are built from the bare
        // path.
        var file = new ContentFile(path + ".json");
        try
        {
            foreach (var section in TextNode.Parse(text).Items)
                file.AddSection(path, section);
        }
        catch (JsonException error)
        {
            file.Report(
                new TextNode(TextKind.Null, "", (int)(error.LineNumber ?? 0) + 1),
                "is not valid JSON: " + error.Message
            );
        }
        return file;
    }

    /// <summary>Opens a file that is a single raw asset, such as a sound or a text.</summary>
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
        // The entry stays in the list after this report, so its path can still be found.
        if (asset is AudioClip { Length: <= 0 })
            file.Report(entry.Node, "is not an Ogg Vorbis sound");
        return file;
    }

    /// <summary>Creates an empty placeholder for a file that could not be read, and reports the error.</summary>
    public static ContentFile Unreadable(string fileName, string reason)
    {
        var file = new ContentFile(fileName);
        file.Report(new TextNode(TextKind.Null, "", 1), "could not be read: " + reason);
        return file;
    }

    /// <summary>
    /// The comparison is exact, and the first of several entries with the same path wins.
    /// </summary>
    public ContentEntry? Find(string path) => Entries.Find(entry => entry.Path == path);

    /// <summary>Reads one node. An exception is reported and affects only that node.</summary>
    public void Guard(TextNode node, Action read)
    {
        try
        {
            read();
        }
        catch (ContentException error)
        {
            // The exception carries its own node, which may lie deeper than the guarded one and so
            // gives a closer line.
            Report(error.Node, error.Message);
        }
        catch (Exception error)
        {
            // Other exceptions know no node, so the guarded one is used. One wrapper is removed,
            // since reflection hides the real cause in InnerException.
            Report(node, (error.InnerException ?? error).Message);
        }
    }

    /// <summary>Reports map keys and entry paths that are defined twice.</summary>
    public void ReportDuplicates()
    {
        foreach (var entry in Entries)
            ReportDuplicates(entry.Node);
        // Only the last entry of a group is reported, so three entries with one path give one
        // report.
        foreach (var path in Entries.GroupBy(entry => entry.Path).Where(group => group.Count() > 1))
            Report(path.Last().Node, "is defined twice");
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
            // List items may share a name, so only map keys are compared, but the search still
            // goes down into lists.
            if (node.Kind == TextKind.Map && !names.Add(item.Name))
                Report(item, "is defined twice");
            ReportDuplicates(item);
        }
    }

    private void AddSection(string path, TextNode section)
    {
        // Singular sections take the file's path, while plural ones add each item's name: item
        // "ok" in file "ui" becomes "ui/ok".
        switch (section.Name)
        {
            case "scene":
                Entries.Add(new ContentEntry(this, EntryKind.Scene, path, section));
                break;
            case "template":
                Entries.Add(new ContentEntry(this, EntryKind.Template, path, section));
                break;
            case "asset":
                Entries.Add(new ContentEntry(this, EntryKind.Asset, path, section));
                break;
            case "templates":
                Entries.AddRange(
                    section.Items.Select(item => new ContentEntry(
                        this,
                        EntryKind.Template,
                        $"{path}/{item.Name}",
                        item
                    ))
                );
                break;
            case "assets":
                Entries.AddRange(
                    section.Items.Select(item => new ContentEntry(this, EntryKind.Asset, $"{path}/{item.Name}", item))
                );
                break;
            default:
                Report(section, "is not one of scene, template, templates, asset, assets");
                break;
        }
    }
}
