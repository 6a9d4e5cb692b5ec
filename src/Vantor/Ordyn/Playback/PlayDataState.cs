namespace Vantor;

/// <summary>Plays an animation when its actor enters, and may end with it.</summary>
public abstract class PlayDataState : MonoStateComponent
{
    [Serialized]
    private bool _finishOnAnimationEnd;

    /// <summary>At the end, stop the main instead of finishing the state.</summary>
    [Serialized]
    private bool _finishMeansStopMain;

    /// <summary>Which of the animation's twin states plays next.</summary>
    [Serialized]
    private bool _isSwap;

    private readonly Action<ClipsterPlayData> _onEnd;
    private ClipsterPlayData? _played;

    protected PlayDataState() => _onEnd = OnEnd;

    /// <summary>Restarts the animation while the state runs.</summary>
    public virtual void Play()
    {
        if (IsRunning)
            PlayerState.Play(PlayData, false, false);
    }

    protected abstract ClipsterLayerPlayerState PlayerState { get; }

    protected abstract ClipsterPlayData PlayData { get; }

    protected void Begin(bool useSwap)
    {
        _played = PlayData;
        if (_finishOnAnimationEnd)
            _played.onEnd += _onEnd;
        PlayerState.Play(_played, useSwap, _isSwap);
        if (useSwap)
            _isSwap = !_isSwap;
    }

    protected override void OnActorExit()
    {
        base.OnActorExit();
        if (_played is not null)
            _played.onEnd -= _onEnd;
    }

    private void OnEnd(ClipsterPlayData playData)
    {
        if (_finishMeansStopMain)
            Main.StopIfNot();
        else
            FinishIfNot();
    }
}
