using System.IO;

namespace Vantor;

/// <summary>Development tool: N freezes and resumes time, and Space saves a screenshot.</summary>
public sealed class ScreenCapture : Component, IAfterFrameTick
{
    private bool _stoppedTime;
    private float _prevTimeScale;

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (_stoppedTime)
            SwitchTime();
    }

    public static string GetFilename(int width, int height) =>
        $"{Application.DataPath.Replace("/Assets", "")}/Screenshots/screen_{width}x{height}_{Time.FrameCount}_Qz.png";

    public void AfterFrameTick()
    {
        if (Input.WasPressed(Key.N))
            SwitchTime();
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

    private void SwitchTime()
    {
        if (!_stoppedTime)
            _prevTimeScale = Time.Scale;
        Time.Scale = _stoppedTime ? _prevTimeScale : 0;
        _stoppedTime = !_stoppedTime;
    }
}
