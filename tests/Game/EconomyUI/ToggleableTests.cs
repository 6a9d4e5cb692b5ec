/*
 * Tests a group of panels in which opening one member closes another, either at once or one after
 * the other, by animation or immediately. The constructor starts the game, builds a group of three
 * members from inline templates and records status changes once the first is open. Tests raise
 * requests on the group, move time with the clock and compare the recorded order or the members'
 * state. Other tests enter single states by hand with CheckoutEnter: a link that adds members, and
 * branches that run a sub-state to match a member's status.
 */
using Game;

namespace Tests;

public sealed class ToggleableTests : EngineTest
{
    /// <summary>
    /// These are flags and can be combined, as in Wait | Cut. With None both members change at the
    /// same time; Wait holds the new one back until the other has closed.
    /// </summary>
    private const OtherToggleableGroupHandling None = OtherToggleableGroupHandling.None;
    private const OtherToggleableGroupHandling Wait = OtherToggleableGroupHandling.WaitForOtherDisappear;
    private const OtherToggleableGroupHandling Cut = OtherToggleableGroupHandling.OtherClosesImmediately;

    /// <summary>
    /// Entries such as "A Closing", in the order in which the events arrive. Clearing the list
    /// separates what a request does at once from what follows with time.
    /// </summary>
    private readonly List<string> _changes = [];
    private readonly IMainBehaviour _group;
    private readonly ToggleableGroupControlState _control;

    /// <summary>A and B are animated both ways, C is immediate; A is open.</summary>
    public ToggleableTests()
    {
        new GameRun("").Start().RunUntil("Started");
        // Added before the templates are spawned, because they refer to these assets by path. The
        // clip lasts 0.5 seconds, and the waiting times and expected values in the tests below are
        // built on that.
        Resources.AddText(
            "Test/Keys",
            """{ "assets": { "Now": { "type": "OrdynEventKey", "_arg1Type": "ToggleableRequestArgs" }, "Back": "OrdynEventKey", "Out": { "type": "AnimationClip", "_length": 0.5 } } }"""
        );
        // Shared by A and B. The two EmptyState components only show, by running or not, whether
        // the member counts as opened or as visible.
        const string Animated = """
            "from": "UI/Screens/Screen",
            "components": {
                "ToggleableMain": { "_opened": ":EmptyState@opened", "_visible": ":EmptyState@visible",
                    "_toggleableData": { "_openingMode": "Animation", "_closingMode": "Animation", "_closingClip": "Test/Keys/Out" } },
                "EmptyState@opened": { "_stateKey": "opened" }, "EmptyState@visible": { "_stateKey": "visible" }
            }
            """;
        var root = InlineTemplate.Spawn(
            $$"""
            "from": "UI/Screens/Group",
            "components": {
                "MainCanvasUIOperations": null,
                "ToggleableGroupManifest": { "_toggleableGroup": { "DataSet": { "_openFirstMemberAtEnter": true, "_toggleables": ["./A", "./B", "./C"] } } },
                "ToggleableGroupControlState": { "_openImmediateRequest": { "_eventKey": "Test/Keys/Now" }, "_openPrevious": { "_eventKey": "Test/Keys/Back" } }
            },
            "children": { "Gameplay": null, "A": { {{Animated}} }, "B": { {{Animated}} }, "C": { "from": "UI/Screens/Screen" } }
            """
        );
        (_group, _control) = (root.GetComponent<IMainBehaviour>()!, root.GetComponent<ToggleableGroupControlState>()!);
        _group.InitializeIfNot();
        _group.BeginIfNot();
        // A opens when the group begins; one second lets it finish. Only then are the handlers
        // attached, so that every test starts with an empty list.
        Clock.Run(1);
        foreach (var name in (string[])["A", "B", "C"])
            Data(name).onStatusChanged += data => _changes.Add($"{name} {data.Status}");
    }

