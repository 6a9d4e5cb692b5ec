namespace Engine;

/// <summary>The untyped view of a named value on a <see cref="GraphBlackboard"/>.</summary>
public interface IGraphVariable
{
    /// <summary>Raised with the new value after each change.</summary>
    event Action<object?> onValueChanged;

    string Name { get; }

    Type varType { get; }

    /// <summary>Writing a value of another type throws <see cref="InvalidCastException"/>.</summary>
    object? value { get; set; }

    /// <summary>Called by the blackboard that the variable is added to.</summary>
    void Attach(GraphBlackboard blackboard, string name);
}

/// <summary>A graph variable that is read and written without boxing.</summary>
public interface IGraphVariable<T> : IGraphVariable
{
    T GetValue();

    void SetValue(T value);
}
