/*
 * Stores layer n as bit n of an int, so the implicit conversions let masks be combined with
 * integer operators.
 */
namespace Engine;

/// <summary>A set of layers, one bit each.</summary>
public readonly record struct LayerMask(int Value)
{
    public static readonly LayerMask Everything = new(~0);

    /// <summary>Ignores unknown names.</summary>
    public static LayerMask Of(params ReadOnlySpan<string> names)
    {
        var value = 0;
        foreach (var name in names)
            if (Layers.Named(name) is >= 0 and var layer)
                value |= 1 << layer;
        return new LayerMask(value);
    }

    /// <summary>
    /// For Value 8 and layer 3, the shift leaves 1. Layer 31 works too, as &amp; 1 drops the copied
    /// sign bits.
    /// </summary>
    public bool Contains(int layer) => (Value >> layer & 1) != 0;

    public static implicit operator LayerMask(int value) => new(value);

    public static implicit operator int(LayerMask mask) => mask.Value;
}
