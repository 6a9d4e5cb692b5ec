/*
 * Offers one helper for each kind of detector, so that states need not pair adding and removing
 * handlers themselves. Each helper hands the state's Subscribe the detector, one action that adds
 * a handler to an event, one that removes it, and the callback. Callbacks get the state as their
 * first argument, so callers can pass lambdas that capture nothing.
 */
namespace Vantor;

/// <summary>Subscribes a state to a detector's enter and exit events until the state exits.</summary>
public static class DetectorSubscriptions
{
    public static void SubscribeColliders<TState>(
        this TState state,
        BaseTriggerDetector? detector,
        Action<TState, Collider> enter,
        Action<TState, Collider>? exit = null
    )
        where TState : MonoStateComponent
    {
        // Both actions must name the same event; otherwise the handler would stay attached after
        // the state's exit.
        state.Subscribe(detector, (d, h) => d.onTriggerEnter += h, (d, h) => d.onTriggerEnter -= h, enter);
        if (exit is not null)
            state.Subscribe(detector, (d, h) => d.onTriggerExit += h, (d, h) => d.onTriggerExit -= h, exit);
    }

    /// <summary>
    /// Here the enter callback may be null, for states that only need to know when something
    /// leaves; exit is required.
    /// </summary>
    public static void SubscribeOwners<TState>(
        this TState state,
        BaseTriggerDetector? detector,
        Action<TState, TriggerEventArgs>? enter,
        Action<TState, TriggerEventArgs> exit
    )
        where TState : MonoStateComponent
    {
        if (enter is not null)
            state.Subscribe(detector, (d, h) => d.onArgTriggerEnter += h, (d, h) => d.onArgTriggerEnter -= h, enter);
        state.Subscribe(detector, (d, h) => d.onArgTriggerExit += h, (d, h) => d.onArgTriggerExit -= h, exit);
    }

    /// <summary>
    /// Listens to another state rather than to a component, and gets its unique events instead of
    /// those of single colliders.
    /// </summary>
    public static void SubscribeMains<TState>(
        this TState state,
        TriggerMainDetectionState? detector,
        Action<TState, TriggerEventArgs> enter,
        Action<TState, TriggerEventArgs> exit
    )
        where TState : MonoStateComponent
    {
        state.Subscribe(detector, (d, h) => d.onUniqueEnter += h, (d, h) => d.onUniqueEnter -= h, enter);
        state.Subscribe(detector, (d, h) => d.onUniqueExit += h, (d, h) => d.onUniqueExit -= h, exit);
    }

    /// <summary>
    /// Covers only the collisions that a detector describes with a detectable. Raw contacts are not
    /// delivered here; CollisionDetector has separate events for them.
    /// </summary>
    public static void SubscribeCollisions<TState>(
        this TState state,
        BaseCollisionDetector? detector,
        Action<TState, CollisionEventArgs> enter,
        Action<TState, CollisionEventArgs> exit
    )
        where TState : MonoStateComponent
    {
        state.Subscribe(detector, (d, h) => d.onCollisionEnter += h, (d, h) => d.onCollisionEnter -= h, enter);
        state.Subscribe(detector, (d, h) => d.onCollisionExit += h, (d, h) => d.onCollisionExit -= h, exit);
    }

    public static void SubscribeMasters<TState>(
        this TState state,
        DetectionComponent? detector,
        Action<TState, DetectionArgs> enter,
        Action<TState, DetectionArgs> exit
    )
        where TState : MonoStateComponent
    {
        state.Subscribe(detector, (d, h) => d.onMasterEnter += h, (d, h) => d.onMasterEnter -= h, enter);
        state.Subscribe(detector, (d, h) => d.onMasterExit += h, (d, h) => d.onMasterExit -= h, exit);
    }
}
