namespace Vantor;

/// <summary>Adds one string tag to its object.</summary>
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
