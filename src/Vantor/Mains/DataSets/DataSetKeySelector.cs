namespace Vantor;

/// <summary>Identifies a keyed data set of a given type.</summary>
public record struct DataSetKeySelector<TDataSet>
{
    [Serialized]
    private GenericKey? _key;

    public readonly GenericKey? Key => _key;
}
