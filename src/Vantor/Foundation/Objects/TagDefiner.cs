namespace Vantor;

/// <summary>Gives its object one more text tag.</summary>
public sealed class TagDefiner : Component, ITagDefiner
{
    [Serialized]
    private string _tag = "";

    public string Tag
    {
        get => _tag;
        set => _tag = value;
    }
}
