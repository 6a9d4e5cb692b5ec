namespace Game;

/// <summary>Shows and hides a canvas group or an image. It starts hidden; an image fades out in real time.</summary>
public abstract class ShowHideViewState : MonoStateComponent
{
    private const float FadeDuration = 0.5f;

    /// <summary>Switch the canvas group instead of the image.</summary>
    [Serialized]
    private bool _useCanvasGroup;

    [Serialized]
    private CanvasGroup? _canvasGroup;

    [Serialized]
    private Image? _image;

    private Tween? _fade;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        SetAlpha(0);
    }

    protected void Show() => SetAlpha(1);

    protected void Hide()
    {
        _fade?.Stop();
        if (_useCanvasGroup)
            SetAlpha(0);
        else if (_image is not null)
            _fade = Tweens.Fade(_image, 0, FadeDuration).Ease(Ease.Linear).Unscaled();
    }

    private void SetAlpha(float alpha)
    {
        _fade?.Stop();
        if (_useCanvasGroup)
            _canvasGroup?.Alpha = alpha;
        else
            _image?.SetAlpha(alpha);
    }
}
