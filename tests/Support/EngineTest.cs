namespace Tests;

/// <summary>Starts each test in a reset runtime, and fails it on any error line that it did not expect.</summary>
public abstract class EngineTest : IDisposable
{
    private static readonly List<string> Unexpected = [];

    static EngineTest() =>
        Log.LineAdded += line =>
        {
            if (line.Level == LogLevel.Error)
                lock (Unexpected)
                    Unexpected.Add(line.Text);
        };

    protected EngineTest()
    {
        Runtime.Reset();
        Unexpected.Clear();
    }

    public virtual void Dispose()
    {
        if (Unexpected.Count > 0)
            Assert.Fail(
                $"{Unexpected.Count} unexpected error lines:\n{string.Join('\n', Unexpected.Distinct().Take(5))}"
            );
    }

    /// <summary>Declares all errors logged so far as expected, and returns them for the test to assert on.</summary>
    protected static string[] ExpectedErrors()
    {
        Unexpected.Clear();
        return [.. Log.Errors];
    }

    /// <summary>Asserts that an error containing the text was logged, and declares every such line as expected.</summary>
    protected static void ExpectError(string text) =>
        Assert.True(Unexpected.RemoveAll(error => error.Contains(text)) > 0, $"No error line contains \"{text}\".");
}
