namespace Drevno.UI;

/// <summary>Fades the element's canvas group. Showing ignores the delay.</summary>
public sealed class UIFadeAnimation : UIAnimation
{
    /// <summary>The alpha while hidden.</summary>
    [Serialized]
    public float From;

    public override void Show(RectTransform transform)
    {
        if (!transform.TryGetComponent(out CanvasGroup? group))
            return;
        group.Alpha = From;
        Play(Tweens.Fade(group, 1, Time), 0);
    }

    public override void Hide(RectTransform transform)
    {
        if (transform.TryGetComponent(out CanvasGroup? group))
            Play(Tweens.Fade(group, From, Time), HideDelay).OnDone(OnHide);
    }
}
