/*
 * Checks that an ActionKeyListener answers just the keys in its authored dictionary, and that an
 * EngineEventListener follows one event at a time.
 */
namespace Tests;

public sealed class ActionKeyTests : EngineTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Action_listener_handles_only_known_keys_and_keeps_authored_calls_when_cloned()
    {
        var (open, close) = (new ActionKey(), new ActionKey());
        var relay = new SceneObject("Relay").AddComponent<ActionInvokable>();
        var opening = new EngineEvent();
        opening.AddCall(new(relay, "Invoke", close));
        var listener = new SceneObject("Door").AddComponent<ActionKeyListener>();
        Authored.With(listener, "_actionDictionary", new Dictionary<ActionKey, EngineEvent> { [open] = opening });
        relay.onInvoked += key => _calls.Add(key == close ? "close" : "other");

        // The dictionary has no entry for close, so both calls must pass without an effect or an
        // exception.
        listener.Unregister(close, OnAction);
        listener.Invoke(close);
        Assert.Empty(_calls);

        listener.Register(open, OnAction);
        listener.Invoke(open);
        Assert.Equal(["close", "answer"], _calls);

        // The clone keeps the authored call to the relay but not the callback registered at run
        // time, so it adds "close" and no second "answer".
        Instantiate(listener).Invoke(open);
        Assert.Equal(["close", "answer", "close"], _calls);
    }

    [Fact]
    public void Engine_event_listener_subscribes_to_one_event_at_a_time()
    {
        var (first, second) = (new EngineEvent(), new EngineEvent());
        var listener = new EngineEventListener();
        listener.Register(first);
        // Registering again drops the first event, so the two invocations below give one call.
        listener.Register(second);
        listener.onInvoked += OnAction;
        first.Invoke();
        second.Invoke();
        Assert.Single(_calls);

        listener.Unregister();
        first.Invoke();
        // Unregister leaves the onInvoked handler in place, so a new registration is enough to be
        // called again.
        listener.Register(second);
        second.Invoke();
        Assert.Equal(2, _calls.Count);
    }

    private void OnAction() => _calls.Add("answer");
}
