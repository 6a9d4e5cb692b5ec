/*
 * Describes a figure as a flat array of boxes, in which each entry names its parent by index.
 * Figure builds the trunk and head first and then one arm and one leg per side, 15 parts in all. A
 * parent comes before its children, so both renderers can pose a figure in a single forward pass.
 * A part turns about the X axis by Angle plus Swing times a sine, and its Pivot is measured from
 * the centre of the parent's box.
 */
namespace Bench;

/// <summary>One part of a walking character, which swings about a pivot on its parent.</summary>
internal readonly record struct CrowdPart(
    int Parent,
    Vector3 Pivot,
    Vector3 Center,
    Vector3 Size,
    float Radius,
    uint Color,
    float Angle = 0,
    float Swing = 0
)
{
    private const uint Skin = 0xF0C3A0;
    private const uint Trousers = 0x4D5874;
    private static readonly uint[] Shirts = [0xE8795A, 0x5AA9A0, 0xEFC15B, 0x7D8FD1, 0xC86F9B, 0x8DBB6A];
    private static readonly uint[] Hair = [0x4A3B3A, 0x8A5A3C, 0xD9B06A, 0x2F3548];

    public static CrowdPart[] Figure(int number)
    {
        // Six shirts and four hair colors give 12 combinations, so figure 12 looks like figure 0.
        // The number must not be negative, or the remainder would be a negative index.
        var shirt = Shirts[number % Shirts.Length];
        var parts = new List<CrowdPart>
        {
            new(-1, default, default, new(0.40f, 0.24f, 0.26f), 0.08f, Trousers),
            new(0, new(0, 0.32f, 0), default, new(0.50f, 0.50f, 0.30f), 0.11f, shirt, 0.06f),
            new(1, new(0, -0.02f, -0.22f), default, new(0.30f, 0.34f, 0.16f), 0.06f, 0x9A6B4B),
            new(1, new(0, 0.50f, 0), default, new(0.42f, 0.42f, 0.40f), 0.15f, Skin),
            new(3, new(0, 0.13f, -0.03f), default, new(0.47f, 0.24f, 0.46f), 0.11f, Hair[number % Hair.Length]),
        };
        for (var side = -1; side <= 1; side += 2)
        {
            // The index of this side's upper arm, 5 and then 10, read before the parts are added.
            // The forearm follows at arm + 1, the thigh at arm + 2, the shin at arm + 3 and the
            // foot at arm + 4, so reordering them breaks the parent indices below.
            var arm = parts.Count;
            parts.AddRange(
                new(
                    1,
                    new(side * 0.33f, 0.18f, 0),
                    new(0, -0.15f, 0),
                    new(0.16f, 0.36f, 0.17f),
                    0.07f,
                    shirt,
                    0,
                    side * 0.7f
                ),
                new(arm, new(0, -0.15f, 0), new(0, -0.13f, 0), new(0.14f, 0.32f, 0.14f), 0.065f, Skin, -0.5f),
                new(
                    0,
                    new(side * 0.12f, -0.08f, 0),
                    new(0, -0.17f, 0),
                    new(0.19f, 0.38f, 0.20f),
                    0.07f,
                    Trousers,
                    0,
                    side * -0.6f
                ),
                new(
                    arm + 2,
                    new(0, -0.15f, 0),
                    new(0, -0.17f, 0),
                    new(0.17f, 0.34f, 0.17f),
                    0.07f,
                    Trousers,
                    0.35f,
                    side * 0.3f
                ),
                new(arm + 3, new(0, -0.17f, 0.05f), default, new(0.19f, 0.12f, 0.30f), 0.05f, 0x3A3540)
            );
        }
        return [.. parts];
    }
}
