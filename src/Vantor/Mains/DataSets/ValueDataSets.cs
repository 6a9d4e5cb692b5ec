/*
 * Holds one serialized value per data set and raises a change event with the main when it is set
 * to something different. Subclasses decide through Differ what counts as different.
 */
namespace Vantor;

public interface IOrdynVariableDataSet<T>
    where T : class
{
    T? Value { get; set; }

    event Action<IMainBehaviour, T?, T?> onValueChanged;
}

/// <summary>An observable value of a main. The change event passes the main, the old value and the new value.</summary>
public abstract class ValueDataSet<T> : MBDataSet
{
    [Serialized]
    private T _value;

    private readonly CallbackList<Action<IMainBehaviour, T, T>> _valueChanged = new();

    public event Action<IMainBehaviour, T, T> onValueChanged
    {
        add => _valueChanged.Add(value);
        remove => _valueChanged.Remove(value);
    }

    public T Value
    {
        get => _value;
        set
        {
            var old = _value;
            // Stored before the comparison, so a change too small to raise the event is still
            // kept, and handlers already read the new value.
            _value = value;
            if (!Differ(old, value))
                return;
            _valueChanged.Raise(Main, old, value);
        }
    }

    protected abstract bool Differ(T old, T current);
}

public class StringDataSet : ValueDataSet<string>
{
    protected override bool Differ(string old, string current) => old != current;
}

public class Vector3DataSet : ValueDataSet<Vector3>
{
    /// <summary>
    /// The limit is a squared length, so it equals a distance of 0.00001. A move of 0.001 gives
    /// 1e-6 and raises the event; one of 0.000001 gives 1e-12 and doesn't.
    /// </summary>
    protected override bool Differ(Vector3 old, Vector3 current) => (current - old).LengthSquared() >= 1e-10f;
}

public class OrdynVariableDataSet<T> : ValueDataSet<T?>, IOrdynVariableDataSet<T>
    where T : class
{
    /// <summary>
    /// Compares references, even if T overloads the operator.
    /// </summary>
    protected override bool Differ(T? old, T? current) => old != current;
}
