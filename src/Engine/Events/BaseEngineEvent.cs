namespace Engine;

/// <summary>What events with and without argument share: the calls authored in content, and the handlers added in code.</summary>
public abstract class BaseEngineEvent<THandler>
    where THandler : Delegate
{
    [Serialized]
    private List<AuthoredCall> _calls = [];

    protected readonly CallbackList<THandler> Handlers = new();

    protected bool HasCalls => _calls.Count > 0;

    public void AddListener(THandler handler) => Handlers.Add(handler);

    /// <summary>Removes the latest equal handler.</summary>
    public void RemoveListener(THandler handler) => Handlers.Remove(handler);

    /// <summary>Drops the handlers added in code; authored calls stay.</summary>
    public void RemoveAllListeners() => Handlers.Clear();

    public void AddCall(AuthoredCall call) => _calls.Add(call);

    protected void RunCalls(object? carried = null, Type? carriedType = null)
    {
        for (var i = 0; i < _calls.Count; i++)
            _calls[i].Run(carried, carriedType);
    }

    protected static bool IsLive(THandler handler) => handler.Target is not EngineObject { IsDestroyed: true };
}
