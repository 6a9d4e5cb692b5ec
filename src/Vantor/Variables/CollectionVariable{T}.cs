using System.Collections;

namespace Vantor;

/// <summary>
/// A variable that holds a collection. Its events are raised only when the collection is replaced, not when it is
/// modified in place.
/// </summary>
public abstract class CollectionVariable<T, TCollection>
    : CustomVariable<TCollection>,
        IListVariable<T, TCollection>,
        IListVariable
    where TCollection : class, ICollection<T>
{
    public bool IsEngineObject { get; } = typeof(EngineObject).IsAssignableFrom(typeof(T));

    private TCollection Collection =>
        Value ?? throw new InvalidOperationException($"{AssignedKey?.VariableID} has a null collection");

    public virtual void Add(T value) => Collection.Add(value);

    public virtual void Remove(T value) => Collection.Remove(value);

    /// <summary>Safe to call with the variable's own collection.</summary>
    public virtual void AddRange(IEnumerable<T> collection)
    {
        foreach (var value in collection.ToArray())
            Add(value);
    }

    public virtual void RemoveRange(IEnumerable<T> collection)
    {
        foreach (var value in collection.ToArray())
            Remove(value);
    }

    public virtual void AddBoxed(object? value) => Add(TypeUtility.Unbox<T>(value));

    public virtual void AddRangeBoxed(IEnumerable boxedCollection)
    {
        foreach (var value in boxedCollection.Cast<object?>().ToArray())
            AddBoxed(value);
    }

    public virtual void RemoveBoxed(object? value) => Remove(TypeUtility.Unbox<T>(value));

    public virtual void RemoveRangeBoxed(IEnumerable boxedCollection)
    {
        foreach (var value in boxedCollection.Cast<object?>().ToArray())
            RemoveBoxed(value);
    }
}
