namespace Vantor;

/// <summary>Names a channel for saving on request. Nothing listens to it: blackboards save by themselves.</summary>
public sealed class BlackboardSaveLoadHandler : Component
{
    [Serialized]
    private EventSignalContainer? _customSaveDataEvent;

    public EventSignalContainer? CustomSaveDataEvent => _customSaveDataEvent;

    public void SaveData() { }
}
