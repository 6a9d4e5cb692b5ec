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
    /// <summary>Milliseconds before the last attempt to access a locked file.</summary>
    private const int MaxDelay = 160;

    private static readonly JsonSerializerOptions JsonOptions = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Files that exist but could not be read; writing them would destroy their contents.</summary>
    private static readonly HashSet<string> Unreadable = [];

    /// <summary>Files with something that could not be read; they are copied before they are overwritten.</summary>
    private static readonly HashSet<string> Damaged = [];

    /// <summary>The latest contents that are not written yet, one per file; the latest failure is last.</summary>
    private static readonly List<SaveStore> Unwritten = [];

    private static SaveStore? _settings;

    private readonly string _path;
    private readonly string[] _earlierPaths;
    private readonly Dictionary<string, string> _entries = [];
    private bool _isModified;

    static SaveStore() =>
        Runtime.OnReset(() =>
        {
            _settings = null;
            Create = CreateExclusively;
            Unreadable.Clear();
            Damaged.Clear();
            Unwritten.Clear();
        });

    /// <summary>Opens a file by name; a missing file is empty.</summary>
    /// <param name="earlier">The files that must be written before this one, by name.</param>
    public SaveStore(string file, params IEnumerable<string> earlier)
    {
        _path = PathOf(file);
        _earlierPaths = [.. earlier.Select(PathOf)];
        Read();
    }

    /// <summary>The player's preferences, stored separately from progress.</summary>
    public static SaveStore Settings => _settings ??= new SaveStore("settings");

    /// <summary>Creates the temporary file that then replaces the old one.</summary>
    internal static Func<string, FileStream> Create { get; set; } = CreateExclusively;

    /// <summary>Whether saving fails, now or for the whole run, against the player's expectation.</summary>
    public static bool IsFailing => IsFailingForGood || Unwritten.Count > 0;

    /// <summary>Whether saving fails until the game is started again.</summary>
    public static bool IsFailingForGood => DataFolder.IsUnavailable || Unreadable.Count > 0;

    private bool CanBeWritten => DataFolder.IsWritable && !Unreadable.Contains(_path);

    private bool MustWait =>
        Unreadable.Overlaps(_earlierPaths) || Unwritten.Exists(store => _earlierPaths.Contains(store._path));

    public static bool Exists(string file) => File.Exists(PathOf(file));

    public bool Has(string name) => _entries.ContainsKey(name);

    public string GetText(string name, string fallback = "") => _entries.GetValueOrDefault(name, fallback);

    public int GetInt(string name, int fallback = 0) =>
        int.TryParse(_entries.GetValueOrDefault(name), out var number) ? number : fallback;

    public void Set(string name, string text)
    {
        _isModified |= !_entries.TryGetValue(name, out var old) || old != text;
        _entries[name] = text;
    }

    public void Set(string name, int number) => Set(name, number.ToString());

    public void Remove(string name) => _isModified |= _entries.Remove(name);

    public void Clear()
    {
        _isModified = true;
        _entries.Clear();
    }

    /// <summary>Call when a value can't be read: the file will be copied before it is overwritten.</summary>
    public void MarkDamaged() => Damaged.Add(_path);

    /// <summary>Tries again to write the files that could not be written, up to the first that still can't.</summary>
    public static void Retry()
    {
        while (Unwritten.Find(static store => store.CanBeWritten && !store.MustWait) is { } next && next.Save()) { }
    }

    /// <summary>
    /// Writes the changes made so far, or leaves them to <see cref="Retry"/> while an earlier file is not written. A
    /// failure leaves the old file, and is logged unless the last attempt failed, too; an unreadable file is never
    /// replaced.
    /// </summary>
    public bool Save()
    {
        if (!CanBeWritten)
            return false;
        var hasFailedBefore = Unwritten.RemoveAll(store => store._path == _path) > 0;
        if (MustWait)
        {
            Unwritten.Add(this);
            return false;
        }
        if (!_isModified)
            return true;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            if (Damaged.Contains(_path))
                KeepCopy();
            Write(_path, Encoding.UTF8.GetBytes(Content()));
            _isModified = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!hasFailedBefore)
                Log.Error($"{_path} could not be written: {error.Message}");
            Unwritten.Add(this);
            return false;
        }
    }

    private static string PathOf(string file) => Path.Combine(Application.DataPath, file);

    private static void Write(string path, byte[] content)
    {
        var tempPath = path + ".new";
        using (var stream = Create(tempPath))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        Access(() => File.Move(tempPath, path, overwrite: true));
    }

    /// <summary>Retries for a moment, because a virus scanner or a backup tool may lock the file.</summary>
    private static void Access(Action action, int maxDelay = MaxDelay)
    {
        for (var delay = 10; ; delay *= 2)
        {
            try
            {
                action();
                return;
            }
            catch (Exception error)
                when (delay <= maxDelay && error is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(delay);
            }
        }
    }

    /// <summary>Earlier copies stay.</summary>
    private void KeepCopy()
    {
        var number = 1;
        while (File.Exists(CopyPath()))
            number++;
        if (File.Exists(_path))
        {
            Write(CopyPath(), File.ReadAllBytes(_path));
            Log.Warning($"{_path} could not be read completely, and was copied to {CopyPath()}");
        }
        Damaged.Remove(_path);

        string CopyPath() => $"{_path}.backup{number}";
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
            string[] lines = [];
            Access(() => lines = File.ReadAllLines(_path), maxDelay: Unreadable.Contains(_path) ? 0 : MaxDelay);
            foreach (var line in lines)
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
            MarkDamaged();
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
