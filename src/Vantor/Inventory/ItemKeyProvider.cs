namespace Vantor;

/// <summary>Names an item by keywords. Its key is the text "keyword=value,keyword=value", which others split again.</summary>
public class ItemKeyProvider : KeyProviderAsset<string>
{
    [Serialized]
    private List<KeywordInfo> _keywords = [];

    private string? _generatedKey;

    public override string Key => _generatedKey ??= string.Join(',', _keywords.Select(Segment));

    /// <summary>For tools only: a key that changed in play would orphan the item in the save file.</summary>
    public void SetKeywords(IEnumerable<KeywordInfo> keywordInfos)
    {
        if (Application.IsPlaying)
            Log.Error("Never do that!", this);
        else
            _keywords = [.. keywordInfos];
    }

    private static string Segment(KeywordInfo keyword) =>
        $"{keyword.Key?.ID}={(keyword.UseKeyForValue ? keyword.ObjectValue?.ID : keyword.StringValue)}";
}
