namespace Drevno.UI;

/// <summary>Grows to full scale, and shrinks to zero.</summary>
public sealed class UIScaleAnimation : UIAnimation
{
    /// <summary>The scale at which showing starts.</summary>
    [Serialized]
    public float From;

    public override void Show(RectTransform transform)
    {
        transform.LocalScale = new Vector3(From);
        Play(Tweens.Scale(transform, Vector3.One, Time), Delay);
    }

    public override void Hide(RectTransform transform) =>
        Play(Tweens.Scale(transform, Vector3.Zero, Time), HideDelay).OnDone(OnHide);
}
