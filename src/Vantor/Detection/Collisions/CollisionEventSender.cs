/*
 * Passes each engine collision callback straight on as an event, without looking for a detectable
 * or an owner as CollisionDetector does.
 */
namespace Vantor;

/// <summary>Relays the collisions of its object, unfiltered.</summary>
public sealed class CollisionEventSender : Component, ICollisionEnter, ICollisionExit
{
    public event Action<Contact>? onCollisionEnter;
    public event Action<Contact>? onCollisionExit;

    public void CollisionEnter(Contact contact) => onCollisionEnter?.Invoke(contact);

    public void CollisionExit(Contact contact) => onCollisionExit?.Invoke(contact);
}
