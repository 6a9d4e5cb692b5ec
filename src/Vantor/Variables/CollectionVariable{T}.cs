using System.Collections;

namespace Vantor;

/// <summary>
/// A variable that holds a collection. Changing the collection in place raises none of the variable's events: only
/// another collection is another value.
/// </summary>
public abstract class CollectionVariable<T, TCollection>
    : CustomVariable<TCollection>,
        IListVariable<T, TCollection>,
        IListVariable
    where TCollection : class, ICollection<T>
{
    public bool IsEngineObject { get; } = typeof(EngineObject).IsAssignableFrom(typeof(T));

    private TCollection Held =>
        Value ?? throw new InvalidOperationException($"{AssignedKey?.VariableID} holds no collection");

    public virtual void Add(T value) => Held.Add(value);

    public virtual void Remove(T value) => Held.Remove(value);

    /// <summary>The given elements may be the held collection itself.</summary>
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
