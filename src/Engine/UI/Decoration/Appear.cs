namespace Engine;

/// <summary>Springs into place whenever its object is switched on, also while the game's time stands still.</summary>
public sealed class Appear : Component
{
    private const float FadeTime = 0.1f;

    [Serialized]
    private float _delay;

    [Serialized]
    private float _duration = 0.28f;

    /// <summary>Size at the start.</summary>
    [Serialized]
    private float _from = 0.7f;

    /// <summary>Units that it rises.</summary>
    [Serialized]
    private float _rise;

    private CanvasGroup? _group;
    private float _below;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _group = GetComponent<CanvasGroup>();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Show(0);
        Tweens.Float(this, 0, 1, _duration, Show).Ease(Ease.OutBack).After(_delay).Unscaled();
        if (_group is not null)
            Tweens.Float(this, 0, 1, FadeTime, alpha => _group.Alpha = alpha).After(_delay).Unscaled();
    }

    protected override void WhenDisabled()
    {
        Tweens.StopAll(this);
        Show(1);
        base.WhenDisabled();
    }

    private void Show(float share)
    {
        var size = _from + (1 - _from) * share;
        Transform.LocalScale = new Vector3(size, size, 1);
        // Others may move it meanwhile.
        var below = _rise * (1 - share);
        ((RectTransform)Transform).AnchoredPosition += new Vector2(0, _below - below);
        _below = below;
        if (share == 0 && _group is not null)
            _group.Alpha = 0;
    }
}
