namespace Drevno;

/// <summary>Raises events at one moment of an animator state.</summary>
public sealed class EventAnimator : TimedStateBehaviour
{
    /// <summary>Authored calls; they run before the game event is raised.</summary>
    [Serialized]
    public EngineEvent UEvent = new();

    [Serialized]
    public GameEvent? GEvent;

    /// <summary>The moment of the state at which the events are raised.</summary>
    [Serialized]
    public UpdateTime UpdateTime;

    public void RaiseEvents()
    {
        UEvent.Invoke();
        GEvent?.Raise(null);
    }

    protected override void Run(Animator animator, UpdateTime moment)
    {
        if (moment == UpdateTime)
            RaiseEvents();
    }
}
