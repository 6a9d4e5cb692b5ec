namespace Drevno;

/// <summary>Raises an event for each contact that passes its filter, also while it is disabled.</summary>
public abstract class BaseInteractionController<T, P> : PhysicsInteractionFilter
    where T : Collector<P>
{
    /// <summary>Subscribe to a collector; otherwise other code must call <see cref="OnInteraction"/>.</summary>
    [Serialized]
    private bool selfInteractionControl;

    /// <summary>Defaults to the collector on the same object.</summary>
    [Serialized]
    private T? triggerCollector;

    [Serialized]
    private EngineEvent<P> onInteractionEvent = new();

    public override void Initialize()
    {
        base.Initialize();
        if (!selfInteractionControl)
            return;
        if (triggerCollector is null)
        {
            Log.Info("Trigger collector is null", this);
            triggerCollector = GetComponent<T>();
        }
        if (triggerCollector is null)
            Log.Error($"{Name} has no {typeof(T).Name} to subscribe to", this);
        else
            triggerCollector.Assign(OnInteraction);
    }

    public abstract void OnInteraction(P other);

    public void AssignListener(BaseInteractionResponse<T, P> response) => AssignListener(response.OnResponse);

    public void RemoveListener(BaseInteractionResponse<T, P> response) => RemoveListener(response.OnResponse);

    public void AssignListener(Action<P> callback) => onInteractionEvent.AddListener(callback);

    public void RemoveListener(Action<P> callback) => onInteractionEvent.RemoveListener(callback);

    protected override void WhenDestroyed()
    {
        if (selfInteractionControl && Alive(triggerCollector))
            triggerCollector.UnAssign(OnInteraction);
        base.WhenDestroyed();
    }

    /// <summary>The filter sees the object of the collider's body, if it has one.</summary>
    private protected void RaiseIfAccepted(Collider other, P contact)
    {
        if (ApplyFilter(other.AttachedRigidbody?.SceneObject ?? other.SceneObject))
            onInteractionEvent.Invoke(contact);
    }
}
