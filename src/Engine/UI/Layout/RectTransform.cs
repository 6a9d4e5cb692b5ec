namespace Engine;

/// <summary>A transform with a rect, anchored inside its parent's rect. By default it fills the parent.</summary>
public sealed class RectTransform : Transform
{
    [Serialized, Word("at")]
    private Vector2 _anchoredPosition;

    private Vector3 _lastPosition = new(float.NaN);

    /// <summary>The bottom left anchor, as fractions of the parent's size.</summary>
    [field: Serialized, Word("anchor")]
    public Vector2 AnchorMin { get; set; }

    /// <summary>The top right anchor; when both anchors are equal, the size is independent of the parent.</summary>
    [field: Serialized, Word("anchor")]
    public Vector2 AnchorMax { get; set; } = Vector2.One;

    /// <summary>The point of the rect that its position refers to, as fractions of its size.</summary>
    [field: Serialized, Word("pivot")]
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>The rect's size minus the span between its anchors.</summary>
    [field: Serialized, Word("size")]
    public Vector2 SizeDelta
    {
        get;
        set => field = MathUtil.Finite(value, field);
    }

    /// <summary>The pivot's offset from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            AbsorbExternalMoves();
            return _anchoredPosition;
        }
        set
        {
            AbsorbExternalMoves();
            _anchoredPosition = MathUtil.Finite(value, _anchoredPosition);
            UpdatePosition();
        }
    }

    public Vector2 Size => ParentSize * (AnchorMax - AnchorMin) + SizeDelta;

    /// <summary>The rect in local space, with the pivot at the origin.</summary>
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

    /// <summary>Anchors the rect at one point with a fixed size.</summary>
    public RectTransform At(Vector2 anchor, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = anchor;
        SizeDelta = size;
        AnchoredPosition = position;
        return this;
    }

    /// <summary>Updates the local position from the anchors and the parent's rect.</summary>
    internal void UpdatePosition()
    {
        if (Container is not { } parent)
            return;
        AbsorbExternalMoves();
        var parentRect = parent.Rect;
        var anchor = parentRect.Min + parentRect.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);
        var position = new Vector3(anchor + _anchoredPosition, LocalPosition.Z);
        if (position != LocalPosition)
            LocalPosition = position;
        _lastPosition = position;
    }

    /// <summary>Folds external changes of the local position into the anchored position.</summary>
    private void AbsorbExternalMoves()
    {
        var moved = LocalPosition - _lastPosition;
        if (float.IsNaN(moved.X) || moved == Vector3.Zero)
            return;
        _anchoredPosition += new Vector2(moved.X, moved.Y);
        _lastPosition = LocalPosition;
    }
}
