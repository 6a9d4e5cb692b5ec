using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Opens the window and runs the engine in it, frame by frame, until it is closed.</summary>
public sealed class GameWindow
{
    private readonly WindowOptions _options;
    private readonly InputReader _input = new();
    private readonly Stopwatch _clock = new();
    private SoundPlayer _sound;
    private volatile bool _isStopped;
    private bool _hadKeyboard;
    private bool _isAway;
    private bool _isSynced;

    private GameWindow(WindowOptions options) => _options = options;

    private bool MustClose => _isStopped || Application.MustQuit || Raylib.WindowShouldClose();

    /// <summary>Runs until the window closes, and returns the process's exit code.</summary>
    /// <param name="start">Called once the window is open.</param>
    /// <param name="prepare">Called while the window opens, on another thread: there is no picture yet, all else can be used.</param>
    public static int Run(WindowOptions options, Action start, Action? prepare = null)
    {
        if (!Display.IsThere())
        {
            Console.Error.WriteLine("The game needs a display, and there is none.");
            return 1;
        }
        return new GameWindow(options).Run(start, prepare);
    }

    private int Run(Action start, Action? prepare)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseSoon);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseSoon);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseSoon);
        Open(prepare);
        var renderer = new FrameRenderer();
        renderer.Overlays.AddRange(_options.Overlays.Select(make => make()));
        _sound = new SoundPlayer();
        Runtime.Drawing += renderer.Draw;
        Camera.Painter = renderer.Draw;
        Runtime.Drawing += _sound.Play;
        Application.Browser = Raylib.OpenURL;
        try
        {
            start();
            Loop();
            Runtime.Quit();
        }
        finally
        {
            Runtime.Drawing -= renderer.Draw;
            Camera.Painter = null;
            Runtime.Drawing -= _sound.Play;
        }
        _sound.Dispose();
        Raylib.CloseWindow();
        return renderer.HasFailedScreenshot ? 1 : 0;
    }

    private void Open(Action? prepare)
    {
        RenderSettings.SampleCount = _options.Samples > 1 ? 4 : 1;
        var flags = ConfigFlags.ResizableWindow;
        if (RenderSettings.SampleCount > 1)
            flags |= ConfigFlags.Msaa4xHint;
        Raylib.SetConfigFlags(flags);
        // The system takes its time for a window, and nothing of the engine runs here until it is there.
        var preparing = prepare is null ? Task.CompletedTask : Task.Run(prepare);
        Display.OpenWindow(_options.Width, _options.Height, _options.Title);
        Clear();
        preparing.GetAwaiter().GetResult();
        Raylib.SetExitKey(KeyboardKey.Null);
        FitScreen();
    }

    private void Clear()
    {
        var color = _options.Background.ToVector() * 255;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(new((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)255));
        Raylib.EndDrawing();
    }

    private void Loop()
    {
        _clock.Start();
        var last = 0.0;
        var isLast = false;
        while (!isLast)
        {
            var now = _clock.Elapsed.TotalSeconds;
            isLast = MustClose || now >= _options.Seconds;
            if (isLast && _options.Screenshot is { } file)
                Screen.TakeScreenshot(file);
            _input.Read();
            NoticeAbsence();
            FitScreen();
            FollowSync();
            if (!Raylib.IsWindowMinimized())
                Runtime.Frame((float)(now - last));
            last = now;
            WaitUntil(now + 1.0 / Math.Clamp(Application.TargetFrameRate, 1, 1000));
        }
    }

    private void CloseSoon(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isStopped = true;
    }

    private static void FitScreen()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (width > 0 && height > 0 && (width != Screen.Width || height != Screen.Height))
            Screen.SetSize(width, height);
    }

    /// <summary>Pauses the game while the window is minimised or another one has taken the keyboard from it.</summary>
    private void NoticeAbsence()
    {
        var hasKeyboard = (bool)Raylib.IsWindowFocused();
        _hadKeyboard |= hasKeyboard;
        // Where no program manages the windows, none may ever be given the keyboard.
        var isAway = Raylib.IsWindowMinimized() || _hadKeyboard && !hasKeyboard;
        if (isAway == _isAway)
            return;
        _isAway = isAway;
        if (isAway)
            Input.ReleaseAll();
        if (Raylib.IsWindowMinimized())
            _sound.Hold();
        Runtime.Pause(isAway);
    }

    private void FollowSync()
    {
        if (_isSynced == RenderSettings.VerticalSync)
            return;
        _isSynced = RenderSettings.VerticalSync;
        if (_isSynced)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    /// <summary>Reads input while it waits; each look for events forgets those that were not read.</summary>
    private void WaitUntil(double due)
    {
        _input.Read();
        while (due - _clock.Elapsed.TotalSeconds is > 0.0002 and var left)
        {
            if (left > 0.002)
                Thread.Sleep(1);
            else
                Thread.Yield();
            Raylib.PollInputEvents();
            _input.Read();
        }
    }
}
