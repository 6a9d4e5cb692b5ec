using System.IO;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Mono.Cecil;

namespace Tests;

public sealed partial class FolderTests : EngineTest
{
    /// <summary>Every folder may use it, and it may reference types of the first two folders.</summary>
    private const string Contracts = "Contracts";

    /// <summary>Fields and blackboards refer to an actor by this key, whose value is the actor's own class.</summary>
    private const string AllowedUpwardReference = nameof(ActorCVK);

    [Theory]
    [InlineData(
        "Vantor",
        "Foundation Variables Blackboards Fields Events Mains Flow Detection Ordyn UIPanelSystem Inventory UIStoreSystem Flowix"
    )]
    [InlineData("Game", "Data Core Mind Combat Abilities Mechanics EconomyUI AdsAnalytics DebugTools")]
    public void Folder_uses_only_the_folders_before_it(string project, string bottomFirst)
    {
        var order = bottomFirst.Split(' ');
        var folders = FoldersOfTypes(project);
        Assert.Empty(folders.Values.Except([.. order, Contracts]));
        using var module = ModuleDefinition.ReadModule(Path.Combine(AppContext.BaseDirectory, project + ".dll"));
        var violations =
            from user in module.Types
            let folder = folders.GetValueOrDefault(user.Name)
            where folder is not null
            from used in TypeUses.Of(user)
            where used.Scope == module && used.Name != AllowedUpwardReference
            let other = folders.GetValueOrDefault(used.Name)
            where other is not null && Height(other, ofContracts: 0) > Height(folder, ofContracts: 1)
            select $"{folder}: {user.Name} uses {used.Name} in {other}";
        var report = string.Join('\n', violations.Distinct());
        Assert.True(report.Length == 0, report);

        int Height(string folder, int ofContracts) => folder == Contracts ? ofContracts : Array.IndexOf(order, folder);
    }

    /// <summary>Otherwise a search of the content would find what only the exhibits use.</summary>
    [Fact]
    public void Neither_the_code_nor_the_content_of_the_game_refers_to_galleries()
    {
        var exhibits = Path.Combine(Resources.Folder, "Galleries") + Path.DirectorySeparatorChar;
        var references =
            from file in Directory
                .EnumerateFiles(Resources.Folder, "*.json", SearchOption.AllDirectories)
                .Concat(Directory.EnumerateFiles(Source(), "*.cs", SearchOption.AllDirectories))
            where !file.StartsWith(exhibits, StringComparison.Ordinal)
            from line in File.ReadLines(file)
            where GalleryReference().IsMatch(line)
            select $"{file}: {line.Trim()}";
        var report = string.Join('\n', references);
        Assert.True(report.Length == 0, report);
    }

    private static string Source([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "../../../src"));

    private static Dictionary<string, string> FoldersOfTypes(string project)
    {
        var folders = new Dictionary<string, string>();
        foreach (var folder in new DirectoryInfo(Path.Combine(Source(), project)).GetDirectories())
            if (folder.Name is not ("bin" or "obj"))
                foreach (var file in folder.GetFiles("*.cs", SearchOption.AllDirectories))
                foreach (Match match in Declaration().Matches(File.ReadAllText(file.FullName)))
                    folders[NameInCode(match)] = folder.Name;
        Assert.NotEmpty(folders);
        return folders;
    }

    private static string NameInCode(Match declaration)
    {
        var (name, parameters) = (declaration.Groups[1].Value, declaration.Groups[2].Value);
        return parameters == "" ? name : $"{name}`{parameters.Count(character => character == ',') + 1}";
    }

    /// <summary>A name within quotes, alone or behind a variable's key; a comment may name an exhibit.</summary>
    [GeneratedRegex("[\"@]Galleries\\b")]
    private static partial Regex GalleryReference();

    [GeneratedRegex(
        @"^(?:public|internal)[\w ]* (?:class|struct|interface|enum|record|delegate [\w<>?]+) (\w+)(?:<([^>]+)>)?",
        RegexOptions.Multiline
    )]
    private static partial Regex Declaration();
}
