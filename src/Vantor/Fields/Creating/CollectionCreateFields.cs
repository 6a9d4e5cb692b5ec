/*
 * Supplies the step that turns a field's InitialValues into the starting collection of its
 * variable. CreateVariable calls Initial with the collection the key created, and only when the
 * field is neither global nor runtime. The list variants discard that collection and hand over
 * InitialValues itself, while the other two add elements to it and return it.
 */
namespace Vantor;

/// <summary>The variable shares the field's list instance.</summary>
public sealed class VariableCreateFieldList<TKey, T> : CollectionCreateField<TKey, List<T>, T>
    where TKey : ListCustomVariableKey<T>
{
    /// <summary>
    /// No copy is made: variables created twice from this field hold one list, and
    /// FillListByChildren changes their contents too.
    /// </summary>
    protected override List<T> Initial(List<T> created) => InitialValues;
}

/// <summary>The variable shares the field's list instance.</summary>
public sealed class VariableCreateFieldIList<TKey, T> : CollectionCreateField<TKey, IList<T>, T>
    where TKey : IListCustomVariableKey<T>
{
    protected override IList<T> Initial(IList<T> created) => InitialValues;
}

/// <summary>Fills the set with the converted initial values, skipping null ones.</summary>
public sealed class VariableCreateFieldListHashSet<TKey, T, TInitialValue, TInitialVariableValueConverter>
    : CollectionCreateField<TKey, ListHashSet<T>, TInitialValue>
    where TKey : ListHashSetCustomVariableKey<T>
    where TInitialVariableValueConverter : IInitialVariableValueConverter<TInitialValue, T>, new()
{
    protected override ListHashSet<T> Initial(ListHashSet<T> created)
    {
        var converter = new TInitialVariableValueConverter();
        // Null is tested before conversion, so the converter receives only live values: from A,
        // null, B it gets A and B.
        foreach (var value in InitialValues)
            if (Alive(value))
                created.AddItem(converter.GetInitialValue(value));
        return created;
    }
}

/// <summary>The list allows duplicates.</summary>
public sealed class VariableCreateFieldSignalingList<TKey, TAbstractValue, TConcreteValue>
    : CollectionCreateField<TKey, SignalingList<TAbstractValue, TConcreteValue>, TConcreteValue>
    where TKey : SignalingListCustomVariableKey<TAbstractValue, TConcreteValue>
    where TConcreteValue : TAbstractValue
{
    protected override SignalingList<TAbstractValue, TConcreteValue> Initial(
        SignalingList<TAbstractValue, TConcreteValue> created
    )
    {
        // Elements are added in order and without a null check, so a null entry is passed on too.
        foreach (var value in InitialValues)
            created.Add(value);
        return created;
    }
}
