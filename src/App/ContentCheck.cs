namespace App;

/// <summary>Loads all content without a window and prints every mistake in it.</summary>
internal static class ContentCheck
{
    public static int Run()
    {
        var mistakes = Resources.Check();
        foreach (var mistake in mistakes)
            Console.WriteLine(mistake);
        Console.WriteLine($"{mistakes.Count} mistakes");
        return mistakes.Count == 0 ? 0 : 1;
    }
}
