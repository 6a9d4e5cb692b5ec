namespace Vantor;

/// <summary>
/// References a channel for save requests. It does not subscribe, because blackboards save themselves.
/// </summary>
public sealed class BlackboardSaveLoadHandler : Component
{
    [Serialized]
    private EventSignalContainer? _customSaveDataEvent;

    public EventSignalContainer? CustomSaveDataEvent => _customSaveDataEvent;

    public void SaveData() { }
}
