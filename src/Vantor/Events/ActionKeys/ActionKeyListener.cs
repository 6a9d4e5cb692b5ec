namespace Vantor;

/// <summary>Answers each action key that it knows with an event of authored calls and added handlers.</summary>
public class ActionKeyListener : Component, IActionKeyInvokable
{
    [Serialized]
    private Dictionary<ActionKey, EngineEvent> _actionDictionary = [];

    public void Register(ActionKey key, Action callback)
    {
        if (!_actionDictionary.TryGetValue(key, out var answer))
            _actionDictionary.Add(key, answer = new());
        answer.AddListener(callback);
    }

    public void Unregister(ActionKey key, Action callback) =>
        _actionDictionary.GetValueOrDefault(key)?.RemoveListener(callback);

    /// <summary>An unknown key is ignored.</summary>
    public virtual void Invoke(ActionKey key) => _actionDictionary.GetValueOrDefault(key)?.Invoke();
}

public sealed class ActionKeyListenerCVK : CustomVariableKey<ActionKeyListener>;
