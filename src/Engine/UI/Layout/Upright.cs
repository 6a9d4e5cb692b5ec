namespace Engine;

/// <summary>Adjusts its rect while the window is in portrait.</summary>
[RequiresRectTransform]
public sealed class Upright : Component, IFrameTick
{
    /// <summary>Added to the position.</summary>
    [Serialized]
    private Vector2 _move;

    /// <summary>Added to the size.</summary>
    [Serialized]
    private Vector2 _grow;

    /// <summary>Added to both anchors.</summary>
    [Serialized]
    private Vector2 _anchorMove;

    private bool _isApplied;

    public void FrameTick()
    {
        if (_isApplied == Screen.Height > Screen.Width)
            return;
        _isApplied = !_isApplied;
        var (rect, sign) = ((RectTransform)Transform, _isApplied ? 1 : -1);
        rect.AnchorMin += _anchorMove * sign;
        rect.AnchorMax += _anchorMove * sign;
        rect.SizeDelta += _grow * sign;
        rect.AnchoredPosition += _move * sign;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        FrameTick();
    }
}
