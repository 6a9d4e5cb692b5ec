namespace Game;

/// <summary>Covers the screen between two ad events.</summary>
public sealed class InterstitialPanelHandlingState : MonoStateComponent
{
    private const float FadeTime = 0.5f;

    [Serialized]
    private AdEventSignalContainer _showEvent;

    [Serialized]
    private AdEventSignalContainer _hideEvent;

    /// <summary>Switch the canvas group instead of fading the image.</summary>
    [Serialized]
    private bool _useCanvasGroup;

    [Serialized]
    private CanvasGroup? _canvasGroup;

    [Serialized]
    private Image? _image;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        SetAlpha(0);
        this.Subscribe(_showEvent, (s, _) => s.SetAlpha(1));
        this.Subscribe(_hideEvent, (s, _) => s.Hide());
    }

    private void Hide()
    {
        if (_useCanvasGroup)
            SetAlpha(0);
        else if (_image is not null)
            Tweens.Fade(_image, 0, FadeTime).Unscaled();
    }

    private void SetAlpha(float alpha)
    {
        if (_useCanvasGroup)
        {
            _canvasGroup?.Alpha = alpha;
        }
        else if (_image is not null)
        {
            Tweens.StopAll(_image);
            _image.Color = _image.Color with { A = alpha };
        }
    }
}
