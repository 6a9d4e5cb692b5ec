namespace Vantor;

/// <summary>A value of a data set that tells its changes, with the data set's main, the old value and the new one.</summary>
public sealed class MainValue<T>(T value = default!)
{
    private readonly CallbackList<Action<IMainBehaviour, T, T>> _changed = new();

    public event Action<IMainBehaviour, T, T> Changed
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public T Value { get; private set; } = value;

    public void Set(IMainBehaviour main, T value)
    {
        var old = Value;
        Value = value;
        if (EqualityComparer<T>.Default.Equals(old, value))
            return;
        foreach (var handler in _changed)
            handler(main, old, value);
    }
}
