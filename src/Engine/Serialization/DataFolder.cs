using System.IO;
using System.Threading;

namespace Engine;

/// <summary>
/// The write lock on <see cref="Application.DataPath"/>, held by one running instance of the game at a time.
/// </summary>
public static class DataFolder
{
    private static FileStream? _lock;

    static DataFolder() => Runtime.OnReset(Release);

    /// <summary>False for the whole run after <see cref="Protect"/> or a failed <see cref="Claim"/>.</summary>
    public static bool IsWritable { get; private set; } = true;

    /// <summary>Whether <see cref="Claim"/> failed.</summary>
    public static bool IsUnavailable { get; private set; }

    /// <summary>Whether it failed because another copy of the game is running.</summary>
    public static bool IsTaken { get; private set; }

    /// <summary>
    /// Call before reading any file, so that no other instance modifies the files meanwhile. Waits a second for one that
    /// has just been closed and is still saving. A failure is logged.
    /// </summary>
    public static void Claim()
    {
        var path = Path.Combine(Application.DataPath, "lock");
        try
        {
            Directory.CreateDirectory(Application.DataPath);
            _lock = Open(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            (IsWritable, IsUnavailable) = (false, true);
            IsTaken = IsLocked(path);
            var reason = IsTaken ? "another copy of the game is running" : error.Message;
            Log.Warning($"Progress can't be saved in {Application.DataPath}: {reason}");
        }
    }

    /// <summary>Call instead of <see cref="Claim"/> to read the files but never write them.</summary>
    public static void Protect() => IsWritable = false;

    private static FileStream Open(string path)
    {
        for (var delay = 10; ; delay *= 2)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (delay < 1000)
            {
                Thread.Sleep(delay);
            }
        }
    }

    /// <summary>Another instance's lock prevents reading, too; a read-only disk does not.</summary>
    private static bool IsLocked(string path)
    {
        try
        {
            File.OpenRead(path).Dispose();
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is IOException && File.Exists(path);
        }
    }

    private static void Release()
    {
        _lock?.Dispose();
        (_lock, IsWritable, IsUnavailable, IsTaken) = (null, true, false, false);
    }
}
