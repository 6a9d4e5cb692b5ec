namespace Vantor;

/// <summary>The owners of the colliders inside a trigger, in order of arrival. The earliest one has the focus.</summary>
/// <param name="released">Called for every collider that is no longer held, whatever the reason, before any event.</param>
internal sealed class TriggerOccupants<TOwner>(
    Action<TOwner> uniqueEnter,
    Action<TOwner> uniqueExit,
    Action firstEnter,
    Action lastExit,
    Action<TOwner?, bool> focusChanged,
    Action<TOwner, Collider> released
)
    where TOwner : class
{
    public List<TOwner> Owners { get; } = [];

    public Dictionary<TOwner, List<Collider>> Colliders { get; } = [];

    public TOwner? Focus => Owners.Count > 0 ? Owners[0] : null;

    public bool Holds(TOwner owner, Collider collider) =>
        Colliders.TryGetValue(owner, out var colliders) && colliders.Contains(collider);

    /// <summary>Returns false when a handler has already removed the owner again.</summary>
    public bool Enter(TOwner owner, Collider collider)
    {
        var isNew = !Colliders.TryGetValue(owner, out var colliders);
        colliders ??= Colliders[owner] = [];
        colliders.Add(collider);
        if (isNew)
        {
            Owners.Add(owner);
            if (Owners.Count == 1)
                focusChanged(owner, false);
            if (Colliders.ContainsKey(owner))
                uniqueEnter(owner);
        }
        if (Owners.Count == 1 && Colliders.ContainsKey(owner))
            firstEnter();
        return Colliders.ContainsKey(owner);
    }

    /// <summary>Returns false for a collider that is not tracked.</summary>
    public bool Exit(TOwner owner, Collider collider)
    {
        if (!Colliders.TryGetValue(owner, out var colliders) || !colliders.Remove(collider))
            return false;
        released(owner, collider);
        if (colliders.Count > 0)
            return true;
        Remove(owner);
        uniqueExit(owner);
        if (Owners.Count == 0)
            lastExit();
        return true;
    }

    /// <summary>Removes an owner that was destroyed or deactivated with its colliders still inside.</summary>
    public void Drop(TOwner owner, Action<TOwner, Collider>? colliderExit = null)
    {
        if (!Colliders.TryGetValue(owner, out var colliders))
            return;
        foreach (var collider in colliders)
            released(owner, collider);
        Remove(owner);
        if (Owners.Count == 0)
            lastExit();
        foreach (var collider in colliders)
            colliderExit?.Invoke(owner, collider);
        uniqueExit(owner);
    }

    /// <summary>Raises no events.</summary>
    public void Clear()
    {
        foreach (var (owner, colliders) in Colliders)
        foreach (var collider in colliders)
            released(owner, collider);
        Colliders.Clear();
        Owners.Clear();
    }

    private void Remove(TOwner owner)
    {
        var hadFocus = Focus == owner;
        Colliders.Remove(owner);
        Owners.Remove(owner);
        if (hadFocus)
            focusChanged(Focus, Focus is null);
    }
}
