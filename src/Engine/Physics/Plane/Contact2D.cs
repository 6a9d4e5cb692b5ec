/*
 * Flattens a contact to the xy plane, then passes it to a listener through the 2D handler
 * interface that matches the contact's kind.
 */
namespace Engine;

/// <summary>A <see cref="Contact"/> between two 2D colliders.</summary>
public readonly record struct Contact2D(
    Collider2D Other,
    Collider2D Own,
    Vector2 Point,
    Vector2 Normal,
    Vector2 RelativeVelocity
)
{
    /// <summary>
    /// Both colliders must be Collider2D, or the casts throw. Dropping z doesn't renormalize: a
    /// normal of (0.6, 0, 0.8) becomes (0.6, 0).
    /// </summary>
    internal Contact2D(in Contact contact)
        : this(
            (Collider2D)contact.Other,
            (Collider2D)contact.Own,
            contact.Point.AsVector2(),
            contact.Normal.AsVector2(),
            contact.RelativeVelocity.AsVector2()
        ) { }

    internal void Notify(Component listener, ContactKinds kind)
    {
        // A listener without the matching interface is skipped, because the cast gives null.
        switch (kind)
        {
            case ContactKinds.TriggerEnter:
                (listener as ITriggerEnter2D)?.TriggerEnter2D(this);
                break;
            case ContactKinds.TriggerStay:
                (listener as ITriggerStay2D)?.TriggerStay2D(this);
                break;
            case ContactKinds.TriggerExit:
                (listener as ITriggerExit2D)?.TriggerExit2D(this);
                break;
            case ContactKinds.CollisionEnter:
                (listener as ICollisionEnter2D)?.CollisionEnter2D(this);
                break;
            case ContactKinds.CollisionStay:
                (listener as ICollisionStay2D)?.CollisionStay2D(this);
                break;
            // Takes every kind not listed above, so a new or combined kind would be reported as a
            // collision exit.
            default:
                (listener as ICollisionExit2D)?.CollisionExit2D(this);
                break;
        }
    }
}
