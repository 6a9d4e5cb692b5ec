/*
 * Serves named texts from a dictionary that is filled from a file on first use. Names, GetText and
 * Set go through Values, which keeps what Read returned, so later edits to the file are not seen.
 * A missing, oversized or unreadable file gives an empty dictionary.
 */
using System.IO;

namespace Engine;

/// <summary>Reads remote values from a text file in the data folder, one "name = value" per line.</summary>
public sealed class LocalRemoteValues : IRemoteValues
{
    private const int MaxFileBytes = 64 * 1024;
    private Dictionary<string, string>? _values;

    public static string FilePath => Path.Combine(Application.DataPath, "remote-values.txt");

    public IEnumerable<string> Names => Values.Keys;

    private Dictionary<string, string> Values => _values ??= Read();

    public string GetText(string name, string fallback = "") => Values.GetValueOrDefault(name, fallback);

    /// <summary>
    /// Changes memory only. Going through Values loads the file first, so a later read can't
    /// overwrite the new text.
    /// </summary>
    public void Set(string name, string text) => Values[name] = text;

    private static Dictionary<string, string> Read()
    {
        var values = new Dictionary<string, string>();
        var lines = ReadLines();
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line.Length == 0 || line[0] == '#')
                continue;
            // Only the first '=' splits: "a = b=c" gives "a" the value "b=c". A value may be
            // empty, a name may not, and the last of several equal names wins.
            if (
                line.Split('=', 2, StringSplitOptions.TrimEntries) is [{ Length: > 0 } name, var value]
                && !line.Any(char.IsControl)
            )
                values[name] = value;
            else
                Log.Warning($"Line {i + 1} of the remote values is not of the form \"name = value\" and is ignored");
        }
        return values;
    }

    private static string[] ReadLines()
    {
        try
        {
            var file = new FileInfo(FilePath);
            if (!file.Exists)
                return [];
            // Tabs become spaces to pass Read's check for control characters; Trim there removes
            // the '\r' of Windows line ends.
            if (file.Length <= MaxFileBytes)
                return File.ReadAllText(FilePath).Replace('\t', ' ').Split('\n');
            Log.Warning($"The remote values are ignored: the file is larger than {MaxFileBytes} bytes");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The remote values could not be read: {error.Message}");
        }
        return [];
    }
}
