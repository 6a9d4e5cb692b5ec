using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a part of the interface is; the window's shader knows the same numbers.</summary>
public enum UiKind
{
    Box,
    Shadow,
    Arc,
    Glyph,
    Icon,
    Texture,
}

/// <summary>One part of the interface as the window draws it: all of them go to it in one list.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct UiPart
{
    /// <summary>The sheet's directions for one step right and one down.</summary>
    public Vector4 Axes;

    /// <summary>Origin on the sheet, kind, alpha.</summary>
    public Vector4 Place;

    /// <summary>The drawn rectangle: x, y, width, height, y down.</summary>
    public Vector4 Quad;

    /// <summary>Box: width, height, radius, edge. Arc: radius, width, from, to. Else the place in the picture.</summary>
    public Vector4 Shape;

    /// <summary>Box: shine, blur, filled width, stripe. Arc: round, fading. Glyph: boldness. Picture: radius.</summary>
    public Vector4 More;

    public Vector4 Top;
    public Vector4 Face;
    public Vector4 Edge;

    /// <summary>Middle and half size of the mask on the sheet.</summary>
    public Vector4 Mask;

    /// <summary>The mask's radius; what it does: 0 nothing, 1 cuts away what is outside, -1 what is inside; 1 to add to the picture.</summary>
    public Vector4 MaskMore;
}

/// <summary>Parts that are drawn together.</summary>
internal readonly record struct UiRun(
    int Start,
    int Count,
    Matrix4x4 CanvasToWorld,
    bool IsOnScreen,
    Texture? Texture,
    bool Multiplies
);
