/*
 * Measures Instantiate on a prepared object tree against running the constructors that produced
 * it. Run builds the template once, outside the timing, and Build serves a second time as the
 * hand-written side, so both sides yield a tree of the same shape. Both also end in the same
 * Detach call, whose cost is therefore part of both medians.
 */
namespace Bench;

/// <summary>Compares copying a template with building the same objects by hand.</summary>
internal static class CopyBench
{
    private const int Objects = 100;
    private const int Parts = 300;

    public static void Run()
    {
        Runtime.Reset();
        var template = Build();
        Comparison.Run(
            "a part of a copied tree, 300 in 100 objects",
            () => Instantiate(template).Transform.Detach(),
            "the same built by hand-written constructors",
            () => Build().Transform.Detach(),
            uses: Parts,
            limit: 4,
            allocates: true
        );
    }

    private static SceneObject Build()
    {
        var root = new SceneObject("root");
        root.SetActive(false);
        // The first part has no other part to refer to. The later ones refer to it, so the
        // template holds references between its own objects and not just plain values.
        var first = new Part(root, null);
        root.Attach(first);
        for (var i = 1; i < Objects; i++)
        {
            var node = new SceneObject("node", root.Transform);
            node.Attach(new Part(node, first));
            node.Attach(new Part(node, first));
            node.Attach(new Part(node, first));
        }
        return root;
    }

    private sealed class Part : Component
    {
        [Serialized]
        public string Text = "";

        [Serialized]
        public int Count;

        [Serialized]
        public float Speed;

        [Serialized]
        public bool IsFast;

        [Serialized]
        public Vector3 Offset;

        [Serialized]
        public Color Color;

        [Serialized]
        public List<int> Numbers;

        [Serialized]
        public Part? Other;

        public Part() { }

        public Part(SceneObject owner, Part? other)
        {
            Text = owner.Name;
            Count = 3;
            Speed = 4.5f;
            IsFast = true;
            Offset = Vector3.UnitX;
            Color = Color.White;
            // A new list for each part, so the hand-written side pays for this allocation as well.
            Numbers = [1, 2, 3, 4];
            Other = other;
        }
    }
}
