/*
 * Turns the engine's physics callbacks into Collector events. Each sealed class implements one
 * callback interface and hands its data to Invoke, which raises the subscribers. The abstract
 * class above each group of three fixes the payload type, so a controller can subscribe without
 * knowing the phase.
 */
namespace Drevno;

public enum PhysicsInteractionType
{
    Enter,
    Stay,
    Exit,
}

/// <summary>
/// A controller looks up this base type, so the subclass present on the object decides whether it
/// hears enter, stay or exit.
/// </summary>
public abstract class TriggerCollector : Collector<Collider>;

public sealed class TriggerEnterCollector : TriggerCollector, ITriggerEnter
{
    /// <summary>
    /// Trigger subscribers get just the other collider, unwrapped from the contact.
    /// </summary>
    public void TriggerEnter(Contact contact) => Invoke(contact.Other);
}

public sealed class TriggerStayCollector : TriggerCollector, ITriggerStay
{
    public void TriggerStay(Contact contact) => Invoke(contact.Other);
}

public sealed class TriggerExitCollector : TriggerCollector, ITriggerExit
{
    public void TriggerExit(Contact contact) => Invoke(contact.Other);
}

public abstract class Trigger2DCollector : Collector<Collider2D>;

public sealed class Trigger2DEnterCollector : Trigger2DCollector, ITriggerEnter2D
{
    public void TriggerEnter2D(Contact2D contact) => Invoke(contact.Other);
}

public sealed class Trigger2DStayCollector : Trigger2DCollector, ITriggerStay2D
{
    public void TriggerStay2D(Contact2D contact) => Invoke(contact.Other);
}

public sealed class Trigger2DExitCollector : Trigger2DCollector, ITriggerExit2D
{
    public void TriggerExit2D(Contact2D contact) => Invoke(contact.Other);
}

/// <summary>
/// Collision payloads stay whole, so subscribers can read the contact itself; the controller takes
/// the other collider from it for filtering.
/// </summary>
public abstract class CollisionCollector : Collector<Contact>;

public sealed class CollisionEnterCollector : CollisionCollector, ICollisionEnter
{
    public void CollisionEnter(Contact contact) => Invoke(contact);
}

public sealed class CollisionStayCollector : CollisionCollector, ICollisionStay
{
    public void CollisionStay(Contact contact) => Invoke(contact);
}

public sealed class CollisionExitCollector : CollisionCollector, ICollisionExit
{
    public void CollisionExit(Contact contact) => Invoke(contact);
}

public abstract class Collision2DCollector : Collector<Contact2D>;

public sealed class Collision2DEnterCollector : Collision2DCollector, ICollisionEnter2D
{
    public void CollisionEnter2D(Contact2D contact) => Invoke(contact);
}

public sealed class Collision2DStayCollector : Collision2DCollector, ICollisionStay2D
{
    public void CollisionStay2D(Contact2D contact) => Invoke(contact);
}

public sealed class Collision2DExitCollector : Collision2DCollector, ICollisionExit2D
{
    public void CollisionExit2D(Contact2D contact) => Invoke(contact);
}
