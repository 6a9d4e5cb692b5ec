namespace Vantor;

public interface IUnitVariableKeeper
{
    void InitializeIfNot();

    void ResetVariables();

    void Set<T>(CustomVariableKey<T> key, T value);

    T Get<T>(CustomVariableKey<T> key);

    Vector3 Get(Vector2CVK key);
}

/// <summary>Plain values by variable key, filled by installers: nothing observes them.</summary>
public class UnitVariableKeeper : Component, IUnitVariableKeeper
{
    [Serialized]
    private List<UnitVariableInstaller> _variableInstallers = [];

    private readonly Dictionary<CustomVariableKey, object?> _values = [];
    private bool _isInitialized;

    public void InitializeIfNot()
    {
        if (_isInitialized)
            return;
        ResetVariables();
        _isInitialized = true;
    }

    /// <summary>Lets the installers write their values anew; all others stay.</summary>
    public void ResetVariables()
    {
        foreach (var installer in _variableInstallers)
            installer.Install(this);
    }

    public void Set<T>(CustomVariableKey<T> key, T value) => _values[key] = value;

    /// <summary>The type's default for a key that was never set, with an error.</summary>
    public T Get<T>(CustomVariableKey<T> key)
    {
        if (_values.TryGetValue(key, out var value))
            return (T)value!;
        Log.Error($"{Name} keeps no value for {key.ID}", this);
        return default!;
    }

    /// <summary>With z 0.</summary>
    public Vector3 Get(Vector2CVK key) => new(Get<Vector2>(key), 0);
}

public abstract class UnitVariableInstaller : Component
{
    public abstract void Install(UnitVariableKeeper keeper);
}
