namespace Vantor;

/// <summary>Forwards every action key to subscribers in code.</summary>
public class ActionInvokable : Component, IActionKeyInvokable
{
    private readonly CallbackList<Action<ActionKey>> _invoked = new();

    public event Action<ActionKey> onInvoked
    {
        add => _invoked.Add(value);
        remove => _invoked.Remove(value);
    }

    public virtual void Invoke(ActionKey key) => _invoked.Raise(key);
}