    // A waiting member opens from the closed event, which comes before the status event that is recorded here.
    [Theory]
    [InlineData("B", Wait, false, "A Closing", "B Opening, A Closed, B Opened")]
    [InlineData("B", None, false, "B Opening, A Closing", "B Opened, A Closed")]
    [InlineData("B", Wait | Cut, false, "A Closing, B Opening, A Closed", "B Opened")]
    [InlineData("C", None, false, "C Opening, C Opened, A Closing", "A Closed")]
    [InlineData("B", Wait, true, "A Closing", "B Opening, B Opened, A Closed")]
    [InlineData("B", None, true, "B Opening, B Opened, A Closing", "A Closed")]
    [InlineData("A", None, false, "", "")]
    [InlineData("Unknown", None, false, "", "")]
    public void A_request_opens_its_member_and_closes_the_other_according_to_its_flags(
        string id,
        OtherToggleableGroupHandling handling,
        bool isImmediate,
        string atOnce,
        string later
    )
    {
        Request(id, handling, isImmediate);
        // Compared before any time passes. For B with Wait | Cut the single call starts to close
        // A, opens B and completes the closing of A, so "B Opened" alone is left for later.
        Assert.Equal(atOnce, string.Join(", ", _changes));
        _changes.Clear();
        Clock.Run(2);
        Assert.Equal(later, string.Join(", ", _changes));
        // An immediate request skips the animations for that one change only; both members must
        // still be set to animate afterwards.
        Assert.True(Data("A").IsAnimatedClosing && Data("B").IsAnimatedOpening);
    }

    [Fact]
    public void A_request_for_the_closing_member_reopens_it_instead_of_the_waiting_one()
    {
        Request("B", Wait);
        Request("A", Wait);
        Clock.Run(2);
        // A finishes closing before it opens again, and B is missing altogether: the second
        // request replaced the one that was waiting.
        Assert.Equal(["A Closing", "A Closed", "A Opening", "A Opened"], _changes);
    }

    [Theory]
    [InlineData("none is open", Wait, false)]
    [InlineData("none is open", None, false)]
    [InlineData("none is open", Wait, true)]
    [InlineData("another is closing", Wait, false)]
    [InlineData("another is waiting", Wait, true)]
    [InlineData("another is waiting", None, false)]
    public void A_request_during_a_change_leaves_only_its_own_member_open(
        string change,
        OtherToggleableGroupHandling handling,
        bool isImmediate
    )
    {
        if (change == "none is open")
            _control.ClosePanelImmediate(Data("A").Main);
        // With Wait, B stays closed behind the closing A; with None it starts to open at once. If
        // A was closed before, B opens with nothing else to close.
        Request("B", change == "another is waiting" ? Wait : None);
        // Shorter than the 0.5 second closing clip, so the request for C arrives in the middle of
        // the change.
        Clock.Run(0.1f);

        Request("C", handling, isImmediate);
        Clock.Run(2);

        Assert.Equal(["C"], new[] { "A", "B", "C" }.Where(name => Data(name).IsVisible));
        // The group's own record has to agree with what is visible, since later requests depend on
        // which member counts as opened.
        Assert.Same(Data("C").Main, _control.GroupData.Opened);
    }

    [Fact]
    public void A_link_adds_its_members_only_while_it_runs()
    {
        var link = InlineTemplate
            .Spawn(
                """ "components": { "ToggleableGroupLink": { "_linked": ["./D"] } }, "children": { "D": { "from": "UI/Screens/Screen" } }"""
            )
            .GetComponent<ToggleableGroupLink>()!;
        // D lives outside the group's template and can be requested by name only after the link
        // has entered with the group.
        link.CheckoutEnter(_group);
        Request("D", Wait | Cut);
        var linked = Data("D");
        Assert.True(linked.IsOpened);

        link.CheckoutExit();
        Request("C", Wait);
        // Leaving the link stops D while it is the open member. C was told to wait, yet it is open
        // without any time passing, so the removed D does not hold it up.
        Assert.Equal((false, true), (linked.Main.IsRunning, Data("C").IsOpened));
    }

