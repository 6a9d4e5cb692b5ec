namespace Game;

/// <summary>Shows and hides a canvas group or an image on two channels. It starts hidden; an image fades out.</summary>
public sealed class SimpleHideShowPanelState : MonoStateComponent
{
    private const float FadeDuration = 0.5f;

    [Serialized]
    private EventSignalContainer _showEvent;

    [Serialized]
    private EventSignalContainer _hideEvent;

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
        this.Subscribe(_showEvent, s => s.SetAlpha(1));
        this.Subscribe(_hideEvent, s => s.Hide());
    }

    private void Hide()
    {
        _fade?.Stop();
        if (_useCanvasGroup)
            SetAlpha(0);
        else
            _fade = Tweens.Fade(_image!, 0, FadeDuration).Ease(Ease.Linear).Unscaled();
    }

    private void SetAlpha(float alpha)
    {
        _fade?.Stop();
        if (_useCanvasGroup)
            _canvasGroup!.Alpha = alpha;
        else
            _image!.SetAlpha(alpha);
    }
}
