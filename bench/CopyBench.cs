using System.Diagnostics;

namespace Bench;

/// <summary>Copying a template against building the same objects by hand.</summary>
internal static class CopyBench
{
    private const int Objects = 100;
    private const int Rounds = 3000;

    public static void Print()
    {
        Runtime.Reset();
        var template = Build();
        var (built, builtBytes) = Measure(Build);
        var (copied, copiedBytes) = Measure(() => Instantiate(template));
        Console.WriteLine($"100 objects, 300 components by hand   {built, 8:F1} µs  {builtBytes / 1024, 6} KB");
        Console.WriteLine(
            $"the same as a copy of a template      {copied, 8:F1} µs  {copiedBytes / 1024, 6} KB  {copied / built:F2} times (at most 4)"
        );
    }

    private static (double Microseconds, long Bytes) Measure(Func<SceneObject> make)
    {
        var times = new double[Rounds];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            make().Transform.Detach();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return (times[Rounds / 10], bytes / Rounds);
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
