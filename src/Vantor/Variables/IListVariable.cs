using System.Collections;

namespace Vantor;

/// <summary>A variable whose collection can be modified without knowing its element type.</summary>
public interface IListVariable
{
    void AddBoxed(object? value);

    /// <summary>Throws at the first element of another type; earlier elements stay added.</summary>
    void AddRangeBoxed(IEnumerable boxedCollection);

    void RemoveBoxed(object? value);

    void RemoveRangeBoxed(IEnumerable boxedCollection);
}

public interface IListVariable<T, TList>
{
    void Add(T value);

    void Remove(T value);

    void AddRange(IEnumerable<T> collection);

    void RemoveRange(IEnumerable<T> collection);
}
