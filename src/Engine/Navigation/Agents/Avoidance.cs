namespace Engine;

/// <summary>A spatial hash of all avoiding agents, as of the start of the physics step.</summary>
internal static class Avoidance
{
    /// <summary>Agents farther apart ignore each other.</summary>
    private const float Range = 2.5f;
    private const int Buckets = 512;

    private static readonly List<AvoidanceController> Agents = [];
    private static readonly AvoidanceController?[] Heads = new AvoidanceController?[Buckets];

    static Avoidance() =>
        Runtime.OnReset(() =>
        {
            Agents.Clear();
            Array.Clear(Heads);
        });

    public static void Add(AvoidanceController agent) => Agents.Add(agent);

    /// <summary>Records the agents' positions, and drops agents that are no longer steered.</summary>
    public static void Snapshot(float seconds)
    {
        if (Agents.Count == 0)
            return;
        Array.Clear(Heads);
        var kept = 0;
        for (var i = 0; i < Agents.Count; i++)
        {
            var agent = Agents[i];
            if (!agent.Measure(seconds))
                continue;
            Agents[kept++] = agent;
            var (x, z) = CellOf(agent.Position);
            ref var head = ref Heads[Bucket(x, z)];
            (agent.NextInBucket, head) = (head, agent);
        }
        Agents.RemoveRange(kept, Agents.Count - kept);
    }

    /// <summary>Writes the agents in range, the nearest ones when there are too many, and returns their number.</summary>
    public static int FindNeighbors(AvoidanceController self, Span<Neighbor> found)
    {
        var (centerX, centerZ) = CellOf(self.Position);
        var count = 0;
        for (var z = centerZ - 1; z <= centerZ + 1; z++)
        for (var x = centerX - 1; x <= centerX + 1; x++)
        for (var other = Heads[Bucket(x, z)]; other is not null; other = other.NextInBucket)
        {
            var offset = other.Position - self.Position;
            var distanceSquared = offset.LengthSquared();
            if (other == self || distanceSquared > Range * Range)
                continue;
            var slot = count < found.Length ? count++ : count;
            for (; slot > 0 && found[slot - 1].DistanceSquared > distanceSquared; slot--)
                if (slot < count)
                    found[slot] = found[slot - 1];
            if (slot < count)
                found[slot] = new(offset, distanceSquared, other.Velocity, self.Radius + other.Radius, other.Weight);
        }
        return count;
    }

    /// <summary>The fraction of the circle around a point, out to an agent, that other agents cover.</summary>
    public static float Density(AvoidanceController self, Vector2 center)
    {
        var radius = Vector2.Distance(self.Position, center) + self.Radius;
        var covered = 0f;
        foreach (var other in Agents)
            if (other != self && Vector2.DistanceSquared(other.Position, center) < radius * radius)
                covered += other.Radius * other.Radius;
        return covered / (radius * radius);
    }

    private static (int X, int Z) CellOf(Vector2 position) =>
        ((int)MathF.Floor(position.X / Range), (int)MathF.Floor(position.Y / Range));

    /// <summary>No two of nine adjacent cells share a bucket, so no neighbor is found twice.</summary>
    private static int Bucket(int x, int z) => (x + z * 19) & (Buckets - 1);

    /// <param name="Clearance">The distance between the centers at which the two agents touch.</param>
    public readonly record struct Neighbor(
        Vector2 Offset,
        float DistanceSquared,
        Vector2 Velocity,
        float Clearance,
        float Weight
    );
}
