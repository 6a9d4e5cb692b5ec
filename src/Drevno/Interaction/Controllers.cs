/*
 * Adapts each payload type to the shared filter: OnInteraction receives a collector's payload, and
 * RaiseIfAccepted tests the other collider's object, then passes the payload to the listeners.
 * Trigger payloads are themselves that collider, while collision payloads carry it in Other.
 */
namespace Drevno;

/// <summary>What the 3D and 2D trigger controllers share.</summary>
public abstract class BaseTriggerController<T, P> : BaseInteractionController<T, P>
    where T : Collector<P>
    where P : Collider
{
    /// <summary>Log every contact before it is filtered.</summary>
    [Serialized]
    private bool log;

    public override void OnInteraction(P other)
    {
        if (log)
            Log.Info($"Trigger from {Name} , trigger to {other} will be checked", this);
        // The first argument is what gets filtered, the second what listeners receive.
        RaiseIfAccepted(other, other);
    }
}

public sealed class TriggerController : BaseTriggerController<TriggerCollector, Collider>;

public sealed class Trigger2DController : BaseTriggerController<Trigger2DCollector, Collider2D>;

public sealed class CollisionController : BaseInteractionController<CollisionCollector, Contact>
{
    public override void OnInteraction(Contact other) => RaiseIfAccepted(other.Other, other);
}

public sealed class Collision2DController : BaseInteractionController<Collision2DCollector, Contact2D>
{
    public override void OnInteraction(Contact2D other) => RaiseIfAccepted(other.Other, other);
}
