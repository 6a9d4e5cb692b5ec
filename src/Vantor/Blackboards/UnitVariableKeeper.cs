namespace Vantor;

public interface IUnitVariableKeeper
{
    void InitializeIfNot();

    void ResetVariables();

    void Set<T>(CustomVariableKey<T> key, T value);

    T Get<T>(CustomVariableKey<T> key);

    Vector3 Get(Vector2CVK key);
}

/// <summary>Stores plain, unobservable values by variable key, filled by installers.</summary>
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

    /// <summary>Runs the installers again. Values they do not write are kept.</summary>
    public void ResetVariables()
    {
        foreach (var installer in _variableInstallers)
            installer.Install(this);
    }

    public void Set<T>(CustomVariableKey<T> key, T value) => _values[key] = value;

    /// <summary>Logs an error and returns the default value if the key was never set.</summary>
    public T Get<T>(CustomVariableKey<T> key)
    {
        if (_values.TryGetValue(key, out var value))
            return (T)value!;
        Log.Error($"{Name} has no value for {key.ID}", this);
        return default!;
    }

    /// <summary>Returns the value as a 3D vector with Z = 0.</summary>
    public Vector3 Get(Vector2CVK key) => new(Get<Vector2>(key), 0);
}

public abstract class UnitVariableInstaller : Component
{
    public abstract void Install(UnitVariableKeeper keeper);
}
