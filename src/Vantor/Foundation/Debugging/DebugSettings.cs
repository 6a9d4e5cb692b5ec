namespace Vantor;

/// <summary>Loaded from the resource "DebugSettings". Without it, diagnostic logging is off.</summary>
public sealed class DebugSettings : DataAsset
{
    [Serialized]
    private bool _normalLogsEnabled = true;

    public bool NormalLogsEnabled => _normalLogsEnabled;
}
