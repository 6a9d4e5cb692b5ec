namespace Vantor;

public sealed class StringListConfig : DataAsset
{
    [Serialized]
    private List<string> _list = [];

    public List<string> List
    {
        get => _list;
        set => _list = value;
    }
}
