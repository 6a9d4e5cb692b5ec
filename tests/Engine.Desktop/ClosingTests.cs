using Raylib_cs;

namespace Tests;

[Trait("Needs", "Window")]
public sealed class ClosingTests : EngineTest
{
    /// <summary>Frames within which a window must react; the request reaches it through the display server.</summary>
    private const int MostFrames = 30;

    [Theory]
    [InlineData("Application/DataLoaded")] // While the game starts.
    [InlineData("LevelLoop/BeforeLoad")] // While a level loads.
    [InlineData("GameMode/Greeted")] // On the start page.
    [InlineData("GameMode/Started")] // In a level.
    public void Game_saves_and_closes_at_the_first_press_of_its_close_button(string moment)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The press is simulated on the X server.");
        _ = new GameRun();
        var frames = -1;
        GameRun.Channel(moment).Register(() => frames = Math.Max(frames, 0));
        var saver = new SceneObject("Saver").AddComponent<Saver>();
        Scenes.Keep(saver.SceneObject);

        Raylib.UnloadImage(TestWindow.Run(GameRun.Open, IsLate, seconds: 60));

        Assert.InRange(frames, 1, MostFrames);
        Assert.Equal("yes", new SaveStore("closing").GetText("Saved"));

        bool IsLate()
        {
            if (frames == 0)
                new ManagedWindow(TestWindow.Title).Close();
            return frames >= 0 && ++frames > MostFrames;
        }
    }

    private sealed class Saver : Component
    {
        protected override void WhenQuit()
        {
            var store = new SaveStore("closing");
            store.Set("Saved", "yes");
            store.Save();
        }
    }
}
