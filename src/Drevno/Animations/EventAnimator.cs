namespace Drevno;

/// <summary>Raises events at one moment of an animator state.</summary>
public sealed class EventAnimator : TimedStateBehaviour
{
    [Serialized]
    public EngineEvent UEvent = new();

    [Serialized]
    public GameEvent? GEvent;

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
