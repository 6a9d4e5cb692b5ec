using System.IO;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Threading;

namespace Engine;

/// <summary>
/// A key-value file of strings and integers in the data folder. Saving is atomic: after a crash, the next start finds
/// either the old file or the new one.
/// </summary>
public sealed class SaveStore
{
    private static readonly JsonSerializerOptions JsonOptions = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Files that exist but could not be read; writing them would destroy their contents.</summary>
    private static readonly HashSet<string> Unreadable = [];

    private static SaveStore? _settings;

    private readonly string _path;
    private readonly Dictionary<string, string> _entries = [];

    static SaveStore() =>
        Runtime.OnReset(() =>
        {
            _settings = null;
            Create = CreateExclusively;
            Unreadable.Clear();
        });

    /// <summary>Opens a file by name; a missing file is empty.</summary>
    public SaveStore(string file)
    {
        _path = Path.Combine(Application.DataPath, file);
        Read();
    }

    /// <summary>The player's preferences, stored separately from progress.</summary>
    public static SaveStore Settings => _settings ??= new SaveStore("settings");

    /// <summary>Creates the temporary file that then replaces the old one.</summary>
    internal static Func<string, FileStream> Create { get; set; } = CreateExclusively;

    public static bool Exists(string file) => File.Exists(Path.Combine(Application.DataPath, file));

    public bool Has(string name) => _entries.ContainsKey(name);

    public string GetText(string name, string fallback = "") => _entries.GetValueOrDefault(name, fallback);

    public int GetInt(string name, int fallback = 0) =>
        int.TryParse(_entries.GetValueOrDefault(name), out var number) ? number : fallback;

    public void Set(string name, string text) => _entries[name] = text;

    public void Set(string name, int number) => _entries[name] = number.ToString();

    public void Remove(string name) => _entries.Remove(name);

    public void Clear() => _entries.Clear();

    /// <summary>Writes everything set so far. A failure is logged and leaves the old file; an unreadable file is never replaced.</summary>
    public bool Save()
    {
        if (!DataFolder.IsWritable || Unreadable.Contains(_path))
            return false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            var tempPath = _path + ".new";
            using (var stream = Create(tempPath))
            {
                stream.Write(Encoding.UTF8.GetBytes(Content()));
                stream.Flush(flushToDisk: true);
            }
            Replace(tempPath);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{_path} could not be written: {error.Message}");
            return false;
        }
    }

    /// <summary>On some systems this fails while a virus scanner or a backup tool reads the old file, so it is retried.</summary>
    private void Replace(string tempPath)
    {
        for (var delay = 10; ; delay *= 2)
        {
            try
            {
                File.Move(tempPath, _path, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && delay < 200)
            {
                Thread.Sleep(delay);
            }
        }
    }

    /// <summary>One entry per line, so that a corrupt line doesn't affect the others.</summary>
    private string Content() =>
        "{\n" + string.Join(",\n", _entries.Select(entry => $"{Quoted(entry.Key)}: {Quoted(entry.Value)}")) + "\n}\n";

    private void Read()
    {
        try
        {
            // Checked first only to avoid an exception per file on the first launch.
            if (Directory.Exists(Application.DataPath) && !Path.Exists(_path))
                return;
            foreach (var line in File.ReadLines(_path))
                if (line is not ("{" or "}"))
                    ReadEntry(line);
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException) { }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (Unreadable.Add(_path) && DataFolder.IsWritable)
                Log.Error($"{_path} could not be read, and will not be written in this run: {error.Message}");
        }
    }

    private void ReadEntry(string line)
    {
        try
        {
            using var entry = JsonDocument.Parse("{" + line.TrimEnd(',') + "}");
            foreach (var property in entry.RootElement.EnumerateObject())
                _entries[property.Name] = property.Value.GetString() ?? "";
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warning($"{_path}: a corrupt entry was skipped");
        }
    }

    /// <summary>A leftover file or symbolic link at the path is removed, never followed.</summary>
    private static FileStream CreateExclusively(string path)
    {
        File.Delete(path);
        return new FileStream(path, FileMode.CreateNew, FileAccess.Write);
    }

    private static string Quoted(string text) => JsonSerializer.Serialize(text, JsonOptions);
}
