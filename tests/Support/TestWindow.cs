using System.IO;
using Engine.Desktop;
using Raylib_cs;
using Image = Raylib_cs.Image;

namespace Tests;

/// <summary>A real window that closes by itself.</summary>
internal static class TestWindow
{
    public const string Title = "test";

    /// <summary>Runs the window and returns a screenshot of its last frame.</summary>
    /// <param name="isDone">When to close; defaults to a few frames.</param>
    public static Image Run(Action start, Func<bool>? isDone = null, Action? prepare = null, float seconds = 20)
    {
        var options = new WindowOptions(Title)
        {
            Width = 640,
            Height = 360,
            Seconds = seconds,
            Screenshot = Path.Combine(Application.DataPath, "window.png"),
        };
        File.Delete(options.Screenshot);
        Assert.Equal(0, GameWindow.Run(options, Start, prepare));
        Assert.Empty(Log.Errors);
        return Raylib.LoadImage(options.Screenshot);

        void Start()
        {
            start();
            var end = new SceneObject("End").AddComponent<End>();
            end.IsOver = isDone ?? (static () => Time.FrameCount > 12);
            Scenes.Keep(end.SceneObject);
        }
    }

    private sealed class End : Component, IFrameTick
    {
        public Func<bool> IsOver;

        public void FrameTick()
        {
            if (IsOver())
                Application.Quit();
        }
    }
}
