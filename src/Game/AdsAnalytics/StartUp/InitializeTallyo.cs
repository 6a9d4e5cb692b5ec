using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>The second analytics service has no work on this platform and never finishes, so keep the step disabled.</summary>
public sealed class InitializeTallyo : InitializeProcess
{
    [Serialized, SuppressMessage("Style", "IDE0051")]
    private bool _iosEnabled;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private bool _useTallyoTrackingRequest = true;

    [Serialized, SuppressMessage("Style", "IDE0051")]
    private MetriconSOATTListener? _attListener;

    protected override void OnProcess() { }
}
