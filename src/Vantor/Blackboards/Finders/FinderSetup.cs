namespace Vantor;

/// <summary>Names the keys that a finder answers in one way.</summary>
public abstract class FinderSetup
{
    /// <summary>Takes the keys of the shared list in place of its own.</summary>
    [Serialized]
    public bool FromCVKList;

    /// <summary>With a shared list: its own keys count as well.</summary>
    [Serialized]
    public bool MergeLists;

    [Serialized]
    private CVKList? _cvkList;

    [Serialized]
    private List<CustomVariableKey?> _selfKeys = [];

    public List<CustomVariableKey?> Keys
    {
        get
        {
            var shared = _cvkList?.Keys ?? [];
            return !FromCVKList ? _selfKeys
                : MergeLists ? [.. _selfKeys, .. shared]
                : shared;
        }
    }

    internal bool IsListMissing => FromCVKList && !Alive(_cvkList);
}
