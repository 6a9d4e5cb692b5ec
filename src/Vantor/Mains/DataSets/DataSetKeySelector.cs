namespace Vantor;

/// <summary>Names a keyed data set of a type.</summary>
public record struct DataSetKeySelector<TDataSet>
{
    [Serialized]
    private GenericKey? _key;

    public readonly GenericKey? Key => _key;
}
