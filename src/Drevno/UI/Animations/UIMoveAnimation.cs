namespace Drevno.UI;

/// <summary>Slides an element that fills its parent in from outside the screen.</summary>
public sealed class UIMoveAnimation : UIAnimation
{
    /// <summary>Left and Right name the direction of the movement: Left enters from the right.</summary>
    [Serialized]
    public ScreenPosition From;

    public enum ScreenPosition
    {
        Top,
        Bottom,
        Left,
        Right,
    }

    private Vector2 OffScreen =>
        Screen.Size
        / Canvas.Scale
        * From switch
        {
            ScreenPosition.Top => new Vector2(0, 1.5f),
            ScreenPosition.Bottom => new Vector2(0, -1.5f),
            ScreenPosition.Left => Vector2.UnitX,
            _ => -Vector2.UnitX,
        };

    public override void Show(RectTransform transform)
    {
        (transform.SizeDelta, transform.AnchoredPosition) = (Vector2.Zero, OffScreen);
        Play(Tweens.MoveAnchored(transform, Vector2.Zero, Time), Delay);
    }

    public override void Hide(RectTransform transform) =>
        Play(Tweens.MoveAnchored(transform, OffScreen, Time), HideDelay).OnDone(OnHide);
}
