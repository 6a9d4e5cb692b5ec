using System.Collections;

namespace Vantor;

/// <summary>A key over a collection, seen without its element type.</summary>
public interface IListCustomVariableKey
{
    Type ElementType { get; }

    /// <summary>A new collection of the key's own kind, ready to become its variable's value.</summary>
    /// <exception cref="InvalidCastException">An element doesn't fit.</exception>
    IEnumerable GetTypedBoxedListFromObjectList(object?[] list);

    /// <summary>Adds to a collection of the key's own kind.</summary>
    void AddTo(object collection, object? element);

    void RemoveFrom(object collection, object? element);
}

/// <summary>Names a variable that holds a collection and is created with an empty one.</summary>
public abstract class CollectionCustomVariableKey<T, TCollection>
    : CustomVariableKey<TCollection>,
        IListCustomVariableKey
    where TCollection : class, ICollection<T>
{
    public virtual Type ElementType => typeof(T);

    public virtual IEnumerable GetTypedBoxedListFromObjectList(object?[] list)
    {
        var collection = NewCollection();
        foreach (var item in list)
            collection.Add(TypeUtility.Unbox<T>(item));
        return collection;
    }

    public void AddTo(object collection, object? element) =>
        ((TCollection)collection).Add(TypeUtility.Unbox<T>(element));

    public void RemoveFrom(object collection, object? element) =>
        ((TCollection)collection).Remove(TypeUtility.Unbox<T>(element));

    public override CustomVariable<TCollection> CreatePreconfiguredType()
    {
        var variable = NewVariable();
        variable.Value = NewCollection();
        return variable;
    }

    protected abstract TCollection NewCollection();

    protected abstract CustomVariable<TCollection> NewVariable();

    /// <summary>Lists of scene objects have kinds of their own.</summary>
    protected static CustomVariable<TCollection> ForSceneObjects<TSceneObjects, TOthers>()
        where TSceneObjects : CustomVariable, new()
        where TOthers : CustomVariable<TCollection>, new() =>
        typeof(T) == typeof(SceneObject)
            ? (CustomVariable<TCollection>)(CustomVariable)new TSceneObjects()
            : new TOthers();
}
