/*
 * Ties the generic collection key to concrete collection types by choosing which collection to
 * create and which variable class holds it. The inherited CreatePreconfiguredType calls
 * NewVariable and then assigns the result of NewCollection, so each new variable gets its own
 * empty collection. Dictionary keys take another path: they derive from CustomVariableKey directly
 * and construct their variable without assigning a value.
 */
using System.Collections;

namespace Vantor;

public abstract class ListCustomVariableKey<T> : CollectionCustomVariableKey<T, List<T>>
{
    protected override List<T> NewCollection() => [];

    /// <summary>
    /// For SceneObject elements this gives a SceneObjectConcreteListVariable, for others a
    /// ListCustomVariable&lt;T&gt;. The dedicated class must derive from
    /// CustomVariable&lt;List&lt;SceneObject&gt;&gt;, or the cast in ForSceneObjects fails at run
    /// time.
    /// </summary>
    protected override CustomVariable<List<T>> NewVariable() =>
        ForSceneObjects<SceneObjectConcreteListVariable, ListCustomVariable<T>>();
}

public interface IObjectListCustomVariableKey
{
    /// <summary>Casts each object, using null for objects of another type.</summary>
    IList GetTypedBoxedList(List<EngineObject?> objects);
}

public abstract class ObjectListCustomVariableKey<T> : ListCustomVariableKey<T>, IObjectListCustomVariableKey
    where T : EngineObject
{
    /// <summary>
    /// The result has the same length and order as the input. For a Material key, a sprite, a
    /// material and a null become null, the material and null.
    /// </summary>
    public virtual IList GetTypedBoxedList(List<EngineObject?> objects) => objects.ConvertAll(item => item as T);
}

public abstract class IListCustomVariableKey<T> : CollectionCustomVariableKey<T, IList<T>>
{
    /// <summary>
    /// The value type is the interface, so the variable also accepts other IList&lt;T&gt;
    /// implementations later.
    /// </summary>
    protected override IList<T> NewCollection() => new List<T>();

    protected override CustomVariable<IList<T>> NewVariable() =>
        ForSceneObjects<SceneObjectListVariable, IListCustomVariable<T>>();
}

public abstract class ListHashSetCustomVariableKey<T> : CollectionCustomVariableKey<T, ListHashSet<T>>
{
    protected override ListHashSet<T> NewCollection() => new();

    protected override CustomVariable<ListHashSet<T>> NewVariable() => new ListHashSetCustomVariable<T>();
}

/// <summary>
/// Elements are handled as TAbstract: it is the ElementType, the type AddTo unboxes to, and the
/// type that decides whether the scene object variable is used.
/// </summary>
public abstract class SignalingListCustomVariableKey<TAbstract, TConcrete>
    : CollectionCustomVariableKey<TAbstract, SignalingList<TAbstract, TConcrete>>
{
    protected override SignalingList<TAbstract, TConcrete> NewCollection() => new();

    protected override CustomVariable<SignalingList<TAbstract, TConcrete>> NewVariable() =>
        ForSceneObjects<SceneObjectSignalingListVariable, SignalingListCustomVariable<TAbstract, TConcrete>>();
}

public interface IDictionaryCustomVariableKey
{
    Type KeyAbsType { get; }

    Type ValueAbsType { get; }

    Type KeyConType { get; }

    Type ValueConType { get; }
}

/// <summary>Key of a dictionary variable, which is null until a dictionary is assigned.</summary>
public abstract class DictionaryCustomVariableKey<TKeyAbs, TValueAbs, TKeyCon, TValueCon>
    : CustomVariableKey<SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>>,
        IDictionaryCustomVariableKey
    where TKeyAbs : notnull
{
    public virtual Type KeyAbsType => typeof(TKeyAbs);

    public virtual Type ValueAbsType => typeof(TValueAbs);

    public virtual Type KeyConType => typeof(TKeyCon);

    public virtual Type ValueConType => typeof(TValueCon);

    /// <summary>
    /// Replaces the PreconfiguredVariableFactory lookup of the base class.
    /// </summary>
    public override CustomVariable<
        SignalingDictionary<TKeyAbs, TValueAbs, TKeyCon, TValueCon>
    > CreatePreconfiguredType() => new DictionaryCustomVariable<TKeyAbs, TValueAbs, TKeyCon, TValueCon>();
}
