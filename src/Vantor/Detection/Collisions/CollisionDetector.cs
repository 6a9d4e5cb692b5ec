/*
 * Receives the engine's collision callbacks and passes them to two kinds of subscribers.
 * CollisionEnter and CollisionExit both go through Raise and differ only in the lists they hand to
 * it. Raise reports the raw contact first, then looks for a detectable on the other object and
 * reports it with its owner unless that owner is this detector's own.
 */
namespace Vantor;

/// <summary>
/// Reports its object's collisions: every one as a raw event, and those with another main's detectable together with
/// its owner.
/// </summary>
public sealed class CollisionDetector : BaseCollisionDetector, ICollisionEnter, ICollisionExit
{
    /// <summary>Collisions with this main's own detectables are only reported raw.</summary>
    [Serialized]
    private MainBehaviour? _ownerBehaviour;

    private readonly CallbackList<Action<CollisionEventArgs>> _enter = new();
    private readonly CallbackList<Action<CollisionEventArgs>> _exit = new();
    private readonly CallbackList<Action<Contact>> _anyEnter = new();
    private readonly CallbackList<Action<Contact>> _anyExit = new();
    private Collider? _collider;

    public override event Action<CollisionEventArgs> onCollisionEnter
    {
        add => _enter.Add(value);
        remove => _enter.Remove(value);
    }

    public override event Action<CollisionEventArgs> onCollisionExit
    {
        add => _exit.Add(value);
        remove => _exit.Remove(value);
    }

    public event Action<Contact> onAnyCollisionEnter
    {
        add => _anyEnter.Add(value);
        remove => _anyEnter.Remove(value);
    }

    public event Action<Contact> onAnyCollisionExit
    {
        add => _anyExit.Add(value);
        remove => _anyExit.Remove(value);
    }

    /// <summary>
    /// Looked up on first use and then kept. While none is found, each read searches again.
    /// </summary>
    public override Collider? Collider => _collider ??= GetComponent<Collider>();

    /// <summary>
    /// Read at each contact, so a new owner applies from the next collision on.
    /// </summary>
    public MainBehaviour? OwnerBehaviour
    {
        get => _ownerBehaviour;
        set => _ownerBehaviour = value;
    }

    public void CollisionEnter(Contact contact) => Raise(contact, _anyEnter, _enter);

    public void CollisionExit(Contact contact) => Raise(contact, _anyExit, _exit);

    private void Raise(
        Contact contact,
        CallbackList<Action<Contact>> any,
        CallbackList<Action<CollisionEventArgs>> described
    )
    {
        // Comes before the tests below, so contacts with objects that have no detectable are
        // reported here too.
        any.Raise(contact);
        if (contact.Other.GetComponent<CollisionDetectable>() is not { } detectable)
            return;
        var owner = detectable.Owner;
        // The Alive test matters when neither side has an owner: null would equal null, and the
        // collision would be dropped as the main's own.
        if (Alive(_ownerBehaviour) && owner == _ownerBehaviour)
            return;
        var args = new CollisionEventArgs(this, detectable, contact, owner);
        described.Raise(args);
    }
}

public abstract class BaseCollisionDetector : Component
{
    public abstract event Action<CollisionEventArgs> onCollisionEnter;

    public abstract event Action<CollisionEventArgs> onCollisionExit;

    public abstract Collider? Collider { get; }
}

/// <summary>
/// CollidedMain is the detectable's owner as read at the contact. It can be null, so receivers must
/// check it.
/// </summary>
public readonly record struct CollisionEventArgs(
    CollisionDetector Detector,
    CollisionDetectable Detectable,
    Contact Collision,
    IMainBehaviour? CollidedMain
);
