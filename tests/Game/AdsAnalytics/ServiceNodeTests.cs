/*
 * Runs the graph nodes that start services or send events, and the listener for the tracking
 * response. A test builds a graph from JSON with Start, names the nodes to observe with Watch, and
 * fires an input with Enter, which returns the outputs that fired at once; Fired returns those
 * that came later. What reached a service is read from EventLog. The constructor settles consent
 * as not applicable before any graph runs.
 */
using Game;

namespace Tests;

public sealed class ServiceNodeTests : GraphTest
{
    public ServiceNodeTests()
    {
        TestFiles.Forget();
        Services.Consent.Initialize(ConsentStatus.DoesNotApply);
    }

    [Theory]
    [InlineData("LevelStarted", "", "progression status=Start progression=level_010")]
    [InlineData("LevelFailed", "", "progression status=Fail progression=level_010")]
    [InlineData("Special", "", "level_010:Boss:NoParam")]
    [InlineData("Special", """ "abcdefghijklmnopq", "x", "y", "z" """, "level_010:Boss:abcdefghijklmno:x:y")]
    public void Progression_node_sends_its_event_only_while_online(string type, string parameters, string expected)
    {
        Start(
            $$"""
            "Send": { "type": "MetriconSendProgressionTrackingEvent",
                "Level ID": 9, "Event Type": "{{type}}", "Special Event Name": "Boss", "Special Event Params": [{{parameters}}] }
            """
        );
        Watch("Send");
        Assert.Equal("Out Event Sent Success, Out Any Try", Enter("Send", "Try Send"));
        ((LocalNetwork)Services.Network).Reach = NetworkReach.None;
        Assert.Equal("Out Event Sent Failure, Out Any Try", Enter("Send", "Try Send"));
        // One line for two tries: the offline one must leave nothing in the log.
        Assert.Equal(["analytics: " + expected], EventLog.Lines);
    }

    [Fact]
    public void Start_up_nodes_start_their_services_and_only_the_backend_is_waited_for()
    {
        Start(
            """
            "Attribution": { "type": "InitializeAttriboNode", "Android App Token": "secret" },
            "Analytics": { "type": "InitializeMetriconNode", "ATT Listener": "Services/Keys/Tracking" },
            "Social": { "type": "InitializeSocialnetNode" },
            "Backend": { "type": "SkybaseInitializeNode" },
            "Send": { "type": "SendSocialnetEventNode", "Level Index": 4, "Event ID": "boss_seen" }
            """
        );
        string[] nodes = ["Attribution", "Analytics", "Social", "Backend", "Send"];
        Watch(nodes);
        // The backend's empty entry means that no output fired on entering; its outputs follow
        // within the half second below.
        Assert.Equal(["Out", "Out", "Out", "", "Out"], nodes.Select(node => Enter(node)));

        Clock.Run(0.5f);
        Assert.Equal("Out Successful Dependencies, Out Always", Fired());
        Assert.True(Services.Analytics.IsInitialized);
        Enter("Send");
        // The whole log is compared. Send was entered twice, before and after the wait, but
        // boss_seen appears once, so a fired Out does not prove that the event was logged.
        Assert.Equal(
            [
                "attribution: start environment=Production",
                "social network: activate_app",
                "social network: boss_seen level=4",
            ],
            EventLog.Lines
        );
    }

    [Fact]
    public void Tracking_listener_records_the_response_and_finishes_the_waiting_step()
    {
        Resources.AddText(
            "Test/Tracking",
            """
            { "assets": { "Denied": "boolCVK", "Step": "InitializeTallyo", "Listener": { "type": "MetriconSOATTListener", "_deniedCVK": "Test/Tracking/Denied" } } }
            """
        );
        var listener = Resources.Load<MetriconSOATTListener>("Test/Tracking/Listener")!;
        listener.Process = Resources.Load<InitializeProcess>("Test/Tracking/Step")!;
        // The listener stores the refusal in this blackboard, which must therefore be initialized
        // as soon as it is spawned.
        listener.RuntimeInitializerBlackboard = InlineTemplate
            .Spawn(""" "components": { "ConfigurableBlackboard": { "_initializeAtAwake": true } }""")
            .GetComponent<Vantor.IVariableBlackboard>();

        Services.Analytics.RequestTracking(listener.OnTrackingResponse);
        Clock.Run(0.5f);

        var denied = Resources.Load<Vantor.boolCVK>("Test/Tracking/Denied")!.Get(listener.RuntimeInitializerBlackboard);
        // The response here is a refusal. The step must finish and analytics must start all the
        // same, or the start-up would keep waiting.
        Assert.True(denied!.Value);
        Assert.Equal((true, false), (listener.Denied, listener.Authorized));
        Assert.True(listener.Process.IsFinished);
        Assert.True(Services.Analytics.IsInitialized);
    }
}
