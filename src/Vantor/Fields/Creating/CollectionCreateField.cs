namespace Vantor;

/// <summary>Declares a variable that holds a collection, and can fill its authored elements from a tree of objects.</summary>
public abstract class CollectionCreateField<TKey, TCollection, TElement> : BaseVariableCreateField<TKey, TCollection>
    where TKey : CustomVariableKey<TCollection>
{
    [Serialized, Word("default")]
    public List<TElement> InitialValues = [];

    [Serialized]
    private bool _clearFirst;

    [Serialized]
    private Transform? _parent;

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

    /// <summary>A variable that is there already silently takes the new collection.</summary>
    public void InstallVariableTo(IVariableBlackboard blackboard)
    {
        if (HasKey(blackboard))
            blackboard.SetValueOrCreateNewAndSet(Key!, CreateVariable());
    }

    /// <summary>
    /// For authoring steps: takes the components of the element type from the parent's object and its active descendants,
    /// all of them, or the first of each object that carries the tag.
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
