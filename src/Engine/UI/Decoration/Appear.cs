namespace Engine;

/// <summary>Plays a pop-in animation whenever its object is activated, even while the game is paused.</summary>
public sealed class Appear : Component
{
    private const float FadeTime = 0.1f;

    [Serialized]
    private float _delay;

    [Serialized]
    private float _duration = 0.28f;

    /// <summary>The initial scale.</summary>
    [Serialized]
    private float _from = 0.7f;

    /// <summary>The distance that it slides up, in canvas units.</summary>
    [Serialized]
    private float _rise;

    private CanvasGroup? _group;
    private float _appliedOffset;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _group = GetComponent<CanvasGroup>();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Apply(0);
        Tweens.Float(this, 0, 1, _duration, Apply).Ease(Ease.OutBack).After(_delay).Unscaled();
        if (_group is not null)
            Tweens.Float(this, 0, 1, FadeTime, alpha => _group.Alpha = alpha).After(_delay).Unscaled();
    }

    protected override void WhenDisabled()
    {
        Tweens.StopAll(this);
        Apply(1);
        base.WhenDisabled();
    }

    private void Apply(float progress)
    {
        var size = _from + (1 - _from) * progress;
        Transform.LocalScale = new Vector3(size, size, 1);
        // Applied as a delta, because other code may move the rect meanwhile.
        var offset = _rise * (1 - progress);
        ((RectTransform)Transform).AnchoredPosition += new Vector2(0, _appliedOffset - offset);
        _appliedOffset = offset;
        if (progress == 0 && _group is not null)
            _group.Alpha = 0;
    }
}
