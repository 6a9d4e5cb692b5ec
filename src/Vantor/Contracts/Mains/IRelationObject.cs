namespace Vantor;

/// <summary>Links to other objects, with one relative per relation key.</summary>
public interface IRelationObject : IComponentInterface
{
    void AddRelation(RelationKey key, IRelationObject relationObject);

    void RemoveRelation(RelationKey key);

    void RemoveAllRelations();

    bool HasRelative(IRelationObject relationObject);

    void TryAddRelation(RelationKey key, IRelationObject relationObject);

    void TryRemoveRelation(RelationKey key, IRelationObject? relationObject);

    IRelationObject? GetRelation(RelationKey key);

    /// <summary>Follows the keys in order, each from the relative found by the previous one.</summary>
    IRelationObject? GetLinkedRelation(RelationKey[] keys);

    IReadOnlyCollection<IRelationObject> GetRelationObjects();

    IReadOnlyDictionary<RelationKey, IRelationObject> Objects { get; }

    bool ContainsKey(RelationKey relationKey);

    IMainBehaviour? OwnerMain { get; }

    IActor? OwnerActor { get; }

    event Action<RelationKey, IRelationObject> onRelationAdded;

    event Action<RelationKey, IRelationObject> onRelationRemoved;
}
