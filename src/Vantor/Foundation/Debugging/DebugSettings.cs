namespace Vantor;

/// <summary>Loaded from the resource "DebugSettings"; without one, diagnostic lines stay off.</summary>
public sealed class DebugSettings : DataAsset
{
    [Serialized]
    private bool _normalLogsEnabled = true;

    public bool NormalLogsEnabled => _normalLogsEnabled;
}
