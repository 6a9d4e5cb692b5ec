/*
 * Checks the order in which the menu's panel group shows and hides panels when requests arrive.
 * The constructor records each phase event as text, and a test sends requests through Request,
 * then reads and empties the record with Reports. Events raised inside a request are thereby told
 * apart from those that need GameRun.Run to let a hide finish. Some tests add listeners of their
 * own, for which the order of subscription relative to the group matters.
 */
namespace Tests;

/// <summary>Runs the game's menu group, whose panels show at once and take a moment to hide.</summary>
public sealed class PanelGroupTests : MenuTest
{
    private readonly List<string> _reports = [];

    public PanelGroupTests()
    {
        Launch();
        var group = Scenes.FindComponent<PanelGroupControlActor>()!;
        // Subscribe before the group, which reacts to a panel event during the raise.
        group.Stop();
        foreach (var phase in (string[])["Appearing", "Visible", "Hiding", "Hidden"])
            Resources
                .Load<PanelEventSignalContainer>("Panels/" + phase)!
                .Register(report => _reports.Add($"{report} {phase}"));
        group.Begin();
    }

    /// <summary>
    /// Reads the group's shared variable, and is null when no panel is set there.
    /// </summary>
    private static string? Visible =>
        GameRun.Variable<UIPanelKeyCVK, UIPanelKey>("Panels/VisiblePanel", "Panels/Blackboard").Value?.Name;

    /// <summary>
    /// With no flag, Store shows while Settings is still hiding. With waits, Store is held back
    /// until "Settings Hidden", which takes time. With closesAtOnce as well, that hide completes
    /// inside the request, so the whole sequence is there at once and nothing is left for later.
    /// </summary>
    [Theory]
    [InlineData("Open", false, false, "Store Appearing, Store Visible, Settings Hiding", "Settings Hidden")]
    [InlineData("OpenNow", false, false, "Store Appearing, Store Visible, Settings Hiding", "Settings Hidden")]
    [InlineData("Open", true, false, "Settings Hiding", "Settings Hidden, Store Appearing, Store Visible")]
    [InlineData("OpenNow", true, false, "Settings Hiding", "Settings Hidden, Store Appearing, Store Visible")]
    [InlineData("Open", true, true, "Settings Hiding, Settings Hidden, Store Appearing, Store Visible", "")]
    public void A_request_replaces_the_visible_panel_according_to_its_flags(
        string channel,
        bool waits,
        bool closesAtOnce,
        string atOnce,
        string later
    )
    {
        Request("Open", "Settings");
        // Called to empty the record, so that opening Settings does not show up in the comparison.
        Reports();
        Request(channel, "Store", waits, closesAtOnce);
        Assert.Equal(atOnce, Reports());
        GameRun.Run(1);
        Assert.Equal(later, Reports());
        Assert.Equal("Store", Visible);
    }

    /// <summary>
    /// Settings finishes hiding after Cave has taken over as the visible panel. That late end must
    /// not leave Settings in a state that blocks its next opening or closing.
    /// </summary>
    [Theory]
    [InlineData("Open")]
    [InlineData("OpenNow")]
    public void A_panel_that_hid_behind_its_successor_can_be_reopened_and_closed(string channel)
    {
        Request("Open", "Settings");
        Request("Open", "Cave");
        GameRun.Run(1);
        Request(channel, "Settings");
        Assert.Equal("Settings", Visible);
        Request("Close", "Settings");
        GameRun.Run(1);
        Assert.Equal("Settings Hidden", _reports[^1]);
    }

    /// <summary>
    /// Covers a panel outside the group, the visible panel requested on both channels, and the
    /// closing of a panel that is not open.
    /// </summary>
    [Fact]
    public void Requests_for_non_members_duplicates_and_hidden_panels_change_nothing()
    {
        Request("Open", "Settings");
        Reports();
        Request("Open", "LevelEnd");
        Request("Open", "Settings");
        Request("OpenNow", "Settings");
        Request("Close", "Store");
        Assert.Equal("", Reports());
    }

    [Fact]
    public void A_hiding_panel_reopens_and_the_last_waiting_request_wins()
    {
        Request("Open", "Settings");
        Request("Close", "Settings");
        // No time has passed since the close, so Settings is still hiding when it is asked for
        // again.
        Request("Open", "Settings");
        GameRun.Run(1);
        Assert.Equal("Settings", Visible);

        Request("Open", "Cave", waits: true);
        // One waiting request is kept, so Store overwrites Cave. Going back then leads to
        // Settings, since Cave never appeared.
        Request("Open", "Store", waits: true);
        GameRun.Run(1);
        Assert.Equal("Store", Visible);
        GameRun.Raise("Panels/OpenPrevious");
        GameRun.Run(1);
        Assert.Equal("Settings", Visible);
        Assert.DoesNotContain("Cave Appearing", _reports);
    }

