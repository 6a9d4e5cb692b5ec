namespace Game;

/// <summary>Plays an opening sound that cross-fades into a loop.</summary>
public sealed class RQSpecialMechanicOpeningAudioEffect : SteppingState
{
    [Serialized]
    private AudioSource _openingSource;

    [Serialized]
    private AudioSource _loopSource;

    [Serialized]
    private AudioClip? _openingClip;

    [Serialized]
    private AudioClip? _loopClip;

    /// <summary>Volume over the opening timer's progress.</summary>
    [Serialized]
    private AnimationCurve _openingVolumeCurve = new();

    /// <summary>Volume over the opening timer's progress, not the loop timer's.</summary>
    [Serialized]
    private AnimationCurve _loopVolumeCurve = new();

    [Serialized]
    private Timer _openingTimer = new();

    /// <summary>When it finishes, the volumes stop changing.</summary>
    [Serialized]
    private Timer _loopTimer = new();

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _openingTimer.Reset();
        _loopTimer.Reset();
        _openingSource.Clip = _openingClip;
        _openingSource.Play();
        (_loopSource.Clip, _loopSource.Loops) = (_loopClip, true);
        _loopSource.Play();
        StartSteps(UpdateMode.Update);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        _openingSource.Stop();
        _loopSource.Stop();
    }

    protected override void Step()
    {
        _openingTimer.Tick(1);
        _loopTimer.Tick(1);
        _openingSource.Volume = _openingVolumeCurve.Evaluate(_openingTimer.Percentage);
        _loopSource.Volume = _loopVolumeCurve.Evaluate(_openingTimer.Percentage);
        if (_openingTimer.IsFinished)
            _openingSource.Stop();
        if (_loopTimer.IsFinished)
            StopSteps();
    }
}
