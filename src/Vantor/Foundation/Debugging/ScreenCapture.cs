/*
 * Turns key presses seen in AfterFrameTick into a time freeze or a PNG file. The freeze keeps its
 * state between presses.
 */
using System.IO;

namespace Vantor;

/// <summary>Development tool: N freezes and resumes time, and Space saves a screenshot.</summary>
public sealed class ScreenCapture : Component, IAfterFrameTick
{
    private bool _isTimeFrozen;
    private float _prevTimeScale;

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        // Time.Scale is global and would otherwise stay at 0 with this component no longer there
        // to restore it.
        if (_isTimeFrozen)
            ToggleTimeFreeze();
    }

    public static string GetFilename(int width, int height) =>
        $"{Application.DataPath.Replace("/Assets", "")}/Screenshots/screen_{width}x{height}_{Time.FrameCount}_Qz.png";

    public void AfterFrameTick()
    {
        if (Input.WasPressed(Key.N))
            ToggleTimeFreeze();
        if (Input.WasPressed(Key.Space))
            Screenshot();
    }

    public void Screenshot()
    {
        var file = GetFilename(Screen.Width, Screen.Height);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Screen.TakeScreenshot(file);
        Log.Info(file, this);
    }

    private void ToggleTimeFreeze()
    {
        // Saved only when freezing: a scale of 0.5 becomes 0, and the next press brings back 0.5.
        if (!_isTimeFrozen)
            _prevTimeScale = Time.Scale;
        Time.Scale = _isTimeFrozen ? _prevTimeScale : 0;
        _isTimeFrozen = !_isTimeFrozen;
    }
}
