namespace Bench;

/// <summary>Collects all results and prints them together at the end.</summary>
internal static class Table
{
    private const string Layout = "{0,-50} {1,9}   {2,-42} {3,9}  {4,6}  {5,7}  {6,5}";
    private static readonly List<string> Rows = [];
    private static readonly List<string> Notes = [];

    /// <summary>Times are in nanoseconds per operation. Pass bytes only where our code must not allocate.</summary>
    public static void Add(string ours, double time, string beside, double other, double? limit, long? bytes = null)
    {
        var ratio = time / other;
        Rows.Add(
            string.Format(
                Layout,
                ours,
                Show(time),
                beside,
                Show(other),
                ratio.ToString("F2"),
                $"{limit:0.##}" + (ratio > limit ? " !" : ""),
                bytes + (bytes > 0 ? " !" : "")
            )
        );
        Console.Write('.');
    }

    /// <summary>Adds a line below the table, for a result that is not a time.</summary>
    public static void Note(string text) => Notes.Add(text);

    public static void Note(string text, double value, double limit) =>
        Note($"{text}: {value:0.##} (at most {limit})" + (value > limit ? " !" : ""));

    public static void Print()
    {
        Console.WriteLine();
        Console.WriteLine(Layout, "what", "takes", "beside", "takes", "times", "at most", "bytes");
        foreach (var row in Rows.Concat(Notes))
            Console.WriteLine(row);
        Console.WriteLine("A ! marks what misses its goal.");
    }

    private static string Show(double nanoseconds) =>
        nanoseconds switch
        {
            < 1e3 => $"{nanoseconds:F1} ns",
            < 1e6 => $"{nanoseconds / 1e3:F1} µs",
            _ => $"{nanoseconds / 1e6:F1} ms",
        };
}
