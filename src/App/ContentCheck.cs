namespace App;

/// <summary>Loads all content without a window and prints every error in it.</summary>
internal static class ContentCheck
{
    public static int Run()
    {
        var errors = Resources.Check();
        foreach (var error in errors)
            Console.WriteLine(error);
        Console.WriteLine($"{errors.Count} errors");
        return errors.Count == 0 ? 0 : 1;
    }
}
