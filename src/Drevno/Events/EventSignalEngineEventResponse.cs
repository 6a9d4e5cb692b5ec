/*
 * Registers each response with its channel on enabling and unregisters it on disabling.
 */
using Vantor;

namespace Drevno;

/// <summary>Runs authored calls when channels are raised, while it is enabled.</summary>
public sealed class EventSignalEngineEventResponse : Component
{
    [Serialized]
    private EventSignalDic _signals = [];

    protected override void WhenEnabled()
    {
        foreach (var (channel, response) in _signals)
            channel.Register(response.Invoke);
    }

    protected override void WhenDisabled()
    {
        // Walks the same map as WhenEnabled, so an entry removed in between would leave its
        // response registered.
        foreach (var (channel, response) in _signals)
            channel.Unregister(response.Invoke);
    }

    public sealed class EventSignalDic : EngineSerializedDictionary<EventSignalContainer, EngineEvent>;
}
