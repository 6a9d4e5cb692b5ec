namespace Engine;

/// <summary>Runs navigation once per physics step: queued path requests, the avoidance snapshot, then all agents.</summary>
public static class Navigation
{
    /// <summary>Cells that searches may visit in one step; the remaining requests wait for the next.</summary>
    private const int SearchBudget = 3000;

    private static readonly Queue<Seeker> Requests = new();
    private static readonly List<IAgentBatch> Batches = [];

    static Navigation() =>
        Runtime.OnReset(() =>
        {
            Requests.Clear();
            foreach (var batch in Batches)
                batch.Clear();
            Grid = null;
        });

    /// <summary>The grid that was enabled last. Without one every path fails.</summary>
    public static NavGrid? Grid { get; internal set; }

    internal static void Enqueue(Seeker seeker) => Requests.Enqueue(seeker);

    internal static void Register(IAgentBatch batch) => Batches.Add(batch);

    internal static void Step()
    {
        ServeRequests();
        Avoidance.Snapshot(Time.FixedDelta);
        for (var i = 0; i < Batches.Count; i++)
            Batches[i].Run();
    }

    private static void ServeRequests()
    {
        // Requests made by a callback wait for the next step, so that a callback that always requests again can't stall
        // this one.
        var budget = SearchBudget;
        for (var waiting = Requests.Count; waiting > 0 && budget > 0 && Requests.TryDequeue(out var seeker); waiting--)
            budget -= seeker.Serve();
    }
}
