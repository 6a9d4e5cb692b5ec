namespace App;

/// <summary>Puts engine, framework and game together and runs them.</summary>
internal static class Program
{
    private static int Main() => 0;
}
