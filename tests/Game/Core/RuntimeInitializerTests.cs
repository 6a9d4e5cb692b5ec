/*
 * Puts small step assets under InitializeProcesses, lets RuntimeInitializer run them and compares
 * the order in which they ran. ProbeProcess reports its name through Record into the list Ran,
 * then finishes, throws or stays open as its fields say. An open step holds up the ones after it
 * until it is finished from outside or its time is over.
 */
using Game;

namespace Tests;

public sealed class RuntimeInitializerTests : EngineTest
{
    private static readonly List<string> Ran = [];

    public RuntimeInitializerTests()
    {
        // The list is static and outlives a test, so the names left by the previous one have to
        // go.
        Ran.Clear();
    }

    [Fact]
    public void Steps_run_by_priority_and_only_slow_ones_cost_frames()
    {
        AddStep("B", """ "_finishes": true """);
        AddStep("C", """ "_processTimeOut": 0 """);
        AddStep("D", """ "_isEnabled": false """);
        AddStep("A", """ "_priority": -5, "_finishes": true """);
        AddStep("E", """ "_priority": 3, "_processTimeOut": 1 """);
        AddStep("F", """ "_priority": 4, "_breaks": true """);
        AddStep("G", """ "_priority": 5, "_finishes": true """);
        RuntimeInitializer.Initialize();
        // All this happens within the call. A comes first with priority -5 and the disabled D is
        // missing. C never finishes but has a timeout of 0, so E is the first step that is waited
        // for.
        Assert.Equal(["A", "B", "C", "E"], Ran);
        // Game time is paused; the steps use real time.
        Time.Scale = 0;
        // Three frames make 0.9 s, still within the one second E may take. The fourth reaches 1.2
        // s and logs the timeout.
        Frames(3, 0.3f);
        Assert.Empty(Log.Errors);
        Frames(1, 0.3f);
        Assert.Equal("Process E timed out!", Assert.Single(ExpectedErrors()));
        Assert.Equal("E", Ran[^1]);
        Frames(1, 0.3f);
        // F throws, but the steps go on to G.
        Assert.Equal(["A", "B", "C", "E", "F", "G"], Ran);
        ExpectError("broken step");
    }

    [Fact]
    public void Step_list_counts_as_one_step_and_an_event_step_runs_when_raised()
    {
        Resources.AddText("Test/Late", """{ "asset": "EventSignalContainer" }""");
        Resources.AddText("Test/One", """{ "asset": { "type": "ProbeProcess" } }""");
        Resources.AddText("Test/Two", """{ "asset": { "type": "ProbeProcess", "_finishes": true } }""");
        Resources.AddText("Test/Three", """{ "asset": { "type": "ProbeProcess", "_finishes": true } }""");
        AddStep("Event", """ "_event": "Test/Late", "_process": "Test/Three" """, "EventProcess");
        AddStep("List", """ "_priority": 1, "_processes": ["Test/One", "Test/Two"] """, "InitializeProcessList");
        AddStep("Raise", """ "_priority": 2, "_event": "Test/Late" """, "RaiseEventProcess");
        RuntimeInitializer.Initialize();
        // The event step has no priority and comes before the list, yet does not hold it up while
        // its event is outstanding. The list stops at One, which does not finish by itself.
        Assert.Equal(["One"], Ran);
        Resources.Load<ProbeProcess>("Test/One")!.TryNotifyFinished();
        Frames(2, 0.3f);
        // Finishing One lets Two run and completes the list. Then the last step raises the event,
        // which runs Three.
        Assert.Equal(["One", "Two", "Three"], Ran);
        // The event step reacts just once, so raising the event again adds nothing.
        Resources.Load<EventSignalContainer>("Test/Late")!.Raise();
        Assert.Equal(3, Ran.Count);
    }

    /// <summary>
    /// The fields are pasted into the JSON as they are, so they must be valid members.
    /// </summary>
    private static void AddStep(string name, string fields, string type = "ProbeProcess") =>
        Resources.AddText($"InitializeProcesses/{name}", $$"""{ "asset": { "type": "{{type}}", {{fields}} } }""");

    internal static void Record(string step) => Ran.Add(step);
}

/// <summary>A step that records that it ran.</summary>
public sealed class ProbeProcess : InitializeProcess
{
    [Serialized]
    private bool _finishes;

    [Serialized]
    private bool _breaks;

    protected override void OnProcess()
    {
        RuntimeInitializerTests.Record(Name);
        // The name is recorded first, so a step that throws still shows up in the list. It never
        // gets as far as finishing.
        if (_breaks)
            throw new InvalidOperationException("broken step");
        if (_finishes)
            TryNotifyFinished();
    }
}
