namespace Vantor;

/// <summary>An asset that identifies a variable.</summary>
public abstract class CustomVariableKey : DataAsset, ICustomVariableKeyProvider
{
    /// <summary>Prefixes the ID with <see cref="PrefixKeyword"/>.</summary>
    [Serialized]
    private bool _addPrefixKeywords;

    [Serialized]
    private List<KeywordInfo> _keywordSetup = [];

    /// <summary>Category in the debug console; defaults to the name of the value type.</summary>
    [Serialized]
    protected string _blackboardCategory = "";

    [Serialized]
    protected List<string> _importableBlackboardIDs = [];

    [Serialized]
    private bool _isInjectable;

    [Serialized]
    private bool _showInSceneGUI;

    [Serialized]
    private string _prefixKeyword = "";

    /// <summary>Defaults to the asset's path when empty.</summary>
    [Serialized]
    protected string _id = "";

    /// <summary>The variable's name in save files, remote values and the debug console.</summary>
    public string ID => _addPrefixKeywords ? PrefixKeyword + "_" + _id : _id;

    public string StringID => ID;

    public string VariableID => ID;

    public bool AddPrefixKeywords => _addPrefixKeywords;

    /// <summary>The authored prefix, or one built from the keywords, such as "Color=Red,Size=Large".</summary>
    public string PrefixKeyword =>
        _prefixKeyword == "" && _keywordSetup.Count > 0 ? _prefixKeyword = JoinKeywords() : _prefixKeyword;

    public bool IsInjectable => _isInjectable;

    public bool ShowInSceneGUI => _showInSceneGUI;

    public string GlobalBlackboardID => _blackboardCategory == "" ? ValueType.Name : _blackboardCategory;

    public List<string> ImportableBlackboardIDs => _importableBlackboardIDs;

    public abstract Type VariableType { get; }

    public abstract Type ValueType { get; }

    public abstract object? CopyValue(IVariable variable);

    /// <summary>For tools only; ignored during play.</summary>
    public void SetIDEditor(string id)
    {
        if (!Application.IsPlaying)
            _id = id;
    }

    /// <summary>
    /// Creates a debug console option that displays and edits the variable. Returns null if it has another value type.
    /// </summary>
    public abstract DebugOption? CreateDebugOption(IVariable? variable);

    /// <summary>Parses a value from a string. Returns null if the key type has no parser.</summary>
    public virtual object? GetBoxedValueByString(string text) => null;

    public abstract object? GetRemoteData(IRemoteDataProvider provider);

    /// <summary>Makes both blackboards share the source's variable instance.</summary>
    public abstract void ReplaceIfExists(IVariableBlackboard from, IVariableBlackboard to);

    public abstract void ReplaceOrAdd(IVariableBlackboard from, IVariableBlackboard to);

    public abstract void MatchValueIfExists(IVariableBlackboard from, IVariableBlackboard to);

    public abstract CustomVariable CreateBaseVariable();

    /// <summary>Performs a typed lookup, which also consults the blackboard's finders.</summary>
    public abstract IVariable? FindIn(IVariableBlackboard blackboard);

    public IVariable? GetCustomVariableBoxed(IVariableBlackboard variableBlackboard) =>
        variableBlackboard.GetBoxed(this);

    public IVariable? GetGlobalBoxed(BlackboardKey blackboardKey) =>
        GlobalBlackboardKeeper.Get(blackboardKey)?.GetBoxed(this);

    protected override void WhenLoaded()
    {
        base.WhenLoaded();
        if (_id == "")
            _id = Path;
    }

    private string JoinKeywords() =>
        string.Concat(
            _keywordSetup.Select(word =>
                $"{word.Key?.ID}={(word.UseKeyForValue ? word.ObjectValue?.ID : word.StringValue)}"
                + (_keywordSetup.IndexOf(word) < _keywordSetup.Count - 1 ? "," : "")
            )
        );
}
