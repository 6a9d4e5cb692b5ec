/*
 * Keeps a flag for the requested state and starts the enabled animations when it changes;
 * repeating a request does nothing. Show cancels what still runs, activates the object and starts
 * the animations. Hide raises onHide and then either deactivates the object at once or counts the
 * animations it starts. Each of those reports back through OnAnimationHide, and the last one may
 * deactivate the object.
 */
namespace Drevno.UI;

/// <summary>Shows and hides a UI element with up to four animations at once.</summary>
[RequiresRectTransform]
public sealed class UIAnimatable : Component
{
    /// <summary>Seconds of game time from <see cref="Show"/> to <see cref="onShow"/>.</summary>
    [Serialized]
    public float EventDelay;

    [Serialized]
    public EngineEvent onShow = new();

    [Serialized]
    public EngineEvent onHide = new();

    [Serialized]
    public bool Move;

    [Serialized]
    public UIMoveAnimation moveAnimation = new();

    [Serialized]
    public bool Scale;

    [Serialized]
    public UIScaleAnimation scaleAnimation = new();

    /// <summary>Needs a canvas group on the element.</summary>
    [Serialized]
    public bool Fade;

    [Serialized]
    public UIFadeAnimation fadeAnimation = new();

    [Serialized]
    public bool HasAnimator;

    [Serialized]
    public UIAnimator animatorAnimation = new();

    [Serialized]
    private bool deactivateOnHide = true;

    [Serialized]
    private bool hideAtStart = true;

    /// <summary>Hide animations that are still running.</summary>
    private int animationCount;
    /// <summary>
    /// The requested state, not the visible one: it is already false while hide animations still
    /// play.
    /// </summary>
    private bool isActive;

    /// <summary>Cancels a running hide.</summary>
    public void Show()
    {
        if (isActive)
            return;
        // Must precede SetActive, which may run WhenCreated; that would otherwise see false and
        // deactivate the element again.
        isActive = true;
        // Otherwise a hide still in progress could finish later and deactivate the element that
        // was just shown.
        CancelAnimations();
        SceneObject.SetActive(true);
        if (SceneObject.ActiveInHierarchy)
            this.SetTimeout(onShow.Invoke, EventDelay);
        foreach (var animation in EnabledAnimations())
            animation.Show((RectTransform)Transform);
    }

    public void Hide(bool instant)
    {
        if (!isActive)
            return;
        // Cleared before the event, so that a Show called by a listener is not ignored as a
        // repeat.
        isActive = false;
        onHide.Invoke();
        // A listener may have shown the element again.
        if (isActive)
            return;
        if (instant)
        {
            SceneObject.SetActive(false);
            return;
        }
        foreach (var animation in EnabledAnimations())
        {
            // Counted before Hide, because UIAnimator may report its end within the call; the
            // guard in OnAnimationHide would drop an end that was not yet counted.
            animationCount++;
            animation.OnEndEvent = OnAnimationHide;
            animation.Hide((RectTransform)Transform);
        }
    }

    /// <summary>
    /// With move and fade enabled the count starts at 2: the first end leaves 1, the second reaches
    /// 0 and deactivates. Ends that arrive at a count of 0 are ignored.
    /// </summary>
    public void OnAnimationHide()
    {
        if (animationCount > 0 && --animationCount == 0 && deactivateOnHide)
            SceneObject.SetActive(false);
    }

    protected override void WhenCreated()
    {
        if (HasAnimator)
            animatorAnimation.Animator ??= GetComponent<Animator>();
        // An element that was authored inactive is created inside its first Show.
        isActive |= !hideAtStart;
        SceneObject.SetActive(isActive);
    }

    private IEnumerable<UIAnimation> EnabledAnimations()
    {
        if (Move)
            yield return moveAnimation;
        if (Scale)
            yield return scaleAnimation;
        if (Fade && SceneObject.HasComponent<CanvasGroup>())
            yield return fadeAnimation;
        else if (Fade)
            Log.Warning("There is no canvas group", this);
        if (HasAnimator)
            yield return animatorAnimation;
    }

    /// <summary>
    /// Goes through the animations regardless of their flags, so one that was disabled after it
    /// started is stopped too.
    /// </summary>
    private void CancelAnimations()
    {
        animationCount = 0;
        foreach (
            var animation in (ReadOnlySpan<UIAnimation>)
                [moveAnimation, scaleAnimation, fadeAnimation, animatorAnimation]
        )
            animation.Cancel();
    }
}
