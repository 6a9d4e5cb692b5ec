/*
 * Checks single panels, a group of panels collected by tag, and buttons that send events. Simple
 * panels are driven by commands or direct calls, and SimplePanel logs their phases in a shared
 * event list. KeyGroup builds a complete panel group with three members, whose requests go out
 * through Open. The button tests click a button and compare which listeners were reached and with
 * what arguments. The two small sender types at the end give the generic senders names that a
 * template can use.
 */
namespace Tests;

public sealed class PanelTests : EngineTest
{
    private readonly List<string> _events = [];

    [Fact]
    public void A_simple_panel_fades_on_its_own_command_and_ignores_others_meanwhile()
    {
        var panel = SimplePanel(""" "_defaultAppearDisappearDuration": 0.25 """);
        var group = panel.GetComponent<CanvasGroup>()!;
        // A command without a key matches no panel, so it must not start this one.
        DirezizUIPanelCommandKeeper.AppearCommand.Raise(new(null));
        Assert.Empty(_events);

        // Gives the clock a frame length of 0.0625 before the fade starts. Together with the
        // duration of 0.25, a power of two, this makes the alpha steps exact and allows comparison
        // without a tolerance.
        Clock.Frames(1, 0.0625f);
        DirezizUIPanelCommandKeeper.AppearCommand.Raise(new(panel.PanelKey));
        // The fade takes its first step inside the command: 0.0625 / 0.25 = 0.25.
        Assert.Equal(0.25f, group.Alpha);
        // Comes in the middle of the fade and must be ignored. The final event list would
        // otherwise show a second hide.
        panel.ImmediateHide();
        Clock.Frames(3, 0.0625f);
        // Three more steps bring alpha from 0.25 to 1, but raycasts stay blocked off until the
        // following frame completes the appearance.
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
        // Both fields point to the one EmptyState on the panel, so showing and hiding run a state
        // in place of the fade.
        var panel = SimplePanel(""" "_immediateShow": ".", "_normalHide": "." """);
        // The second round would reveal a handler left over from the first, because "hidden" would
        // then be reported twice.
        for (var i = 0; i < 2; i++)
        {
            panel.ImmediateShow();
            panel.Hide();
            // The state does not end by itself, so the test finishes it to let the hide complete.
            panel.GetComponent<EmptyState>()!.FinishIfNot();
        }
        Assert.Equal(["appearing", "hiding", "hidden", "appearing", "hiding", "hidden"], _events);
    }

