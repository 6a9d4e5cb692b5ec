namespace Game;

/// <summary>Blinks an image while the level is ending.</summary>
public sealed class ImageEndingBlinkAnimation : DirezizGameModeBehaviour
{
    [Serialized]
    private Image _image;

    [Serialized]
    private Color _toColor;

    /// <summary>Seconds from one color to the other.</summary>
    [Serialized]
    private float _blinkDuration = 0.5f;

    private Tween? _tweener;

    public override void OnGameModeEnding(bool wasEnding)
    {
        base.OnGameModeEnding(wasEnding);
        _tweener = Tweens.Color(_image, _toColor, _blinkDuration).Loop(yoyo: true);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        _tweener?.Stop();
    }
}
