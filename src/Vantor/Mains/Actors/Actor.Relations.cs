/*
 * Lets an actor act as a relation object by passing calls to a component on its own object. The
 * component is looked up on first use and then cached. The owner properties, GetRelation and
 * GetLinkedRelation return null without it, while the other forwarded members go through Relations
 * and throw.
 */
namespace Vantor;

// Forwards relation calls to the RelationObject on the actor's object.
public abstract partial class Actor
{
    private RelationObject? _relationObject;

    public event Action<RelationKey, IRelationObject> onRelationAdded
    {
        // Handlers are stored on the component, not the actor, so even subscribing throws if there
        // is none.
        add => Relations.onRelationAdded += value;
        remove => Relations.onRelationAdded -= value;
    }

    public event Action<RelationKey, IRelationObject> onRelationRemoved
    {
        add => Relations.onRelationRemoved += value;
        remove => Relations.onRelationRemoved -= value;
    }

    public IReadOnlyDictionary<RelationKey, IRelationObject> Objects => Relations.Objects;

    /// <summary>
    /// Null can mean either that the component is missing or that it has no owner.
    /// </summary>
    public IMainBehaviour? OwnerMain => RelationObject?.OwnerMain;

    public IActor? OwnerActor => RelationObject?.OwnerActor;

    /// <summary>The relation component on the actor's object.</summary>
    public RelationObject? RelationObject => _relationObject ??= GetComponent<RelationObject>();

    /// <summary>
    /// Names the actor in the error, which a plain null reference would not. Use RelationObject
    /// instead where a missing component is acceptable, as InitializeIfNot does.
    /// </summary>
    private RelationObject Relations =>
        RelationObject ?? throw new InvalidOperationException($"The actor {Name} has no RelationObject.");

    public void AddRelation(RelationKey key, IRelationObject relationObject) =>
        Relations.AddRelation(key, relationObject);

    public void RemoveRelation(RelationKey key) => Relations.RemoveRelation(key);

    public void RemoveAllRelations() => Relations.RemoveAllRelations();

    public bool HasRelative(IRelationObject relationObject) => Relations.HasRelative(relationObject);

    public void TryAddRelation(RelationKey key, IRelationObject relationObject) =>
        Relations.TryAddRelation(key, relationObject);

    public void TryRemoveRelation(RelationKey key, IRelationObject? relationObject) =>
        Relations.TryRemoveRelation(key, relationObject);

    /// <summary>
    /// A missing component looks the same as a missing relation here, whereas ContainsKey throws.
    /// </summary>
    public IRelationObject? GetRelation(RelationKey key) => RelationObject?.GetRelation(key);

    public IRelationObject? GetLinkedRelation(RelationKey[] keys) => RelationObject?.GetLinkedRelation(keys);

    public IReadOnlyCollection<IRelationObject> GetRelationObjects() => Relations.GetRelationObjects();

    public bool ContainsKey(RelationKey relationKey) => Relations.ContainsKey(relationKey);
}
