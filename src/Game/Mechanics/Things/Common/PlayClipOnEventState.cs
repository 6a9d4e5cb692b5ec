/*
 * Alternates between two clips: raising the channel starts the event clip, whose end handler
 * returns to the idle clip.
 */
namespace Game;

/// <summary>Plays a clip from its start whenever a channel is raised, and an idle clip in between.</summary>
public sealed class PlayClipOnEventState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer _event;

    [Serialized]
    private AnimationPlayer _clipster;

    [Serialized]
    private ClipTransition _clip;

    [Serialized]
    private ClipTransition _idleClip;

    /// <summary>
    /// Created once, so that raising the channel does not allocate a new delegate each time.
    /// </summary>
    private readonly Action _idle;

    public PlayClipOnEventState() => _idle = Idle;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        Idle();
        this.Subscribe(_event, s => s._clipster.Play(s._clip, s._idle));
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        if (_clipster.States.TryGetValue(_idleClip.Key, out var idle))
            idle.Stop();
    }

    private void Idle()
    {
        // The event clip is not stopped on exit, so its end handler can still run afterwards and
        // would restart the idle clip.
        if (IsRunning)
            _clipster.Play(_idleClip);
    }
}
