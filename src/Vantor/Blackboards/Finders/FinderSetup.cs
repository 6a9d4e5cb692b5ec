namespace Vantor;

/// <summary>Lists the keys that a finder resolves from one source.</summary>
public abstract class FinderSetup
{
    /// <summary>Uses the shared key list instead of this setup's own keys.</summary>
    [Serialized]
    public bool FromCVKList;

    /// <summary>With <see cref="FromCVKList"/>, also includes this setup's own keys.</summary>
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
