namespace Bench;

/// <summary>Copying a template against building the same objects by hand.</summary>
internal static class CopyBench
{
    private const int Objects = 100;
    private const int Parts = 300;

    public static void Print()
    {
        Runtime.Reset();
        var template = Build();
        Comparison.Print(
            "a part of a tree built by hand",
            () => Build().Transform.Detach(),
            "the same as a copy of a template",
            () => Instantiate(template).Transform.Detach(),
            uses: Parts,
            limit: 4
        );
    }

    private static SceneObject Build()
    {
        var root = new SceneObject("root");
        root.SetActive(false);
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
        public Color Colour;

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
            Colour = Color.White;
            Numbers = [1, 2, 3, 4];
            Other = other;
        }
    }
}
