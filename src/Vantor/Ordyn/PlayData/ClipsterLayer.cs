namespace Vantor;

/// <summary>Slows all animations of the player on its object for a limited time.</summary>
public sealed class ClipsterLayer : Component, IFrameTick
{
    private readonly Timer _slowMoTimer = new(1, true);
    private AnimationPlayer? _clipster;

    /// <param name="multiplier">Playback speed during the slowdown, from 0 to 1.</param>
    public void ApplySlowMo(float duration, float multiplier)
    {
        _slowMoTimer.Reset();
        _slowMoTimer.Duration = duration;
        SetSpeed(Math.Clamp(multiplier, 0, 1));
    }

    public void FrameTick()
    {
        if (_slowMoTimer.IsFinished)
            return;
        _slowMoTimer.Tick(1);
        if (_slowMoTimer.IsFinished)
            SetSpeed(1);
    }

    private void SetSpeed(float speed)
    {
        _clipster ??= GetComponent<AnimationPlayer>();
        if (_clipster is not null)
            _clipster.Speed = speed;
    }
}
