namespace Engine;

/// <summary>
/// The base of events with and without an argument: holds calls authored in content and handlers added in code.
/// </summary>
public abstract class BaseEngineEvent<THandler> : IValidatedContent
    where THandler : Delegate
{
    [Serialized]
    private List<AuthoredCall> _calls = [];

    protected readonly CallbackList<THandler> Handlers = new();

    protected bool HasCalls => _calls.Count > 0;

    public void AddListener(THandler handler) => Handlers.Add(handler);

    /// <summary>Removes the most recently added equal handler.</summary>
    public void RemoveListener(THandler handler) => Handlers.Remove(handler);

    public void AddCall(AuthoredCall call) => _calls.Add(call);

    IEnumerable<ContentError> IValidatedContent.Validate() =>
        _calls
            .Select(static call => call.FindError(typeof(THandler).GetGenericArguments().FirstOrDefault()))
            .OfType<ContentError>();

    protected void RunCalls(object? argument = null, Type? argumentType = null)
    {
        for (var i = 0; i < _calls.Count; i++)
            _calls[i].Run(argument, argumentType);
    }

    protected static bool IsLive(THandler handler) => handler.Target is not EngineObject { IsDestroyed: true };
}
