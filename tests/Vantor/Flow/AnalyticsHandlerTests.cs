/*
 * Covers two ways analytics events travel: a handler that passes each call on to a list of
 * senders, and a state that listens to the custom event registry while it is entered. The senders
 * write to the shared `_calls` list, which makes the order between senders visible, whereas the
 * listening state keeps its own list.
 */
namespace Tests;

public sealed class AnalyticsHandlerTests : EngineTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Handler_forwards_each_event_with_its_parameters_to_every_sender_in_order()
    {
        // The handler is a shared instance, so its sender list is replaced rather than a new
        // handler being built.
        var handler = Authored.With(
            AnalyticEventHandler.instance!,
            "_formats",
            new List<AnalyticEventFormat> { MakeSender("a"), MakeSender("b") }
        );

        handler.SendLevelStart();
        handler.SendLevelFail();
        handler.SendLevelCompleted();
        // Four parameters must reach the overload with four, which joins them to "1234"; a shorter
        // overload would lose some.
        handler.SendSpecialEvent("buy", "1", "2", "3", "4");

        // Both senders get one event before the next is sent, so the names alternate a, b.
        Assert.Equal(
            ["a start", "b start", "a fail", "b fail", "a complete", "b complete", "a buy 1234", "b buy 1234"],
            _calls
        );
    }

    [Fact]
    public void Custom_event_state_receives_each_declared_event_once_and_only_while_entered()
    {
        // Declares the only event id the state should listen to.
        Resources.AddText(
            "OrdynEventKeys/CustomEvents/Test",
            """{ "assets": { "Chest": { "type": "OrdynEventKey", "_id": "ChestOpened" } } }"""
        );
        var state = Authored.Make<CustomEventRecorder>();
        var actor = Actors.Make("Root");
        var args = new CustomEventArgs(new() { ["coins"] = "5" });

        // An instant checkout must leave no subscription behind, so the first raise is not
        // recorded.
        state.CheckoutInstant(actor);
        OrdynEventRegistry<CustomEventArgs>.Raise("ChestOpened", args);
        state.CheckoutEnter(actor);
        OrdynEventRegistry<CustomEventArgs>.Raise("ChestOpened", args);
        OrdynEventRegistry<CustomEventArgs>.Raise("Undeclared", args);

        // Of three raises only the second counts: the first comes before entering and the last
        // uses an id that was not declared.
        Assert.Equal(["ChestOpened 5"], state.Calls);
    }

    private Sender MakeSender(string name)
    {
        var sender = Authored.Make<Sender>();
        // The name prefix tells the senders apart in the common list.
        sender.Record = text => _calls.Add($"{name} {text}");
        return sender;
    }

    private sealed class CustomEventRecorder : CustomAnalyticsEventHandlerState
    {
        public List<string> Calls { get; } = [];

        protected override void OnRaisedEvent(string eventName, CustomEventArgs args) =>
            Calls.Add($"{eventName} {args.Parameters["coins"]}");
    }

    private sealed class Sender : AnalyticEventFormat
    {
        /// <summary>
        /// Does nothing by default, so a sender can be called before a test assigns its own
        /// recorder.
        /// </summary>
        public Action<string> Record = _ => { };

        public override void SendLevelStart() => Record("start");

        public override void SendLevelComplete() => Record("complete");

        public override void SendLevelFail() => Record("fail");

        public override void SendSpecialEvent(string name) => Record(name);

        public override void SendSpecialEvent(string name, string a) => Record($"{name} {a}");

        public override void SendSpecialEvent(string name, string a, string b) => Record($"{name} {a}{b}");

        public override void SendSpecialEvent(string name, string a, string b, string c) => Record($"{name} {a}{b}{c}");

        public override void SendSpecialEvent(string name, string a, string b, string c, string d) =>
            Record($"{name} {a}{b}{c}{d}");
    }
}
