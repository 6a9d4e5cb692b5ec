using Drevno;

namespace Tests;

public sealed class GameEventTests : GraphTest
{
    [Fact]
    public void Listeners_run_before_instant_ones_even_after_a_stray_removal()
    {
        var listener = InlineTemplate
            .Spawn(
                """ "components": { "GameEventListener": { "gameEvents": [{ "Event": "T/Event" }, { "Event": "T/Event" }] } } """
            )
            .GetComponent<GameEventListener>()!;
        var (gameEvent, calls) = (Asset<GameEvent>("Event"), new List<string>());
        gameEvent.RemoveInstantListener(_ => { });
        Assert.Equal(1, gameEvent.ListenerCount);
        gameEvent.AddInstantListener(arg => calls.Add($"instant {arg}"));
        listener.gameEvents[0].Response.AddListener(_ => listener.Enabled = false);
        listener.gameEvents[1].Response.AddListener(arg => calls.Add($"entry {arg}"));

        gameEvent.Raise(1);
        gameEvent.Raise(2);
        Assert.Equal(["entry 1", "instant 1", "instant 2"], calls);
    }

    [Fact]
    public void A_state_graph_waits_for_a_click_then_for_a_game_event()
    {
        var graph = States(
            """
            "Idle": { "Actions": [{ "type": "ButtonClick", "Button": "./Button" }], "Transitions": [{ "To": "Spin" }] },
            "Spin": {
                "Actions": [{ "type": "Drevno.Taskflow.Rotate", "RotateSpeed": 90 }, { "type": "GraphGameEventConvertor", "GameEvent": "T/Event", "EventName": "Stop" }],
                "Transitions": [{ "To": "Idle", "When": { "type": "GraphEventCondition", "EventName": "Stop" } }]
            }
            """
        );
        Run(0.5f);
        Assert.Equal("Idle", graph.CurrentState);
        graph.GetComponentInChildren<Button>()!.Click();
        Frames(51);
        Assert.Equal(90, graph.Transform.EulerAngles.Y, 0.1f);

        Asset<GameEvent>("Event").Raise(null);
        Frames(3);
        Assert.Equal(("Idle", 0), (graph.CurrentState, Asset<GameEvent>("Event").ListenerCount));
    }

    [Theory]
    [InlineData(0.5f, "false", 0.5f, 0.01f)]
    [InlineData(0, "false", 0, 0.02f)]
    [InlineData(0.5f, "true", 1, 0.02f)]
    public void The_physics_step_follows_the_time_scale_but_never_becomes_zero(
        float set,
        string resets,
        float scale,
        float step
    )
    {
        States(
            $$""" "Only": { "Actions": [{ "type": "SetTimeScale", "TimeScale": {{set}}, "ResetOnStop": {{resets}} }] } """
        );
        Frames(1);
        Assert.Equal((scale, step), (Time.Scale, Time.FixedDelta));
    }

    [Fact]
    public void Tasks_raise_a_channel_and_a_delegation_and_conditions_wait_for_them()
    {
        var graph = States(
            """
            "Idle": { "Transitions": [{ "To": "Signaled", "When": { "type": "EventSignalCondition", "_eventSignal": "T/Signal" } }] },
            "Signaled": { "Transitions": [{ "To": "Done", "When": { "type": "EventDelegationCompleteCondition", "_eventDelegation": "T/Barrier" } }] },
            "Done": {}
            """
        );
        (string Action, string State)[] steps =
        [
            (""" "StartEventDelegationAction", "_eventDelegation": "T/Barrier" """, "Idle"),
            (""" "RaiseEventSignalAction", "_eventSignal": "T/Signal" """, "Signaled"),
            (""" "StartEventDelegationAction", "_eventDelegation": "T/Barrier" """, "Done"),
        ];
        foreach (var (action, state) in steps)
        {
            States($$""" "Only": { "Actions": [{ "type": {{action}} }] } """);
            Frames(3);
            Assert.Equal(state, graph.CurrentState);
        }
    }

    [Fact]
    public void The_first_manager_outlasts_its_scene_and_a_second_one_does_not_replace_it()
    {
        InlineTemplate.Spawn(""" "components": { "GameEventsManager": { "Events": ["T/Event"] } } """);
        Resources.AddText("Next", """{ "scene": { "Second": { "components": { "GameEventsManager": {} } } } }""");
        Scenes.Load("Next");
        Frames(3);

        var manager = Assert.Single(Scenes.FindComponents<GameEventsManager>());
        Assert.Same(manager, GameEventsManager.Instance);
        Assert.Equal((Asset<GameEvent>("Event"), null), (manager.GetEvent("Event"), manager.GetEvent("Other")));
    }

    private static StateGraphController States(string states) =>
        InlineTemplate
            .Spawn(
                $$""" "components": { "StateGraphController": { "_states": { {{states}} } } }, "children": { "Button": { "components": { "Button": {} } } } """
            )
            .GetComponent<StateGraphController>()!;
}
