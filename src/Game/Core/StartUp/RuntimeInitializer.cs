/*
 * Loads blackboards and startup steps from Resources and hands the steps to a static coroutine.
 * Initialize prepares the blackboards before that coroutine starts, so a step can rely on their
 * values. Sort groups the loaded steps by priority in a shared static dictionary, which LogEach
 * later reads while InitializeProcess.RunAll consumes it.
 */
using System.Collections;

namespace Game;

/// <summary>Initializes the resource blackboards, then runs the startup steps by priority.</summary>
public static class RuntimeInitializer
{
    private const string StepsFolder = "InitializeProcesses";
    private const string BlackboardPath = StepsFolder + "/RuntimeInitializerBlackboard";
    private const string BlackboardsFolder = "ResourceBlackboards";

    /// <summary>
    /// Ascending by key, so lower numbers run first. Steps with priorities 5, 0 and 5 run as 0,
    /// then both 5s in the order they were loaded.
    /// </summary>
    private static readonly SortedDictionary<int, List<InitializeProcess>> _sortedProcesses = [];

    /// <summary>
    /// Static state can outlive a run; without the clearing, Sort would append to the old lists and
    /// steps would run again.
    /// </summary>
    static RuntimeInitializer() => Runtime.OnReset(_sortedProcesses.Clear);

    /// <summary>Called once at startup; the steps continue while the first scene loads.</summary>
    public static void Initialize()
    {
        LogStep("Runtime Initializer is Running...");
        LogStep("Fetching blackboard from Resources/" + BlackboardPath);
        var blackboard = Resources.Load<BaseScriptableVariableBlackboard>(BlackboardPath);
        LogStep("Fetching resource blackboards from Resources/" + BlackboardsFolder);
        var resourceBlackboards = Resources.LoadAll<BaseScriptableVariableBlackboard>(BlackboardsFolder);
        if (blackboard is null)
        {
            LogStep("Did not found initialization blackboard, continuing without one...");
        }
        else
        {
            LogStep("Initializing initialization blackboard...");
            blackboard.InitializeStandard();
        }
        foreach (var resourceBlackboard in resourceBlackboards)
        {
            // Loading from the folder is not enough: only blackboards with this flag set are
            // initialized here.
            if (!resourceBlackboard.InitializedResource)
                continue;
            LogStep("Initializing resource blackboard, " + resourceBlackboard.Name);
            resourceBlackboard.InitializeStandard();
        }
        LogStep("Fetching from Resources/" + StepsFolder);
        foreach (var step in Resources.LoadAll<InitializeProcess>(StepsFolder))
            Sort(step);
        StaticUpdater.StartStaticCoroutine(Run(blackboard));
    }

    private static void Sort(InitializeProcess step)
    {
        if (!_sortedProcesses.TryGetValue(step.Priority, out var samePriority))
            _sortedProcesses[step.Priority] = samePriority = [];
        samePriority.Add(step);
    }

    private static IEnumerator Run(IVariableBlackboard? blackboard) =>
        InitializeProcess.RunAll(LogEach(), blackboard).GetEnumerator();

    /// <summary>
    /// Lazy: each line is logged when the consumer asks for that step, not up front. Adding to the
    /// dictionary or its lists during the enumeration makes the next move throw.
    /// </summary>
    private static IEnumerable<InitializeProcess> LogEach()
    {
        foreach (var (priority, steps) in _sortedProcesses)
        {
            foreach (var step in steps)
            {
                LogStep($"Processing priority = {priority}, process = {step.Name}");
                yield return step;
            }
        }
    }

    private static void LogStep(string text) => Log.Info("RUNTIME_INITIALIZER: " + text);
}
