/*
 * Keeps two maps in step: relatives by key for lookup, and keys by relative for membership tests
 * and bulk removal. Changes go through TryAddRelation and TryRemoveRelation, which update both
 * maps before raising the event, so a handler sees the finished state. OnInitializeData feeds the
 * authored relations through the same path. GetRelativeAtAddress reads the maps of several data
 * sets, hopping from one main to the next.
 */
namespace Vantor;

/// <summary>A main's relatives by relation key, oldest first.</summary>
public class VantRelationDataSet : MBDataSet
{
    [Serialized]
    private List<VantInitialRelationSetup> _initialRelations = [];

    private readonly Dictionary<RelationKey, List<IMainBehaviour>> _relatives = [];
    private readonly Dictionary<IMainBehaviour, List<RelationKey>> _mainToRelations = [];
    private readonly CallbackList<Action<VantRelationEventArgs>> _addedRelation = new();
    private readonly CallbackList<Action<VantRelationEventArgs>> _removeRelation = new();

    public event Action<VantRelationEventArgs> onAddedRelation
    {
        add => _addedRelation.Add(value);
        remove => _addedRelation.Remove(value);
    }

    public event Action<VantRelationEventArgs> onRemoveRelation
    {
        add => _removeRelation.Add(value);
        remove => _removeRelation.Remove(value);
    }

    /// <summary>
    /// The live authored list. This class reads it only in OnInitializeData, so later edits add no
    /// relations.
    /// </summary>
    public List<VantInitialRelationSetup> InitialRelations => _initialRelations;

    /// <summary>Whether the key has ever had a relative.</summary>
    public bool ContainsRelation(RelationKey key) => _relatives.ContainsKey(key);

    public bool ContainsRelativeInRelation(RelationKey key, IMainBehaviour relative) =>
        _mainToRelations.TryGetValue(relative, out var keys) && keys.Contains(key);

    /// <summary>
    /// Returns the stored list, not a copy, so it changes with later adds and removes. A key that
    /// never had a relative throws KeyNotFoundException, while one whose relatives were all removed
    /// gives an empty list.
    /// </summary>
    public List<IMainBehaviour> GetRelationRelativeList(RelationKey key) => _relatives[key];

    public void TryAddRelation(RelationKey key, IMainBehaviour relative)
    {
        if (ContainsRelativeInRelation(key, relative))
            return;
        _relatives.AddOrCreate(key, relative);
        _mainToRelations.AddOrCreate(relative, key);
        Raise(_addedRelation, key, relative);
    }

    public void TryRemoveRelation(RelationKey key, IMainBehaviour relative)
    {
        if (!ContainsRelativeInRelation(key, relative))
            return;
        _relatives[key].Remove(relative);
        _mainToRelations[relative].Remove(key);
        Raise(_removeRelation, key, relative);
    }

    /// <summary>Removes all relations to the given main.</summary>
    public void TryRemoveRelative(IMainBehaviour relative)
    {
        if (!_mainToRelations.TryGetValue(relative, out var keys))
            return;
        // Each call removes a key from this same list, which would make a foreach throw, so the
        // loop takes the first key until none is left.
        while (keys.Count > 0)
            TryRemoveRelation(keys[0], relative);
        _mainToRelations.Remove(relative);
    }

    /// <summary>
    /// Follows the oldest relative of each key and returns the last main reached, or null if the first key has no
    /// relative.
    /// </summary>
    public IMainBehaviour? GetRelativeAtAddress(RelationKey[] stack)
    {
        IMainBehaviour? reached = null;
        var owner = this;
        foreach (var key in stack)
        {
            // With the keys [A, B], A yields the first relative in this set, and B is then looked
            // up in that relative's own data set. If it has no data set, or nothing under B, the
            // relative found for A is the result.
            if (owner is null || !owner._relatives.TryGetValue(key, out var relatives) || relatives.Count == 0)
                break;
            reached = relatives[0];
            owner = reached.TryGetDataSet<VantRelationDataSet>();
        }
        return reached;
    }

    protected override void OnInitializeData(IMainBehaviour main)
    {
        base.OnInitializeData(main);
        // An authored pair that is repeated is added once, and each relation added here raises
        // onAddedRelation.
        foreach (var relation in _initialRelations)
            if (relation.Instance.GetComponent<IMainBehaviour>() is { } relative)
                TryAddRelation(relation.Key, relative);
    }

    private void Raise(
        CallbackList<Action<VantRelationEventArgs>> handlers,
        RelationKey key,
        IMainBehaviour relative
    ) => handlers.Raise(new VantRelationEventArgs(Main, relative, key));
}

public record struct VantInitialRelationSetup
{
    [Serialized]
    public RelationKey Key;

    [Serialized]
    public SceneObject Instance;
}

public record struct VantRelationEventArgs(
    IMainBehaviour EventSender,
    IMainBehaviour Relative,
    RelationKey RelationKey
);
