using System.IO;

namespace Tests;

/// <summary>Runs the application with its ads and analytics on an empty level.</summary>
public abstract class ServiceTest : EngineTest
{
    private GameRun _game;

    protected static string Events => EventLog.Text;

    public override void Dispose()
    {
        Services.Region = ConsentStatus.DoesNotApply;
        base.Dispose();
    }

    protected static IVariable<bool> Flag(string name) =>
        GameRun.Variable<boolCVK, bool>("Ads/" + name, "Ads/Blackboard");

    protected static void Run(float seconds) => Clock.Run(seconds, 1 / 60f);

    protected static void Request(string channel, string placement = "Test") =>
        Resources.Load<AdRequestSignalContainer>("Ads/" + channel)!.Raise(new AdRequestArgs { Placement = placement });

    /// <summary>Returns once a level runs and the ads have loaded.</summary>
    protected void Launch(string remoteValues = "")
    {
        _game = new GameRun("");
        File.WriteAllText(LocalRemoteValues.FilePath, remoteValues);
        _game.Start().RunUntil("Started");
        Run(2);
    }

    /// <summary>Ends the level and continues; returns whether an interstitial was shown, and closes it.</summary>
    protected bool FinishLevel(string result = "Won", AdEnding ending = AdEnding.Watched)
    {
        GameRun.Raise("LevelLoop/" + result);
        var sawAd = false;
        var starts = _game.Passed.Count(phase => phase == "Started");
        for (var frame = 0; frame < 600 && _game.Passed.Count(phase => phase == "Started") == starts; frame++)
        {
            Runtime.Frame(0.05f);
            sawAd |= Advertisement.Current is not null;
            Advertisement.Current?.End(ending);
        }
        Assert.Equal(starts + 1, _game.Passed.Count(phase => phase == "Started"));
        return sawAd;
    }
}
