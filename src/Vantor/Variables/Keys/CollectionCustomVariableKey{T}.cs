using System.Collections;

namespace Vantor;

/// <summary>Untyped view of a key whose variable holds a collection.</summary>
public interface IListCustomVariableKey
{
    Type ElementType { get; }

    /// <summary>Builds a collection of the key's value type from the given elements.</summary>
    /// <exception cref="InvalidCastException">An element has another type.</exception>
    IEnumerable GetTypedBoxedListFromObjectList(object?[] list);

    /// <summary>Adds an element to a collection of the key's value type.</summary>
    void AddTo(object collection, object? element);

    void RemoveFrom(object collection, object? element);
}

/// <summary>Key of a collection variable, which starts with an empty collection.</summary>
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

    /// <summary>Picks the dedicated variable type for scene object lists, or the generic one otherwise.</summary>
    protected static CustomVariable<TCollection> ForSceneObjects<TSceneObjects, TOthers>()
        where TSceneObjects : CustomVariable, new()
        where TOthers : CustomVariable<TCollection>, new() =>
        typeof(T) == typeof(SceneObject)
            ? (CustomVariable<TCollection>)(CustomVariable)new TSceneObjects()
            : new TOthers();
}
