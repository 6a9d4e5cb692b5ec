namespace Drevno.UI;

/// <summary>One way in which a <see cref="UIAnimatable"/> appears and disappears.</summary>
public abstract class UIAnimation
{
    [Serialized]
    public Ease Ease;

    /// <summary>Seconds before showing starts.</summary>
    [Serialized]
    public float Delay;

    /// <summary>Seconds before hiding starts.</summary>
    [Serialized]
    public float HideDelay;

    /// <summary>The duration in seconds.</summary>
    [Serialized]
    public float Time;

    /// <summary>Run in real time.</summary>
    [Serialized]
    public bool Unscaled = true;

    private Tween? _tween;

    /// <summary>Runs when hiding has finished.</summary>
    public Action? OnEndEvent { get; set; }

    public abstract void Show(RectTransform transform);

    public abstract void Hide(RectTransform transform);

    public void OnHide() => OnEndEvent?.Invoke();

    /// <summary>Stops at the current value without raising the end event.</summary>
    internal void Cancel()
    {
        _tween?.Stop();
        OnEndEvent = null;
    }

    /// <summary>Replaces the running tween.</summary>
    protected Tween Play(Tween tween, float delay)
    {
        _tween?.Stop();
        return _tween = (Unscaled ? tween.Unscaled() : tween).Ease(Ease).After(delay);
    }
}
