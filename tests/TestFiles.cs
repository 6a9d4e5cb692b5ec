using System.IO;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Keeps whatever tests save away from the player's own files.</summary>
internal static class TestFiles
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        var folder = Directory.CreateTempSubdirectory("mind-tests-").FullName;
        Application.DataPath = folder;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
    }
}