    /// <summary>
    /// EmptyState keeps the showing phase open until told otherwise, so a begin stays pending. Each
    /// hide here comes before that begin and must call it off.
    /// </summary>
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
        // The panel is already visible through the immediate show, so this call must not begin it
        // a second time.
        panel.Show();
        Assert.Equal(["begin"], _events);
    }

    /// <summary>
    /// The panels are requested in turn as Store, Settings and Cave. Settings replaces Store, and
    /// the request for Cave changes nothing because Cave lacks the tag and was not collected.
    /// </summary>
    [Fact]
    public void A_key_group_controls_the_tagged_panels_that_it_collected()
    {
        var panels = KeyGroup();
        foreach (var panel in panels)
            Open(panel);
        Assert.Equal([false, true, false], panels.Select(panel => panel.SceneObject.ActiveSelf));
    }

    /// <summary>
    /// Settings never completes its appearance, so a group that waited for that before closing it
    /// would never get to Store.
    /// </summary>
    [Fact]
    public void A_panel_that_is_still_appearing_closes_when_another_is_requested()
    {
        var panels = KeyGroup();
        Open(panels[1]);
        Open(panels[0]);
        Assert.Equal([true, false, false], panels.Select(panel => panel.SceneObject.ActiveSelf));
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
        // The steps run in sequence on the same main: initialised, begun, stopped and begun again.
        // A click is sent after each, and just the two begun phases may be recorded.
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
            // Kept in a variable because Unregister needs the same delegate. Without its removal,
            // a later click would also record the names of earlier phases.
            Action record = () => _events.Add(name);
            GameRun.Channel("Store/Closed").Register(record);
            step();
            button.Click();
            GameRun.Channel("Store/Closed").Unregister(record);
        }
        Assert.Equal(["first", "second"], _events);
    }

    /// <summary>
    /// Four senders share one button and differ in the number and type of their arguments. The key
    /// assets declare argument types that match their senders.
    /// </summary>
    [Fact]
    public void Button_senders_pass_their_authored_arguments()
    {
        Resources.AddText(
            "Test/Sent",
            """
            { "assets": {
                "Plain": "OrdynEventKey",
                "One": { "type": "OrdynEventKey", "_arg1Type": "int" },
                "Two": { "type": "OrdynEventKey", "_arg1Type": "int", "_arg2Type": "string" }
            } }
            """
        );
        var root = InlineTemplate.Spawn(
            """
            "components": {
                "CustomMainBehaviour": {}, "Button": {},
                "OrdynButtonEventSender": { "_button": ".", "_eventToSend": "Test/Sent/Plain" },
                "OrdynButtonToggleableRequestEventSender": {
                    "_button": ".", "_eventToSend": "UI/Screens/Request", "_args": { "MainID": "Shop" }
                },
                "NumberSender": { "_button": ".", "_eventToSend": "Test/Sent/One", "_arg1": 5 },
                "PairSender": { "_button": ".", "_eventToSend": "Test/Sent/Two", "_arg1": 6, "_arg2": "a" }
            }
            """
        );
        var main = root.GetComponent<CustomMainBehaviour>()!;
        main.InitializeIfNot();
        main.BeginIfNot();
        Listen<OrdynEventField>("Test/Sent/Plain").Register(main, _ => _events.Add("plain"));
        Listen<OrdynEventField<ToggleableRequestArgs>>("UI/Screens/Request")
            .Register(main, (_, args) => _events.Add(args.MainID));
        Listen<OrdynEventField<int>>("Test/Sent/One").Register(main, (_, number) => _events.Add($"{number}"));
        Listen<OrdynEventField<int, string>>("Test/Sent/Two")
            .Register(main, (_, number, text) => _events.Add($"{number}{text}"));

        root.GetComponent<Button>()!.Click();

        // One click reaches the four senders in the order in which the template lists them.
        Assert.Equal(["plain", "Shop", "5", "6a"], _events);

        // Builds an event field as a template would, by setting its key, so that a test can listen
        // with the argument types it expects.
        static T Listen<T>(string key)
            where T : class, new() => Authored.With(new T(), "_eventKey", Resources.Load<OrdynEventKey>(key));
    }

    /// <summary>The group's panels: the second never finishes appearing, and the third lacks the group's tag.</summary>
    private static PanelActor[] KeyGroup()
    {
        var root = InlineTemplate.Spawn(
            """
            "components": {
                "UIPanelGroupControlBlackboard": {
                    "VisiblePanelCVK": "Panels/VisiblePanel", "HidingPanelCVK": "Panels/HidingPanel", "AppearingPanelCVK": "Panels/AppearingPanel",
                    "WaitingNormalOpenPanelCVK": "Panels/WaitingPanel", "WaitingImmediateOpenPanelCVK": "Panels/WaitingNowPanel", "InitialPanelCVK": "Panels/InitialPanel" },
                "PanelKeyGroup": { "_groupTag": "Menu" },
                "PanelGroupControlActor": { "_vantorVariableBlackboard": ".", "_activeState": ".", "_overridePools": true },
                "PanelGroupControlState": {
                    "_usePanelKeyGroup": true, "_panelKeyGroup": ".",
                    "_openRequest": "Panels/Open", "_openImmediateRequest": "Panels/OpenNow", "_closeRequest": "Panels/Close", "_closeImmediateRequest": "Panels/CloseNow",
                    "_openCommand": "Panels/OpenCommand", "_openImmediateCommand": "Panels/OpenNowCommand", "_closeCommand": "Panels/CloseCommand", "_closeImmediateCommand": "Panels/CloseNowCommand",
                    "_panelAppearingEvent": "Panels/Appearing", "_panelVisibleEvent": "Panels/Visible", "_panelHidingEvent": "Panels/Hiding", "_panelHiddenEvent": "Panels/Hidden",
                    "_visiblePanelCVK": "Panels/VisiblePanel", "_hidingPanelCVK": "Panels/HidingPanel", "_appearingPanelCVK": "Panels/AppearingPanel",
                    "_waitingNormalOpenPanelCVK": "Panels/WaitingPanel", "_waitingImmediateOpenPanelCVK": "Panels/WaitingNowPanel", "_initialPanelCVK": "Panels/InitialPanel" } },
            "children": {
                "Store": { "from": "UI/Menu/Member", "components": { "PanelActor": { "_panelKey": "Panels/Store", "_overridePools": true }, "TagContainer": { "_tagList": ["Menu"] } } },
                "Settings": { "from": "UI/Menu/Member", "components": { "PanelActor": { "_panelKey": "Panels/Settings", "_overridePools": true }, "TagContainer": { "_tagList": ["Menu"] } },
                    "children": { "Phases/Showing": { "components": { "MultiStateComponent": { "_configuredStates": [":OnEnterSetActiveSceneObject", ":EmptyState"] }, "EmptyState": {} } } } },
                "Cave": { "from": "UI/Menu/Member", "components": { "PanelActor": { "_panelKey": "Panels/Cave", "_overridePools": true } } } }
            """
        );
        // Inactive panels have to be included, as a closed panel's object is switched off. The
        // array follows the order of the children: Store, Settings, Cave.
        var panels = root.GetComponentsInChildren<PanelActor>(includeInactive: true);
        foreach (var panel in panels)
            panel.InitializeIfNot();
        // The panels are initialised before the group collects them, and the group begins last,
        // when its members are known.
        root.GetComponent<PanelKeyGroup>()!.FillGroup();
        var group = root.GetComponent<PanelGroupControlActor>()!;
        group.InitializeIfNot();
        group.Begin();
        return panels;
    }

    /// <summary>
    /// Asks the group to open the panel after the current one has hidden, without forcing that hide
    /// to complete at once.
    /// </summary>
    private static void Open(PanelActor panel) =>
        Resources.Load<PanelRequestSignalContainer>("Panels/Open")!.Raise(new(panel.PanelKey, true, false));

    /// <summary>
    /// Builds a transparent panel with the key for Store and logs its four phases. The fields
    /// argument is pasted into the panel's JSON object, so it holds members without braces of their
    /// own.
    /// </summary>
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

/// <summary>
/// Fixes the argument type, so that a template can name the sender without writing a generic type.
/// </summary>
internal sealed class NumberSender : OrdynButtonEventArg1Sender<int>;

internal sealed class PairSender : OrdynButtonEventArg1Arg2Sender<int, string>;
