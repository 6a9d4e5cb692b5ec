using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The kind of a UI part. The values must match those in the UI shader.</summary>
public enum UiKind
{
    Box,
    Shadow,
    Arc,
    Glyph,
    Icon,
    Texture,
}

/// <summary>The GPU instance data of one UI part.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct UiPart
{
    /// <summary>The canvas-space directions of one unit right and one unit down.</summary>
    public Vector4 Axes;

    /// <summary>The origin on the canvas, the kind and the alpha.</summary>
    public Vector4 Origin;

    /// <summary>The drawn rectangle: x, y, width, height, y down.</summary>
    public Vector4 Quad;

    /// <summary>
    /// Box: width, height, radius, border width. Arc: radius, width, from, to. Otherwise the texture rect.
    /// </summary>
    public Vector4 Shape;

    /// <summary>Box: shine, blur, filled width, stripe. Arc: round, fading. Glyph: boldness. Texture: radius.</summary>
    public Vector4 More;

    public Vector4 Top;
    public Vector4 Face;
    public Vector4 Edge;

    /// <summary>The mask's center and half size on the canvas.</summary>
    public Vector4 Mask;

    /// <summary>
    /// X is the mask's radius. Y is its mode: 0 off, 1 clips the outside, -1 clips the inside. Z is 1 for additive
    /// blending.
    /// </summary>
    public Vector4 MaskMore;

    /// <summary>Whether it is a rectangle of one opaque color that covers a whole canvas of this size.</summary>
    public readonly bool Covers(Vector2 canvasSize)
    {
        const float Tolerance = 0.01f;
        var isOpaque = (UiKind)Origin.Z == UiKind.Box && Origin.W * Face.W >= 1 && MaskMore == Vector4.Zero;
        var isPlain = Top == Face && Shape is { Z: 0, W: 0 } && More is { X: 0, Z: < 0, W: 0 };
        var topLeft = new Vector2(Origin.X, -Origin.Y);
        var half = canvasSize / 2 - new Vector2(Tolerance);
        return isOpaque
            && isPlain
            && Axes == new Vector4(1, 0, 0, -1)
            && Vector2.LessThanAll(topLeft, -half)
            && Vector2.GreaterThanAll(topLeft + Shape.AsVector2(), half);
    }
}

/// <summary>A range of parts drawn in one call.</summary>
internal readonly record struct UiRun(
    int Start,
    int Count,
    Matrix4x4 CanvasToWorld,
    bool IsOnScreen,
    Texture? Texture,
    bool Multiplies
);
