using Game;

namespace Tests;

public sealed class DetectorGalleryTests : EngineTest
{
    /// <summary>The only place where most of these detectors are wired in content and meet moving bodies.</summary>
    [Fact]
    public void Every_detector_finds_something_and_loses_it_again()
    {
        TestFiles.Forget();
        RuntimeInitializer.Initialize();
        Scenes.Load("Galleries/Detectors");
        Clock.Run(1);
        var lamps = Scenes.FindComponents<DetectorLamp>();
        var (lit, cleared) = (new HashSet<DetectorLamp>(), new HashSet<DetectorLamp>());

        for (var i = 0; i < 200; i++)
        {
            Clock.Run(0.1f, 0.05f);
            lit.UnionWith(lamps.Where(lamp => lamp.Reading > 0));
            cleared.UnionWith(lit.Where(lamp => lamp.Reading == 0));
        }

        Assert.NotEmpty(lamps);
        Assert.Empty(lamps.Except(cleared).Select(lamp => lamp.Name));
    }
}