    [Fact]
    public void A_reversed_opening_follows_only_the_closing_clip_and_runs_the_matching_states()
    {
        var data = Data("B");
        data.OpenIfNot();
        Clock.Run(0.2f);
        // While the opening is still under way only the visible state runs; the opened state joins
        // when it is complete, as A shows at the end.
        Assert.Equal(["visible"], RunningStates(data));
        data.CloseIfNot();
        // Input is cut off as soon as the closing starts, not when the panel has disappeared.
        Assert.False(data.CanvasGroup!.BlocksRaycasts);
        Clock.Run(0.26f);
        // The closing plays its clip from the start and ignores how far the opening had come:
        // after 0.26 of 0.5 seconds about 0.48 of the alpha is left.
        Assert.Equal(0.5f, data.CanvasGroup.Alpha, 0.06f);
        Clock.Run(0.5f);
        // No "B Opened" in between, because the opening was turned round before it was complete.
        Assert.Equal(["B Opening", "B Closing", "B Closed"], _changes);
        Assert.Empty(RunningStates(data));
        Assert.Equal(["opened", "visible"], RunningStates(Data("A")));
    }

    [Fact]
    public void The_member_that_closed_last_can_be_reopened_and_a_removed_one_is_not_waited_for()
    {
        Request("C", None);
        Clock.Run(1);
        // This event carries no member name; the group itself has to know that A was the last to
        // close.
        Authored
            .With(new OrdynEventField(), "_eventKey", Resources.Load<OrdynEventKey>("Test/Keys/Back"))
            .Raise(_group);
        Clock.Run(1);
        Assert.Equal((true, false), (Data("A").IsOpened, Data("C").IsVisible));

        // A second entry must not handle the group's events twice.
        _group.StopIfNot();
        _group.BeginIfNot();
        var member = Data("A").Main;
        // A is removed while it is open. It stops, and the waiting request opens C without any
        // clock step, as there is no closing left to wait for.
        _control.GroupData.RemoveToggleable(member.Transform.SceneObject);
        Request("C", Wait);
        Assert.Equal((false, true), (member.IsRunning, Data("C").IsOpened));
        _control.GroupData.AddToggleable(member.Transform.SceneObject);
        // Members are filed as a list under their name, so removing and adding again must leave
        // one entry and not two.
        Assert.Single(_control.GroupDictionary["A"]);
    }

    [Fact]
    public void A_branch_runs_the_sub_state_of_the_status_until_it_is_exited()
    {
        var data = Data("B");
        var root = InlineTemplate.Spawn(
            """
            "components": {
                "ToggleableBranchState": { "_closed": ":EmptyState@closed", "_opening": ":EmptyState@opening" },
                "EmptyState@closed": {}, "EmptyState@opening": {}
            }
            """
        );
        var (branch, states) = (root.GetComponent<ToggleableBranchState>()!, root.GetComponents<EmptyState>());
        // Entering picks the sub-state for the status the member already has, here closed, without
        // waiting for a change.
        branch.CheckoutEnter(data.Main);
        Assert.Equal([true, false], states.Select(state => state.IsRunning));
        data.OpenIfNot();
        Assert.Equal([false, true], states.Select(state => state.IsRunning));
        branch.CheckoutExit();
        // The member changes once more after the exit; both sub-states staying stopped shows that
        // the branch no longer follows it.
        _control.ClosePanelImmediate(data.Main);
        Assert.Equal([false, false], states.Select(state => state.IsRunning));
    }

