namespace Drevno;

/// <summary>Limits the frame rate to 60.</summary>
public sealed class FPSLimiter : Component
{
    internal const int FrameRate = 60;

    protected override void WhenStarted() => Application.TargetFrameRate = FrameRate;
}
