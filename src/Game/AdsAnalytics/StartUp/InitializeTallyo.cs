namespace Game;

/// <summary>The second analytics service has no work on this platform and never finishes, so keep the step disabled.</summary>
public sealed class InitializeTallyo : InitializeProcess
{
    [Serialized]
    private bool _iosEnabled;

    [Serialized]
    private bool _useTallyoTrackingRequest = true;

    [Serialized]
    private MetriconSOATTListener? _attListener;

    protected override void OnProcess() { }
}
