namespace Vantor;

/// <summary>Identifies a keyed data set.</summary>
public class DataSetKey : GenericKey
{
    [Serialized]
    private string _dataSetType = "";

    public string DataSetType => _dataSetType;
}