    [Fact]
    public void A_panel_branch_runs_its_sub_states_while_an_animation_of_the_main_opens_it()
    {
        Resources.AddText("Test/Status", """{ "asset": { "type": "OrdynEventKey", "_arg1Type": "ToggleArgs" } }""");
        var data = Data("C");
        // In this mode the member does not complete its opening by itself: the animation played
        // further down has to move its visibility.
        data.OpeningMode = ToggleableProcessMode.Custom;
        var root = InlineTemplate.Spawn(
            """
            "components": {
                "AnimationPlayer": {}, "OrdynUpdateToggleableVisibilityByAnimation": {},
                "PanelVisibleBranchState": {
                    "_onStatusChanged": "Test/Status",
                    "_closingAndClosed": ":EmptyState@a", "_openingAndOpened": ":EmptyState@b", "_visible": ":EmptyState@c"
                },
                "EmptyState@a": {}, "EmptyState@b": {}, "EmptyState@c": {}
            }
            """
        );
        var (branch, follow, states) = (
            root.GetComponent<PanelVisibleBranchState>()!,
            root.GetComponent<OrdynUpdateToggleableVisibilityByAnimation>()!,
            root.GetComponents<EmptyState>()
        );
        var changed = Authored.With(
            new OrdynEventField<ToggleArgs>(),
            "_eventKey",
            Resources.Load<OrdynEventKey>("Test/Status")
        );
        // Passes the member's plain status event on to the event key the branch listens to.
        // Without this link the branch would not notice that the panel opens.
        data.onStatusChanged += opened => changed.Raise(data.Main, new(data.Main, opened));
        branch.CheckoutEnter(data.Main);
        Assert.Equal([true, false, false], states.Select(state => state.IsRunning));

        data.OpenIfNot();
        // One status change switches two sub-states on: the one for opening or opened, and the one
        // for visible, although the animation has not begun.
        Assert.Equal([false, true, true], states.Select(state => state.IsRunning));
        var animation = Authored.With(
            new OrdynAnimationDataSet<ClipTransition>(),
            "_transition",
            new ClipTransition(Resources.Load<AnimationClip>("Test/Keys/Out")!)
        );
        // The follower is entered with nothing but the main, so the animation is bound to the main
        // first and is already playing by then.
        MBDataSetRegistry<IOrdynAnimation>.BindTo(data.Main, animation);
        animation.PlayOnClipster(0, root.GetComponent<AnimationPlayer>()!);
        follow.CheckoutEnter(data.Main);
        Clock.Run(0.3f);
        // 0.3 of 0.5 seconds gives a visibility of about 0.6. After 0.4 more the clip is over, and
        // its end completes the opening.
        Assert.InRange(data.Visibility, 0.4f, 0.7f);
        Clock.Run(0.4f);
        Assert.True(data.IsOpened);
    }

    [Fact]
    public void An_image_that_is_fading_out_shows_again_at_once()
    {
        var panel = InlineTemplate.Spawn(
            """ "components": { "Image": {}, "SimpleHideShowPanelState": { "_image": ".", "_showEvent": "Cards/Bought", "_hideEvent": "Cards/TooExpensive" } }"""
        );
        var image = panel.GetComponent<Image>()!;
        panel.GetComponent<SimpleHideShowPanelState>()!.CheckoutEnter(null);
        // With game time stopped the fade must still advance, so it cannot depend on scaled time.
        Time.Scale = 0;
        // The middle step stops the clock while the image is still fading, at 0.6 after 0.2
        // seconds. The next show event has to restore full alpha instead of letting the fade go
        // on.
        foreach (var (channel, alpha) in new[] { ("Bought", 1), ("TooExpensive", 0.6f), ("Bought", 1) })
        {
            GameRun.Raise("Cards/" + channel);
            Clock.Run(0.2f);
            Assert.Equal(alpha, image.Color.A, 0.05f);
        }
    }

    /// <summary>
    /// Lists the keys of the running marker states on the member's own object, in component order.
    /// </summary>
    private static IEnumerable<string> RunningStates(ToggleableDataSet data) =>
        data.Main.Transform.GetComponents<EmptyState>().Where(state => state.IsRunning).Select(state => state.StateKey);

    /// <summary>
    /// Looks the member up anew on each call, so it also finds one that a link has added; it takes
    /// the first entry under that name.
    /// </summary>
    private ToggleableDataSet Data(string name) => _control.GroupDictionary[name][0].GetDataSet<ToggleableDataSet>();

    /// <summary>
    /// The event key alone decides between an immediate and a normal request. The event is handled
    /// within Raise, so tests can read the first changes directly after the call.
    /// </summary>
    private void Request(string id, OtherToggleableGroupHandling handling, bool isImmediate = false)
    {
        var key = Resources.Load<OrdynEventKey>(isImmediate ? "Test/Keys/Now" : "UI/Screens/Request");
        Authored.With(new OrdynEventField<ToggleableRequestArgs>(), "_eventKey", key).Raise(_group, new(id, handling));
    }
}
