namespace Engine;

/// <summary>A text, authored line by line.</summary>
public sealed class TextAsset : DataAsset
{
    [Serialized]
    private List<string> _lines = [];

    public TextAsset() { }

    public TextAsset(string text) => _lines = [.. text.Split('\n')];

    public string Text => string.Join('\n', _lines);
}
