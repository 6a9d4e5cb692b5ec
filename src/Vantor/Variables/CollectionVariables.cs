/*
 * Fixes the collection type of the generic variables, so that adding, removing and the check for a
 * null collection are inherited from CollectionVariable. The object variants add a cast from
 * untyped engine objects.
 */
namespace Vantor;

public class ListCustomVariable<T> : CollectionVariable<T, List<T>>;

/// <summary>Holds any <see cref="IList{T}"/>.</summary>
public class IListCustomVariable<T> : CollectionVariable<T, IList<T>>;

public class ListHashSetCustomVariable<T> : CollectionVariable<T, ListHashSet<T>>;

public class SignalingListCustomVariable<TAbstract, TConcrete>
    : CollectionVariable<TAbstract, SignalingList<TAbstract, TConcrete>>;

/// <summary>
/// Derives from CustomVariable directly, so it has no Add or Remove of its own; entries are changed
/// through its Value.
/// </summary>
public class DictionaryCustomVariable<TKeyAbs, TValueAbs, TKeyCon, TValueCon>
    : CustomVariable<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>>
    where TKeyAbs : notnull;

public class ObjectListVariable<T> : ListCustomVariable<T>
    where T : EngineObject
{
    /// <summary>Casts each object, using null for objects of another type.</summary>
    public virtual List<T?> ConvertToTypedList(List<EngineObject?> objects) => objects.ConvertAll(item => item as T);
}

/// <summary>
/// Value may be any IList, even an array, on which Add and Remove throw because its size is fixed.
/// </summary>
public class ObjectIListVariable<T> : IListCustomVariable<T>
    where T : EngineObject
{
    /// <summary>
    /// Passes a null collection through, where Add and Remove would throw.
    /// </summary>
    public virtual IList<T>? GetTypedObjectIList() => Value;

    /// <summary>Casts each object, using null for objects of another type.</summary>
    public virtual List<T?> ConvertToTypedList(List<EngineObject?> objects) => objects.ConvertAll(item => item as T);
}

public sealed class SceneObjectConcreteListVariable : ObjectListVariable<SceneObject>;

public sealed class SceneObjectListVariable : ObjectIListVariable<SceneObject>;

public sealed class SceneObjectSignalingListVariable : SignalingListCustomVariable<SceneObject, SceneObject>;
