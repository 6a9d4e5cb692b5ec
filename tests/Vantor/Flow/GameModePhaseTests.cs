/*
 * Runs the real GameMode_StandardRunningFSM and checks which phase is active after each request or
 * finished phase. The constructor builds a scene object from JSON text, with the machine on the
 * root and one PhaseProbe child per phase, and then initializes and enters the machine. A test
 * moves it in two ways: Finish ends the probe of a phase, and Raise fires the signal of a request.
 * Phase reads the result back by looking for the probe that is running.
 */
namespace Tests;

/// <summary>Drives the phase machine with phases that the test finishes manually.</summary>
public sealed class GameModePhaseTests : EngineTest
{
    private static readonly string[] Phases =
    [
        "waitForInjection",
        "clear",
        "prepare",
        "greet",
        "start",
        "running",
        "paused",
        "stopped",
        "continue",
        "ending",
        "ended",
        "finalizing",
        "finalized",
    ];

    private static readonly string[] Requests =
    [
        "prepare",
        "start",
        "stop",
        "continue",
        "pause",
        "unpause",
        "end",
        "finalize",
    ];

    private readonly GameMode_StandardRunningFSM _machine;
    private readonly SceneObject _root;

    public GameModePhaseTests()
    {
        // Each request gets its own signal asset, such as Test/prepareRequest. Raise later loads
        // the same path, so it reaches the machine only because loading gives back the container
        // that the machine holds.
        foreach (var request in Requests)
            Resources.AddText($"Test/{request}Request", """{ "asset": { "type": "EventSignalContainer" } }""");
        Resources.AddText("Test/Finalizing", """{ "asset": { "type": "boolCVK" } }""");
        Resources.AddText("Test/Finalized", """{ "asset": { "type": "boolCVK" } }""");
        // Gives pairs such as "_clear": "./clear", so a phase name has to match both a field of
        // the machine and a child object.
        var phases = string.Join(',', Phases.Select(phase => $"\"_{phase}\": \"./{phase}\""));
        var requests = string.Join(
            ',',
            Requests.Select(request => $"\"_{request}GameModeRequest\": {{ \"_event\": \"Test/{request}Request\" }}")
        );
        var children = string.Join(
            ',',
            Phases.Select(phase => $"\"{phase}\": {{ \"components\": {{ \"PhaseProbe\": {{}} }} }}")
        );
        Resources.AddText(
            "Test/Machine",
            $$"""
            { "template": {
                "components": {
                    "ConfigurableBlackboard": { "_overriderLocation": "." },
                    "BoolVBOList": { "_variables": [{ "Key": "Test/Finalizing" }, { "Key": "Test/Finalized" }] },
                    "MonoActor": { "_initializeOnAwake": true, "_vantorVariableBlackboard": "." },
                    "GameMode_StandardRunningFSM": {
                        "_isGameModeFinalizing": "Test/Finalizing", "_isGameModeFinalized": "Test/Finalized",
                        {{phases}}, {{requests}}
                    }
                },
                "children": { {{children}} }
            } }
            """
        );
        _root = Instantiate(Resources.Load<SceneObject>("Test/Machine")!);
        // An error collected while loading the template stops here, before a test can blame the
        // phase logic for it.
        Assert.Empty(Resources.Errors);
        _machine = _root.GetComponent<GameMode_StandardRunningFSM>()!;
        _machine.Initialize(null);
        _machine.CheckoutEnter(_root.GetComponent<MonoActor>());
    }

    [Fact]
    public void Level_advances_through_its_phases_on_requests_and_finished_phases()
    {
        Finish("waitForInjection");
        Assert.Equal("clear", Phase);
        Raise("prepare");
        // An early request stays pending until a phase consumes it.
        Raise("start");
        Probe("start").FinishesAtOnce = true;
        Assert.Equal("prepare", Phase);
        // One call passes through two phases: the start request is already pending, and the start
        // probe finishes as it is entered.
        Finish("prepare");
        Assert.Equal("running", Phase);
        Raise("pause");
        Assert.Equal("paused", Phase);
        Raise("unpause");
        Raise("stop");
        Raise("end");
        Assert.Equal("ending", Phase);
        Finish("ending");
        Assert.Equal("ended", Phase);
        Raise("finalize");
        Finish("finalizing");
        Assert.Equal("finalized", Phase);
    }

    [Fact]
    public void Stop_takes_priority_over_pause_and_continue_over_end()
    {
        Probe("start").FinishesAtOnce = true;
        Finish("waitForInjection");
        Raise("pause");
        Raise("stop");
        Raise("end");
        Raise("continue");
        Raise("prepare");
        Raise("start");
        // Leaving prepare lets the pending requests act in a row: start leads to running, stop
        // wins over pause, and continue wins over end. The pause request is left over and takes
        // effect once continue is finished.
        Finish("prepare");
        Assert.Equal("continue", Phase);
        Finish("continue");
        Assert.Equal("paused", Phase);
    }

    [Fact]
    public void Finalize_request_stays_pending_while_finalized_and_an_exited_machine_ignores_requests()
    {
        var flag = Resources
            .Load<boolCVK>("Test/Finalized")!
            .Get(_root.GetComponent<MonoActor>()!.VariableBlackboard!)!;
        flag.Value = true;
        Finish("waitForInjection");
        Raise("finalize");
        Assert.Equal("clear", Phase);
        flag.Value = false;
        // With the flag cleared, the next request is enough for the pending finalize to be taken,
        // even though that request is a pause.
        Raise("pause");
        Assert.Equal("finalizing", Phase);
        _machine.CheckoutExit();
        Raise("prepare");
        Assert.All(Phases, phase => Assert.False(Probe(phase).IsRunning));
    }

    /// <summary>
    /// Assert.Single fails for none or several running probes, so each read also checks that
    /// exactly one phase is active. After an exit no phase runs, so the test for that asks each
    /// probe instead.
    /// </summary>
    private string Phase => Assert.Single(Phases, phase => Probe(phase).IsRunning);

    private PhaseProbe Probe(string phase) => _root.Transform.Find(phase)!.GetComponent<PhaseProbe>()!;

    private void Finish(string phase) => Probe(phase).FinishIfNot();

    private static void Raise(string request) =>
        Resources.Load<EventSignalContainer>($"Test/{request}Request")!.Raise();
}

/// <summary>A phase that the test finishes manually.</summary>
public sealed class PhaseProbe : MonoStateComponent
{
    public bool FinishesAtOnce { get; set; }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        if (FinishesAtOnce)
            FinishIfNot();
    }
}
