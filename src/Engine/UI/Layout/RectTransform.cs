namespace Engine;

/// <summary>A transform with an area, placed by anchors inside its parent's. A new one fills its parent.</summary>
public sealed class RectTransform : Transform
{
    [Serialized, Word("at")]
    private Vector2 _anchoredPosition;

    private Vector3 _placed = new(float.NaN);

    /// <summary>Lower left anchor, as shares of the parent's size.</summary>
    [field: Serialized, Word("anchor")]
    public Vector2 AnchorMin { get; set; }

    /// <summary>Upper right anchor; equal to the lower left one, the area keeps its own size.</summary>
    [field: Serialized, Word("anchor")]
    public Vector2 AnchorMax { get; set; } = Vector2.One;

    /// <summary>The point of the area that its position speaks of.</summary>
    [field: Serialized, Word("pivot")]
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>What the area's size adds to the span between its anchors.</summary>
    [field: Serialized, Word("size")]
    public Vector2 SizeDelta
    {
        get;
        set => field = MathUtil.Finite(value, field);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            TakeMoves();
            return _anchoredPosition;
        }
        set
        {
            TakeMoves();
            _anchoredPosition = MathUtil.Finite(value, _anchoredPosition);
            Place();
        }
    }

    public Vector2 Size => ParentSize * (AnchorMax - AnchorMin) + SizeDelta;

    /// <summary>The area around the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
        }
    }

    private RectTransform? Container => Parent as RectTransform;

    private Vector2 ParentSize => Container?.Size ?? Vector2.Zero;

    /// <summary>Sets the width (0) or height (1), wherever the anchors are.</summary>
    public void SetSizeWithCurrentAnchors(int axis, float size)
    {
        var delta = SizeDelta;
        delta[axis] = size - ParentSize[axis] * (AnchorMax[axis] - AnchorMin[axis]);
        SizeDelta = delta;
    }

    /// <summary>Puts a part of fixed size at an anchor.</summary>
    public RectTransform At(Vector2 anchor, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = anchor;
        SizeDelta = size;
        AnchoredPosition = position;
        return this;
    }

    /// <summary>Moves to where anchors and parent want the area.</summary>
    internal void Place()
    {
        if (Container is not { } parent)
            return;
        TakeMoves();
        var area = parent.Rect;
        var anchor = area.Min + area.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);
        var place = new Vector3(anchor + _anchoredPosition, LocalPosition.Z);
        if (place != LocalPosition)
            LocalPosition = place;
        _placed = place;
    }

    /// <summary>Counts what others did to the local position as a move of the area.</summary>
    private void TakeMoves()
    {
        var moved = LocalPosition - _placed;
        if (float.IsNaN(moved.X) || moved == Vector3.Zero)
            return;
        _anchoredPosition += new Vector2(moved.X, moved.Y);
        _placed = LocalPosition;
    }
}
