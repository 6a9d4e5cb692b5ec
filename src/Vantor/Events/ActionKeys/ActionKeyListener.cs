namespace Vantor;

/// <summary>Maps action keys to events, which can have authored calls and handlers added in code.</summary>
public class ActionKeyListener : Component, IActionKeyInvokable
{
    [Serialized]
    private Dictionary<ActionKey, EngineEvent> _actionDictionary = [];

    public void Register(ActionKey key, Action callback)
    {
        if (!_actionDictionary.TryGetValue(key, out var action))
            _actionDictionary.Add(key, action = new());
        action.AddListener(callback);
    }

    public void Unregister(ActionKey key, Action callback) =>
        _actionDictionary.GetValueOrDefault(key)?.RemoveListener(callback);

    /// <summary>Unknown keys are ignored.</summary>
    public virtual void Invoke(ActionKey key) => _actionDictionary.GetValueOrDefault(key)?.Invoke();
}

public sealed class ActionKeyListenerCVK : CustomVariableKey<ActionKeyListener>;
