using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Opens the window and runs the engine in it, frame by frame, until it is closed.</summary>
public sealed class GameWindow
{
    /// <summary>Logged once the player can see a camera's view for the first time.</summary>
    internal const string FirstSceneMessage = "The first scene is on screen";

    /// <summary>A start that takes more frames than this is waiting for something, such as the player.</summary>
    private const int MaxLoadingFrames = 60;

    /// <summary>Seconds between two renderings of the loading screen.</summary>
    private const double LoadingDrawInterval = 0.25;

    private readonly WindowOptions _options;
    private readonly Action? _shown;
    private readonly InputReader _input = new();
    private readonly Stopwatch _clock = new();
    private readonly FramePacer _pacer = new();
    private FrameRenderer _renderer;
    private SoundPlayer _sound;
    private double _nextLoadingDraw;
    private bool _hasShownScene;
    private volatile bool _isStopped;
    private bool _wasInBackground;
    private bool _isVSyncOn;

    private GameWindow(WindowOptions options, Action? shown) => (_options, _shown) = (options, shown);

    private bool MustClose => _isStopped || Application.MustQuit;

    /// <summary>Start-up takes a number of frames behind a cover; pacing and rendering each would only delay it.</summary>
    private bool IsLoading => !_hasShownScene && _renderer.IsCovered && Time.FrameCount < MaxLoadingFrames;

    /// <summary>Whether the window is minimized or lost focus. One that never received focus, as may happen without a window
    /// manager, counts as focused in the window library.</summary>
    private static bool IsInBackground => Raylib.IsWindowMinimized() || !Raylib.IsWindowFocused();

    /// <summary>Runs until the window closes, and returns the process exit code.</summary>
    /// <param name="start">Called once the window is open.</param>
    /// <param name="prepare">Called on another thread while the window opens; it may use everything except
    /// rendering.</param>
    /// <param name="shown">Called once the player sees a camera's view for the first time.</param>
    public static int Run(WindowOptions options, Action start, Action? prepare = null, Action? shown = null)
    {
        if (Display.FindProblem() is { } problem)
        {
            Console.Error.WriteLine(problem);
            return 1;
        }
        return new GameWindow(options, shown).Run(start, prepare);
    }

    private int Run(Action start, Action? prepare)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, RequestClose);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, RequestClose);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, RequestClose);
        // Opening a window is slow and no engine code runs on this thread meanwhile, so preload in parallel.
        var preparing = prepare is null ? Task.CompletedTask : Task.Run(prepare);
        // The first access unpacks the font.
        _ = Task.Run(static () => UiFont.Atlas);
        Open();
        _renderer = new FrameRenderer(new UiRenderer());
        preparing.GetAwaiter().GetResult();
        UpdateScreenSize();
        _sound = new SoundPlayer();
        Runtime.Drawing += Draw;
        Camera.Painter = _renderer.Draw;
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
            Runtime.Drawing -= Draw;
            Camera.Painter = null;
            Application.Browser = null;
            Runtime.Drawing -= _sound.Play;
        }
        _sound.Dispose();
        Raylib.CloseWindow();
        return _renderer.HasFailedScreenshot ? 1 : 0;
    }

    private void Open()
    {
        RenderSettings.SampleCount = _options.Samples > 1 ? 4 : 1;
        // Without the second flag, each poll of a minimized window would block until the player does something.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow;
        if (RenderSettings.SampleCount > 1)
            flags |= ConfigFlags.Msaa4xHint;
        Raylib.SetConfigFlags(flags);
        Display.OpenWindow(_options.Width, _options.Height, _options.Title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.BeginDrawing();
        FrameRenderer.Clear(_options.Background);
        Raylib.EndDrawing();
        ReadCloseRequest();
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
            var screenshot = isLast ? _options.Screenshot : null;
            if (screenshot is not null)
                Screen.TakeScreenshot(screenshot);
            UpdateFocus();
            UpdateScreenSize();
            UpdateVSync();
            // The screenshot needs a frame in any case.
            if (Raylib.IsWindowMinimized() && screenshot is null)
                _sound.Hold();
            else
                Runtime.Frame((float)(now - last));
            last = now;
            ReadEvents();
            if (!IsLoading || Raylib.IsWindowMinimized())
                WaitUntil(
                    _pacer.Next(_clock.Elapsed.TotalSeconds, 1.0 / Math.Clamp(Application.TargetFrameRate, 1, 1000))
                );
        }
    }

    private void Draw()
    {
        if (_renderer.Draw(skipIfCovered: IsLoading && _clock.Elapsed.TotalSeconds < _nextLoadingDraw))
            _nextLoadingDraw = _clock.Elapsed.TotalSeconds + LoadingDrawInterval;
        if (_hasShownScene || _renderer.IsCovered || Camera.All.Count == 0)
            return;
        _hasShownScene = true;
        Log.Info(FirstSceneMessage);
        _shown?.Invoke();
    }

    private void RequestClose(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isStopped = true;
    }

    private static void UpdateScreenSize()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (width > 0 && height > 0 && (width != Screen.Width || height != Screen.Height))
            Screen.SetSize(width, height);
    }

    /// <summary>Pauses the game while the window is in the background.</summary>
    private void UpdateFocus()
    {
        if (IsInBackground == _wasInBackground)
            return;
        _wasInBackground = !_wasInBackground;
        if (_wasInBackground)
            Input.ReleaseAll();
        Runtime.Pause(_wasInBackground);
    }

    private void UpdateVSync()
    {
        if (_isVSyncOn == RenderSettings.VerticalSync)
            return;
        _isVSyncOn = RenderSettings.VerticalSync;
        if (_isVSyncOn)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        else
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    /// <summary>Call after every event poll, because the next one discards unread events.</summary>
    private void ReadEvents()
    {
        ReadCloseRequest();
        _input.Read(isInFront: !IsInBackground);
    }

    private void ReadCloseRequest()
    {
        if (Raylib.WindowShouldClose())
            _isStopped = true;
    }

    private void WaitUntil(double deadline)
    {
        while (true)
        {
            Raylib.PollInputEvents();
            ReadEvents();
            var remaining = deadline - _clock.Elapsed.TotalSeconds;
            if (remaining <= 0.0002)
                return;
            if (Raylib.IsWindowMinimized())
                Thread.Sleep(20);
            else if (remaining > 0.002)
                Thread.Sleep(1);
            else
                Thread.Yield();
        }
    }
}
