/*
 * Connects a reaction to the controller on the same object: creation runs Initialize, then
 * AssignToCollector, which registers OnResponse as a listener. The closed types at the end fix the
 * collector and payload pair, and the lookup finds only a controller with the same pair.
 */
namespace Drevno;

/// <summary>Reacts to every contact that passes the controller on its object.</summary>
public abstract class BaseInteractionResponse<T, P> : Component
    where T : Collector<P>
{
    protected BaseInteractionController<T, P> interactionController;

    public abstract void OnResponse(P interaction);

    protected override void WhenCreated() => Initialize();

    protected virtual void Initialize() => AssignToCollector();

    protected virtual void AssignToCollector()
    {
        if (TryGetComponent(out interactionController!))
        {
            interactionController.AssignListener(this);
            return;
        }
        // The missing component is a controller, and only this response is destroyed, not its
        // object.
        Log.Info("No collector found!", this);
        Destroy(this);
    }
}

public abstract class BaseTriggerResponse : BaseInteractionResponse<TriggerCollector, Collider>;

public abstract class BaseTrigger2DResponse : BaseInteractionResponse<Trigger2DCollector, Collider2D>;

public abstract class BaseCollisionResponse : BaseInteractionResponse<CollisionCollector, Contact>;

public abstract class BaseCollision2DResponse : BaseInteractionResponse<Collision2DCollector, Contact2D>;
