namespace Vantor;

/// <summary>Declares a collection variable whose initial elements can be gathered from a hierarchy.</summary>
public abstract class CollectionCreateField<TKey, TCollection, TElement> : BaseVariableCreateField<TKey, TCollection>
    where TKey : CustomVariableKey<TCollection>
{
    [Serialized, Word("default")]
    public List<TElement> InitialValues = [];

    /// <summary>Clears the initial values before filling them from the hierarchy.</summary>
    [Serialized]
    private bool _clearFirst;

    /// <summary>Root of the hierarchy to fill from.</summary>
    [Serialized]
    private Transform? _parent;

    /// <summary>If set, only objects with this tag are included.</summary>
    [Serialized]
    private string _tag = "";

    public bool ClearFirst
    {
        get => _clearFirst;
        set => _clearFirst = value;
    }

    public Transform? Parent
    {
        get => _parent;
        set => _parent = value;
    }

    /// <summary>An existing variable receives the new collection without raising events.</summary>
    public void InstallVariableTo(IVariableBlackboard blackboard)
    {
        if (HasKey(blackboard))
            blackboard.SetValueOrCreateNewAndSet(Key!, CreateVariable());
    }

    /// <summary>
    /// Authoring helper that gathers matching components from the parent and its active descendants. With a tag, it
    /// takes only the first component of each tagged object.
    /// </summary>
    public void FillListByChildren()
    {
        if (_clearFirst)
            InitialValues.Clear();
        if (!Alive(_parent))
            return;
        foreach (var transform in _parent.SceneObject.GetComponentsInChildren<Transform>())
        {
            var found = transform.SceneObject.GetComponents<Component>().OfType<TElement>();
            InitialValues.AddRange(
                string.IsNullOrEmpty(_tag) ? found
                : transform.SceneObject.CarriesTag<ITagContainer>(_tag) ? found.Take(1)
                : []
            );
        }
    }
}
