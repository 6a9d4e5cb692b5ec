/*
 * Checks the layering of the framework's source folders by joining two views of its types. The
 * source text tells which folder declares a type, and reflection over the assembly tells which
 * types it uses. Both sides meet on the reflection name of the outermost type, such as Foo`2, so
 * the names built from source must have exactly that form. A use that points to a higher folder
 * becomes one line of text, and the test passes when no such line is left.
 */
using System.IO;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tests;

public sealed partial class FolderTests : EngineTest
{
    /// <summary>Each may call those before it. All may call Contracts, which names types of the first two.</summary>
    private static readonly string[] BottomFirst =
    [
        "Foundation",
        "Variables",
        "Blackboards",
        "Fields",
        "Events",
        "Mains",
        "Flow",
        "Detection",
        "Ordyn",
        "UIPanelSystem",
        "Inventory",
        "UIStoreSystem",
        "Flowix",
    ];

    /// <summary>Names an actor to fields and blackboards, yet its value is the actor's own class.</summary>
    private static readonly Type[] KnownBelow = [typeof(ActorCVK)];

    [Fact]
    public void A_folder_of_the_framework_calls_only_those_before_it()
    {
        var folders = FoldersOfTypes();
        // With an empty map the query below would find nothing and the test would pass without
        // checking a type.
        Assert.NotEmpty(folders);
        var wrong =
            from user in typeof(MonoStateComponent).Assembly.GetTypes()
            let folder = folders.GetValueOrDefault(Outermost(user).Name)
            where folder is not null
            from used in TypeUses.Of(user).Select(Outermost).Distinct().Except(KnownBelow)
            let other = folders.GetValueOrDefault(used.Name)
            where used.Assembly == user.Assembly && other is not null && Height(other, 0) > Height(folder, 1)
            select $"{folder}: {Outermost(user).Name} calls {used.Name} in {other}";
        Assert.Empty(wrong.Distinct());
    }

    /// <summary>
    /// Contracts counts as 0 when used, so a folder at any index may call it, and as 1 when it is
    /// the user, so it reaches only Foundation (0) and Variables (1).
    /// </summary>
    private static int Height(string folder, int ofContracts) =>
        folder == "Contracts" ? ofContracts : Array.IndexOf(BottomFirst, folder);

    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    private static Dictionary<string, string> FoldersOfTypes([CallerFilePath] string here = "")
    {
        // The compiler fills in this file's own path, so the first ".." only drops the file name
        // and the other two leave tests/Vantor.
        var root = Path.GetFullPath(Path.Combine(here, "../../../src/Vantor"));
        var folders = new Dictionary<string, string>();
        foreach (var folder in BottomFirst.Append("Contracts"))
            if (Directory.Exists(Path.Combine(root, folder)))
                foreach (
                    var file in Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)
                )
                foreach (Match match in Declaration().Matches(File.ReadAllText(file)))
                    folders[NameInCode(match)] = folder;
        return folders;
    }

    /// <summary>
    /// Reflection marks generic types by their parameter count: "TKey, T" has one comma, which
    /// gives `2.
    /// </summary>
    private static string NameInCode(Match declaration)
    {
        var (name, parameters) = (declaration.Groups[1].Value, declaration.Groups[2].Value);
        return parameters == "" ? name : $"{name}`{parameters.Count(letter => letter == ',') + 1}";
    }

    /// <summary>
    /// The match must start at the beginning of a line, which leaves out indented nested types;
    /// Outermost maps those to their declaring type.
    /// </summary>
    [GeneratedRegex(
        @"^(?:public|internal)[\w ]* (?:class|struct|interface|enum|record|delegate [\w<>?]+) (\w+)(?:<([^>]+)>)?",
        RegexOptions.Multiline
    )]
    private static partial Regex Declaration();
}
