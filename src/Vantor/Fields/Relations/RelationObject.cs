namespace Vantor;

/// <summary>
/// Holds an object's relatives. The first object added under a key is the relative; later ones are queued, and the next
/// is promoted when that specific object is removed.
/// </summary>
public sealed class RelationObject : Component, IRelationObject
{
    /// <summary>The main that owns these relations.</summary>
    [Serialized]
    private IMainBehaviour? _mainObject;

    [Serialized]
    private List<Setup> _relationSetupList = [];

    private readonly Dictionary<RelationKey, IRelationObject> _relationObjects = [];

    /// <summary>Queued relatives per key, oldest first.</summary>
    private readonly Dictionary<RelationKey, List<IRelationObject>> _manyRelations = [];

    private readonly CallbackList<Action<RelationKey, IRelationObject>> _added = new();
    private readonly CallbackList<Action<RelationKey, IRelationObject>> _removed = new();
    private IActor? _actor;
    private bool _isInitialized;

    public IReadOnlyDictionary<RelationKey, IRelationObject> Objects => _relationObjects;

    public IMainBehaviour? OwnerMain
    {
        get
        {
            InitializeIfNot();
            return _mainObject;
        }
    }

    public IActor? OwnerActor
    {
        get
        {
            InitializeIfNot();
            return _actor;
        }
    }

    /// <summary>Raised for relatives added at run time, but not for authored or queued ones.</summary>
    public event Action<RelationKey, IRelationObject> onRelationAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    /// <summary>Raised when a key's relative is removed and no queued one replaces it.</summary>
    public event Action<RelationKey, IRelationObject> onRelationRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    /// <summary>
    /// Loads the authored relations. Called automatically by the members that add or follow relations.
    /// </summary>
    public void InitializeIfNot()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _actor = _mainObject.ComponentInterfaceAs<IActor>();
        foreach (var setup in _relationSetupList)
            if (!Alive(setup.Key) || !Alive(setup.RelationObject))
                Log.Error($"{Name} has a relation without key or object", this);
            else if (!_relationObjects.TryAdd(setup.Key, setup.RelationObject))
                Log.Error($"{Name} lists the relation {setup.Key} twice; the first one is used", this);
    }

    public void AddRelation(RelationKey key, IRelationObject relationObject)
    {
        InitializeIfNot();
        if (_relationObjects.TryAdd(key, relationObject))
            _added.Raise(key, relationObject);
        else
            Log.Error($"{Name} already has a relative for {key}", this);
    }

    public void TryAddRelation(RelationKey key, IRelationObject relationObject)
    {
        InitializeIfNot();
        if (!_relationObjects.ContainsKey(key))
            AddRelation(key, relationObject);
        else if (_manyRelations.TryGetValue(key, out var queue))
            queue.Add(relationObject);
        else
            _manyRelations.Add(key, [relationObject]);
    }

    /// <summary>Removes the key's relative without promoting a queued one.</summary>
    public void RemoveRelation(RelationKey key)
    {
        if (_isInitialized && _relationObjects.Remove(key, out var relative))
            _removed.Raise(key, relative);
    }

    /// <summary>Removes a specific object from a key, whether it is the relative or queued.</summary>
    public void RemoveRelation(RelationKey key, IRelationObject relationObject)
    {
        if (!_isInitialized || !_relationObjects.TryGetValue(key, out var relative))
            return;
        if (!_manyRelations.TryGetValue(key, out var queue))
        {
            if (relative == relationObject)
                RemoveRelation(key);
            return;
        }
        if (relative == relationObject)
        {
            _relationObjects[key] = queue[0];
            queue.RemoveAt(0);
        }
        else
            queue.Remove(relationObject);
        if (queue.Count == 0)
            _manyRelations.Remove(key);
    }

    public void TryRemoveRelation(RelationKey key, IRelationObject? relationObject)
    {
        if (relationObject is null)
            RemoveRelation(key);
        else
            RemoveRelation(key, relationObject);
    }

    public void RemoveAllRelations()
    {
        foreach (var key in _relationObjects.Keys.ToArray())
            RemoveRelation(key);
    }

    public bool HasRelative(IRelationObject relationObject) =>
        _relationObjects.ContainsValue(relationObject)
        || _manyRelations.Values.Any(queue => queue.Contains(relationObject));

    public bool ContainsKey(RelationKey relationKey) => _relationObjects.ContainsKey(relationKey);

    public IRelationObject? GetRelation(RelationKey key) => _relationObjects.GetValueOrDefault(key);

    /// <summary>Index -1 is the key's relative and 0 is the first queued one.</summary>
    public IRelationObject? GetRelation(RelationKey key, int index) =>
        index < 0 ? GetRelation(key) : _manyRelations.GetValueOrDefault(key)?.ElementAtOrDefault(index);

    public IReadOnlyCollection<IRelationObject> GetRelationObjects() => _relationObjects.Values;

    public IRelationObject? GetLinkedRelation(RelationKey[] keys)
    {
        InitializeIfNot();
        IRelationObject? current = this;
        foreach (var key in keys)
            current = Alive(current) ? current.GetRelation(key) : null;
        return Alive(current) ? current : null;
    }

    public record struct Setup
    {
        [Serialized]
        public RelationKey Key;

        [Serialized]
        public RelationObject RelationObject;
    }
}
