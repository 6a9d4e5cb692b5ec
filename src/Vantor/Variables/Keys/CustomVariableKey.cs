namespace Vantor;

/// <summary>An asset that names one variable.</summary>
public abstract class CustomVariableKey : DataAsset, ICustomVariableKeyProvider
{
    [Serialized]
    private bool _addPrefixKeywords;

    [Serialized]
    private List<KeywordInfo> _keywordSetup = [];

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

    [Serialized]
    protected string _id = "";

    /// <summary>Names the variable everywhere outside the key itself: in saves, remote values and the debug console.</summary>
    public string ID => _addPrefixKeywords ? PrefixKeyword + "_" + _id : _id;

    public string StringID => ID;

    public string VariableID => ID;

    public bool AddPrefixKeywords => _addPrefixKeywords;

    /// <summary>Built from the keywords, "Color=Red,Size=Large", unless it was authored.</summary>
    public string PrefixKeyword =>
        _prefixKeyword == "" && _keywordSetup.Count > 0 ? _prefixKeyword = JoinKeywords() : _prefixKeyword;

    public bool IsInjectable => _isInjectable;

    public bool ShowInSceneGUI => _showInSceneGUI;

    public string GlobalBlackboardID => _blackboardCategory == "" ? ValueType.Name : _blackboardCategory;

    public List<string> ImportableBlackboardIDs => _importableBlackboardIDs;

    public abstract Type VariableType { get; }

    public abstract Type ValueType { get; }

    public abstract object? CopyValue(IVariable variable);

    /// <summary>For tools: the running game never changes an id.</summary>
    public void SetIDEditor(string id)
    {
        if (!Application.IsPlaying)
            _id = id;
    }

    /// <summary>An option that shows and edits a variable in the debug console; none for one of another value type.</summary>
    public abstract DebugOption? CreateDebugOption(IVariable? variable);

    /// <summary>The value that a text stands for; null when it gives none.</summary>
    public virtual object? GetBoxedValueByString(string text) => null;

    public abstract object? GetRemoteData(IRemoteDataProvider provider);

    /// <summary>Both blackboards share the source's variable from then on.</summary>
    public abstract void ReplaceIfExists(IVariableBlackboard from, IVariableBlackboard to);

    public abstract void ReplaceOrAdd(IVariableBlackboard from, IVariableBlackboard to);

    public abstract void MatchValueIfExists(IVariableBlackboard from, IVariableBlackboard to);

    public abstract CustomVariable CreateBaseVariable();

    /// <summary>The variable that a typed look finds, also through the blackboard's finders.</summary>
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
