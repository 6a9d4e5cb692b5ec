using System.IO;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Redirects everything that tests save to a temporary folder, away from the player's files.</summary>
internal static class TestFiles
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        var folder = Directory.CreateTempSubdirectory("mind-tests-").FullName;
        Application.DataPath = folder;
        // No consent dialog covers the screen unless a test asks for one.
        Services.Region = ConsentStatus.DoesNotApply;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }

    /// <summary>Resets the runtime as a crash would: the files stay as they are now.</summary>
    internal static void KillGame()
    {
        var files = Read();
        Runtime.Reset();
        Restore(files);
    }

    /// <summary>The content of each saved file.</summary>
    internal static Dictionary<string, byte[]> Read() =>
        Directory.GetFiles(Application.DataPath).ToDictionary(file => file, File.ReadAllBytes);

    /// <summary>Replaces all saved files.</summary>
    internal static void Restore(Dictionary<string, byte[]> files)
    {
        Forget();
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
    }

    /// <summary>Deletes all saved files.</summary>
    internal static void Forget()
    {
        Directory.Delete(Application.DataPath, recursive: true);
        Directory.CreateDirectory(Application.DataPath);
    }
}