    [Theory]
    [InlineData("OpenNow", "Store", true)]
    [InlineData("Open", "Store", false)]
    [InlineData("Open", "Settings", true)]
    public void A_new_request_replaces_the_waiting_one(string channel, string panel, bool waits)
    {
        Request("Open", "Settings");
        Request("Open", "Cave", waits: true);
        Request(channel, panel, waits);
        GameRun.Run(1);
        Assert.Equal(panel, Visible);
        // Closing the panel empties the screen, which is when a leftover request for Cave would
        // come up.
        Request("Close", panel);
        GameRun.Run(1);
        Assert.DoesNotContain("Cave Appearing", _reports);
    }

    /// <summary>
    /// Follow asks for Cave as soon as Store reports the given phase, while the group may still be
    /// handling the change to Store. The request must neither be lost nor overwritten by that
    /// change.
    /// </summary>
    [Theory]
    [InlineData("Visible", true, false)]
    [InlineData("Visible", false, false)]
    [InlineData("Appearing", true, true)]
    [InlineData("Appearing", false, true)]
    public void A_panel_requested_when_another_opens_follows_it(string phase, bool waits, bool isNotifiedFirst)
    {
        var group = Scenes.FindComponent<PanelGroupControlActor>()!;
        // Stopping the group lets Follow subscribe ahead of it. Otherwise the group keeps its
        // earlier place and the BeginIfNot below finds it already running.
        if (isNotifiedFirst)
            group.Stop();
        Resources.Load<PanelEventSignalContainer>("Panels/" + phase)!.Register(Follow);
        group.BeginIfNot();
        Request("Open", "Settings");
        Request("Open", "Store", waits);
        // Allows for two hides in a row: Settings before Store, and Store before Cave.
        GameRun.Run(2);
        Assert.Equal("Cave", Visible);

        void Follow(PanelEventArg report)
        {
            // Reports for other panels, or with no key, are ignored, so Cave's own phases do not
            // trigger further requests.
            if (report.PanelKey?.Name == "Store")
                Request("Open", "Cave", waits: true);
        }
    }

    /// <summary>
    /// Reopening Settings first completes its hide. That report makes the listener ask for Store,
    /// which has to wait while Settings appears and then hides again, so Store shows up only after
    /// the second "Settings Hidden".
    /// </summary>
    [Fact]
    public void A_panel_requested_while_another_reopens_waits_until_that_one_has_hidden()
    {
        var group = Scenes.FindComponent<PanelGroupControlActor>()!;
        group.Stop();
        // Notified before the group.
        Resources
            .Load<PanelEventSignalContainer>("Panels/Hidden")!
            .Register(_ => Request("Open", "Store", waits: true));
        group.Begin();
        Request("Open", "Settings");
        Request("Close", "Settings");
        Reports();
        Request("Open", "Settings");
        Assert.Equal(
            "Settings Hiding, Settings Hidden, Settings Appearing, Settings Visible, Settings Hiding",
            Reports()
        );
        GameRun.Run(1);
        Assert.Equal("Settings Hidden, Store Appearing, Store Visible", Reports());
    }

    /// <summary>
    /// The record is emptied after the stop, so the expected sequence is the work of Begin alone.
    /// No time passes, hence Settings is closed at once and not with its usual delay.
    /// </summary>
    [Fact]
    public void Restarting_the_group_closes_the_open_panel_and_opens_the_initial_one()
    {
        Request("Open", "Settings");
        GameRun.Variable<UIPanelKeyCVK, UIPanelKey>("Panels/InitialPanel", "Panels/Blackboard").Value =
            Resources.Load<UIPanelKey>("Panels/Store");
        var group = Scenes.FindComponent<PanelGroupControlActor>()!;
        group.Stop();
        Reports();
        group.Begin();
        Assert.Equal("Settings Hiding, Settings Hidden, Store Appearing, Store Visible", Reports());
        Assert.Equal("Store", Visible);
    }

    private static void Request(string channel, string panel, bool waits = false, bool closesAtOnce = false) =>
        Resources
            .Load<PanelRequestSignalContainer>("Panels/" + channel)!
            .Raise(new(Resources.Load<UIPanelKey>("Panels/" + panel), waits, closesAtOnce));

    /// <summary>
    /// Reading empties the record, so each call returns what happened since the previous one.
    /// </summary>
    private string Reports()
    {
        var reports = string.Join(", ", _reports);
        _reports.Clear();
        return reports;
    }
}
