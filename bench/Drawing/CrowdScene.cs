/*
 * Lays out the crowd and its surroundings, and mirrors that layout into engine objects. The
 * constructor creates the camera, the boxes and a node for each figure part, but leaves the
 * figures unplaced: Pose does that and has to run before a frame is drawn. Things and PositionOf
 * give the unmirrored layout to PlainCrowd, so a change there moves both crowds.
 */
namespace Bench;

/// <summary>The crowd as scene objects, and the layout that both renderers share.</summary>
internal sealed class CrowdScene
{
    private static readonly (Vector3 Position, float Yaw, Vector3 Size, float Radius, uint Color)[] Boxes = Build();
    private readonly List<(Transform Root, CrowdPart[] Parts, Transform[] Nodes)> _figures = [];

    public CrowdScene(int figures)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.FieldOfView = 0.8f * MathUtil.Rad2Deg;
        camera.Transform.Position = new Vector3(0, 9.5f, -17);
        camera.Transform.LookAt(new Vector3(0, 0.2f, -1));
        foreach (var (position, yaw, size, radius, color) in Boxes)
            Add("Thing", null, size, radius, color)
                .SetPositionAndRotation(Mirrored(position), Quaternion.CreateFromAxisAngle(Vector3.UnitY, -yaw));
        for (var i = 0; i < figures; i++)
        {
            var parts = CrowdPart.Figure(i);
            var root = new SceneObject("Figure").Transform;
            var nodes = new Transform[parts.Length];
            for (var j = 0; j < parts.Length; j++)
            {
                // Works because a parent precedes its children in the array, so its node already
                // exists here.
                var parent = parts[j].Parent < 0 ? root : nodes[parts[j].Parent];
                nodes[j] = Add("Part", parent, parts[j].Size, parts[j].Radius, parts[j].Color);
            }
            _figures.Add((root, parts, nodes));
        }
    }

    public static ReadOnlySpan<(Vector3 Position, float Yaw, Vector3 Size, float Radius, uint Color)> Things() => Boxes;

    public static (Vector3 Position, float Yaw) PositionOf(int figure, float time)
    {
        // Turning by a fixed angle while the distance grows with the square root spreads the
        // figures evenly over a spiral. Figure 0 stands 1.2 from the centre and figure 49 stands
        // 1.2 + 7 * 1.15 = 9.25 from it. Time changes just the yaw, so the figures walk on the
        // spot while they turn.
        var angle = figure * 2.399f;
        var distance = 1.2f + MathF.Sqrt(figure) * 1.15f;
        var position = new Vector3(MathF.Cos(angle) * distance, 0.86f, MathF.Sin(angle) * distance + 3);
        return (position, angle + time * 0.3f);
    }

    public void Pose(float time)
    {
        for (var i = 0; i < _figures.Count; i++)
        {
            var (root, parts, nodes) = _figures[i];
            var (position, yaw) = PositionOf(i, time);
            root.SetPositionAndRotation(Mirrored(position), Quaternion.CreateFromAxisAngle(Vector3.UnitY, -yaw));
            var swing = MathF.Sin(time * 6 + i);
            for (var j = 0; j < parts.Length; j++)
            {
                ref readonly var part = ref parts[j];
                var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, part.Angle + part.Swing * swing);
                nodes[j].LocalRotation = rotation;
                // The box turns about its pivot and not its centre, so the rotated offset of the
                // centre is added. PlainCrowd gets the same from its matrix product.
                nodes[j].LocalPosition = part.Pivot + Vector3.Transform(part.Center, rotation);
            }
        }
    }

    /// <summary>
    /// The engine's camera looks along positive Z and PlainCrowd's along negative Z. Flipping Z
    /// reverses the sense of a turn about Y, which is why callers negate the yaw too.
    /// </summary>
    private static Vector3 Mirrored(Vector3 position) => position with { Z = -position.Z };

    private static Transform Add(string name, Transform? parent, Vector3 size, float radius, uint color)
    {
        var block = new SceneObject(name, parent).AddComponent<Block>();
        (block.Size, block.Radius) = (size, radius);
        // Red is not masked, so the top byte of the color must be zero. For example, 0xE8795A
        // gives 232, 121 and 90, each divided by 255.
        block.Color = new Color((color >> 16) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f);
        return block.Transform;
    }

    private static (Vector3, float, Vector3, float, uint)[] Build()
    {
        uint[] colors = [0xD8C7A6, 0xC9A57E, 0xA9B79A, 0x9FB6C6, 0xD9A08B];
        // The fixed seed repeats the layout in each run. The order of the draws is part of it:
        // three for the size, then one for the yaw.
        var random = new Random(5);
        var props = new List<(Vector3, float, Vector3, float, uint)>
        {
            (new Vector3(0, -0.5f, 0), 0, new Vector3(120, 1, 120), 0.01f, 0xC9CDA6),
        };
        for (var i = 0; i < 100; i++)
        {
            var angle = i * 2.399f;
            var distance = 9 + MathF.Sqrt(i) * 3.2f;
            var size =
                new Vector3(1, 0.8f, 1)
                + new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle())
                    * new Vector3(1.6f, 2.6f, 1.6f);
            var position = new Vector3(MathF.Cos(angle) * distance, size.Y / 2, MathF.Sin(angle) * distance);
            props.Add((position, random.NextSingle() * 3, size, 0.09f, colors[i % colors.Length]));
        }
        return [.. props];
    }
}
