namespace Drevno.UI;

/// <summary>
/// Sets animator triggers. The hiding state needs a <see cref="UIAnimationState"/> to report its end; without a hiding
/// state to enter, the hide ends immediately.
/// </summary>
public sealed class UIAnimator : UIAnimation
{
    /// <summary>Defaults to the animator on the element.</summary>
    [Serialized]
    public Animator? Animator;

    [Serialized]
    public string ShowTriggerName = "Show";

    [Serialized]
    public string HideTriggerName = "Hide";

    public override void Show(RectTransform transform) => Animator?.SetTrigger(ShowTriggerName);

    public override void Hide(RectTransform transform)
    {
        if (Animator?.SetTrigger(HideTriggerName) != true)
            OnHide();
    }
}
