namespace Vantor;

/// <summary>
/// Holds an object's relatives. The first object under a key is its relative; later ones wait in line and move up when it
/// is removed by name.
/// </summary>
public sealed class RelationObject : Component, IRelationObject
{
    [Serialized]
    private IMainBehaviour? _mainObject;

    [Serialized]
    private List<Setup> _relationSetupList = [];

    private readonly Dictionary<RelationKey, IRelationObject> _relationObjects = [];

    /// <summary>Those in line for a key, oldest first.</summary>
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

    /// <summary>Raised for relatives given in play; authored ones and those in line come silently.</summary>
    public event Action<RelationKey, IRelationObject> onRelationAdded
    {
        add => _added.Add(value);
        remove => _added.Remove(value);
    }

    /// <summary>Raised when a key's relative goes and nobody moves up.</summary>
    public event Action<RelationKey, IRelationObject> onRelationRemoved
    {
        add => _removed.Add(value);
        remove => _removed.Remove(value);
    }

    /// <summary>Takes the authored relations. Runs by itself on first use of everything that adds or follows relations.</summary>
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
                Log.Error($"{Name} names the relation {setup.Key} twice, the first one counts", this);
    }

    public void AddRelation(RelationKey key, IRelationObject relationObject)
    {
        InitializeIfNot();
        if (_relationObjects.TryAdd(key, relationObject))
            _added.Raise(key, relationObject);
        else
            Log.Error($"{Name} has a relative for {key} already", this);
    }

    public void TryAddRelation(RelationKey key, IRelationObject relationObject)
    {
        InitializeIfNot();
        if (!_relationObjects.ContainsKey(key))
            AddRelation(key, relationObject);
        else if (_manyRelations.TryGetValue(key, out var line))
            line.Add(relationObject);
        else
            _manyRelations.Add(key, [relationObject]);
    }

    /// <summary>Removes the key's relative; those in line stay there and the key is free.</summary>
    public void RemoveRelation(RelationKey key)
    {
        if (_isInitialized && _relationObjects.Remove(key, out var relative))
            _removed.Raise(key, relative);
    }

    /// <summary>Removes one object from a key, be it the relative or in line.</summary>
    public void RemoveRelation(RelationKey key, IRelationObject relationObject)
    {
        if (!_isInitialized || !_relationObjects.TryGetValue(key, out var relative))
            return;
        if (!_manyRelations.TryGetValue(key, out var line))
        {
            if (relative == relationObject)
                RemoveRelation(key);
            return;
        }
        if (relative == relationObject)
        {
            _relationObjects[key] = line[0];
            line.RemoveAt(0);
        }
        else
            line.Remove(relationObject);
        if (line.Count == 0)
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
        || _manyRelations.Values.Any(line => line.Contains(relationObject));

    public bool ContainsKey(RelationKey relationKey) => _relationObjects.ContainsKey(relationKey);

    public IRelationObject? GetRelation(RelationKey key) => _relationObjects.GetValueOrDefault(key);

    /// <summary>Index -1 is the key's relative, 0 the first in line.</summary>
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
