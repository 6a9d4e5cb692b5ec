/*
 * Exposes the membership and lifecycle calls of MainGroup under actor names, and can tie
 * membership to pooling. OnAdded hooks an actor's pool member when the flag is set, WhenReturned
 * removes the actor once its object goes back, and Release undoes the hook.
 */
namespace Vantor;

/// <summary>A group of actors that are initialized, begun and stopped together.</summary>
public class ActorGroup : MainGroup<IActor, Actor>
{
    /// <summary>Removes an actor that was added at run time when its object returns to its pool.</summary>
    [Serialized]
    private bool _returnToPoolMeansRemoval;

    /// <summary>
    /// One delegate, created in the constructor, serves every subscribe and unsubscribe, so none is
    /// allocated per actor.
    /// </summary>
    private readonly Action<SceneObject> _whenReturned;

    public ActorGroup() => _whenReturned = WhenReturned;

    public event Action<IActor> onActorAdded
    {
        add => Added.Add(value);
        remove => Added.Remove(value);
    }

    public event Action<IActor> onActorRemoved
    {
        add => Removed.Add(value);
        remove => Removed.Remove(value);
    }

    public event Action onActorCountChanged
    {
        add => CountChanged.Add(value);
        remove => CountChanged.Remove(value);
    }

    public IReadOnlyList<IActor> Actors => Members;

    public bool ContainsActor(IActor actor) => Contains(actor);

    public void AddActor(IActor actor) => Add(actor);

    public void RemoveActor(IActor actor) => Remove(actor);

    public void InitializeActors() => InitializeAll();

    public void BeginActors() => BeginAll();

    public void StopActors() => StopAll();

    protected override void OnAdded(IActor member)
    {
        if (_returnToPoolMeansRemoval && Alive(member.PoolMember))
            member.PoolMember.PoolMembership.onReturnPool += _whenReturned;
    }

    protected override void Release(IActor member)
    {
        base.Release(member);
        // The flag is not checked here, so a hook made in OnAdded is released even if the flag has
        // changed since.
        if (member.PoolMember is { } poolMember)
            poolMember.PoolMembership.onReturnPool -= _whenReturned;
    }

    private void WhenReturned(SceneObject returned)
    {
        // A returned object without an actor is ignored.
        if (returned.TryGetComponent<IActor>(out var actor))
            RemoveActor(actor);
    }
}
