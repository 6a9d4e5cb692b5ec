/*
 * Checks how the text file of remote values is read and handed to the game. Launch writes the text
 * to the file before the start, after which a test reads a blackboard variable, the logged
 * warnings or the data provider. A bad line costs one warning and leaves the variables alone.
 */
using Game;

namespace Tests;

public sealed class RemoteValueTests : ServiceTest
{
    [Theory]
    [InlineData("interstitialStartLevel = 4", 4, null)]
    [InlineData("# comment\r\n\tinterstitialStartLevel=4.0\r\n", 4, null)]
    [InlineData("interstitialStartLevel = 2.5", 2, null)]
    [InlineData("interstitialStartLevel = TRUE", 1, null)]
    [InlineData("interstitialStartLevel =", 8, null)]
    [InlineData("interstitialStartLevel = abc", 8, "not a valid")]
    [InlineData("interstitialStartLevel = NaN", 8, "not a valid")]
    [InlineData("interstitialStartLevel = 1e99", 8, "not a valid")]
    [InlineData("blockGameplayWhenNoInternet = soon", 8, "not a valid")]
    [InlineData("nobodyReadsThis = 4", 8, "unknown")]
    [InlineData("\0\u0001 garbage\ninterstitialStartLevel = 5", 5, "Line 1")]
    public void File_sets_a_variable_or_is_logged_and_ignored(string file, int level, string? warning)
    {
        var warnings = new List<string>();
        // Recording has to begin before Launch, because the file is read during the start.
        Log.LineAdded += Record;
        Launch(file);
        Log.LineAdded -= Record;
        Assert.Equal(level, GameRun.Variable<intCVK, int>("Ads/MinimumLevel", "Ads/Blackboard").Value);
        if (warning is null)
            Assert.Empty(warnings);
        else
            Assert.Contains(warning, Assert.Single(warnings));

        void Record(LogLine line)
        {
            if (line.Level == LogLevel.Warning)
                warnings.Add(line.Text);
        }
    }

    [Fact]
    public void Provider_returns_the_type_default_until_the_service_has_started()
    {
        // Before the start even the caller's fallback of 7 is ignored and 0 comes back.
        Assert.Equal(0, new DirectQuellnetRemoteDataProvider().GetRemoteData("missing", 7));
        Launch();
        Assert.Equal(7, new DirectQuellnetRemoteDataProvider().GetRemoteData("missing", 7));
    }

    [Theory]
    [InlineData("007")]
    [InlineData("TRUE")]
    public void Text_arrives_as_it_was_written(string text)
    {
        Launch("version = " + text);
        Assert.Equal(text, new DirectQuellnetRemoteDataProvider().GetRemoteData("version", ""));
    }
}
