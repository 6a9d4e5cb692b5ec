namespace Tests;

public sealed class PanelTests : EngineTest
{
    private readonly List<string> _events = [];

    [Fact]
    public void A_simple_panel_fades_on_its_own_command_and_ignores_others_meanwhile()
    {
        var panel = SimplePanel(""" "_defaultAppearDisappearDuration": 0.25 """);
        var group = panel.GetComponent<CanvasGroup>()!;
        DirezizUIPanelCommandKeeper.AppearCommand.Raise(new(null));
        Assert.Empty(_events);

        Clock.Frames(1, 0.0625f);
        DirezizUIPanelCommandKeeper.AppearCommand.Raise(new(panel.PanelKey));
        Assert.Equal(0.25f, group.Alpha);
        panel.ImmediateHide();
        Clock.Frames(3, 0.0625f);
        Assert.Equal((1, false), (group.Alpha, group.BlocksRaycasts));
        Clock.Frames(1, 0.0625f);
        Assert.True(group.BlocksRaycasts);

        DirezizUIPanelCommandKeeper.ImmediateHideCommand.Raise(new(panel.PanelKey));
        Assert.Equal((0, false), (group.Alpha, group.BlocksRaycasts));
        Assert.Equal(["appearing", "visible", "hiding", "hidden"], _events);
    }

    [Fact]
    public void A_simple_panel_with_states_reports_each_hide_once_and_no_immediate_show()
    {
        var panel = SimplePanel(""" "_immediateShow": ".", "_normalHide": "." """);
        for (var i = 0; i < 2; i++)
        {
            panel.ImmediateShow();
            panel.Hide();
            panel.GetComponent<EmptyState>()!.FinishIfNot();
        }
        Assert.Equal(["appearing", "hiding", "hidden", "appearing", "hiding", "hidden"], _events);
    }

    [Fact]
    public void A_panel_actor_begins_only_once_visible_and_an_immediate_show_completes_a_pending_begin()
    {
        var panel = InlineTemplate
            .Spawn(
                """
                "from": "UI/Menu/Member", "active": true,
                "components": { "EmptyState": {}, "PanelActor": { "_showingState": ":EmptyState", "_overridePools": true } }
                """
            )
            .GetComponent<PanelActor>()!;
        panel.InitializeIfNot();
        panel.onMainBegin += _ => _events.Add("begin");
        panel.ImmediateShow();
        panel.ImmediateHide();
        panel.Show();
        panel.Hide();
        Assert.Empty(_events);

        panel.ImmediateShow();
        panel.Show();
        Assert.Equal(["begin"], _events);
    }

    [Fact]
    public void A_button_sender_raises_only_while_its_main_runs()
    {
        var root = InlineTemplate.Spawn(
            """
            "components": { "CustomMainBehaviour": {} },
            "children": { "Button": { "components": { "Button": {}, "ESButtonEventSender": { "_button": ".", "_eventToSend": "Store/Closed" } } } }
            """
        );
        var (main, button) = (root.GetComponent<CustomMainBehaviour>()!, root.GetComponentInChildren<Button>()!);
        foreach (
            var (name, step) in ((string, Action)[])
                [
                    ("ready", main.InitializeIfNot),
                    ("first", main.BeginIfNot),
                    ("stopped", main.StopIfNot),
                    ("second", main.BeginIfNot),
                ]
        )
        {
            Action record = () => _events.Add(name);
            GameRun.Channel("Store/Closed").Register(record);
            step();
            button.Click();
            GameRun.Channel("Store/Closed").Unregister(record);
        }
        Assert.Equal(["first", "second"], _events);
    }

    private DirezizUIPanel SimplePanel(string fields)
    {
        var panel = InlineTemplate
            .Spawn(
                $$"""
                "components": { "CanvasGroup": { "_alpha": 0 }, "EmptyState": {}, "DirezizUIPanel": { "_panelKey": "Panels/Store", "_panelCanvasGroup": ".", {{fields}} } }
                """
            )
            .GetComponent<DirezizUIPanel>()!;
        panel.InitializeIfNot();
        panel.onPanelBeginAppear += _ => _events.Add("appearing");
        panel.onPanelVisible += _ => _events.Add("visible");
        panel.onPanelBeginHide += _ => _events.Add("hiding");
        panel.onPanelHidden += _ => _events.Add("hidden");
        return panel;
    }
}
