namespace Game;

/// <summary>Scales its object down while pressed. An animator on the object pauses meanwhile.</summary>
public sealed class DoScaleButtonClick : Component, IPointerDown, IPointerUp
{
    [Serialized]
    private Vector3 ScaleDownTo = new(0.9f);

    [Serialized]
    private Ease ScaleDownEase = Ease.OutQuad;

    /// <summary>In seconds of real time.</summary>
    [Serialized]
    private float ScaleDownDuration;

    [Serialized]
    private Vector3 ScaleUpTo = Vector3.One;

    [Serialized]
    private Ease ScaleUpEase = Ease.OutQuad;

    /// <summary>In seconds of real time.</summary>
    [Serialized]
    private float ScaleUpDuration;

    private Animator? anim;
    private Tween? sequence;

    public void PointerDown(PointerEvent pointer)
    {
        // Start the tween first: it completes a running scale-up, which re-enables the animator.
        ScaleTo(ScaleDownTo, ScaleDownDuration, ScaleDownEase);
        anim?.Enabled = false;
    }

    public void PointerUp(PointerEvent pointer) =>
        ScaleTo(ScaleUpTo, ScaleUpDuration, ScaleUpEase).OnDone(() => anim?.Enabled = true);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        anim = GetComponent<Animator>();
    }

    private Tween ScaleTo(Vector3 scale, float duration, Ease ease)
    {
        sequence?.Complete();
        return sequence = Tweens.Scale(Transform, scale, duration).Ease(ease).Unscaled();
    }
}
