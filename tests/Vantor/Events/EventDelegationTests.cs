/*
 * Checks the barrier that starts a run, waits until each registered delegator has reported, and
 * then completes. Recording delegators and the barrier's own events write to one shared list, so
 * the expected sequences also fix the order between them. A run goes from Start through
 * UpdateDelegation calls to completion, or ends early with Cancel; both ways finish with the
 * finalize event.
 */
namespace Tests;

public sealed class EventDelegationTests : EngineTest
{
    private readonly List<string> _calls = [];
    private readonly EventDelegation _barrier = new();

    public EventDelegationTests()
    {
        _barrier.onStart += () => _calls.Add("start");
        _barrier.onComplete += () => _calls.Add("complete");
        _barrier.onCanceled += () => _calls.Add("canceled");
        _barrier.onAnyFinalize += () => _calls.Add("end");
    }

    /// <summary>
    /// A report can be withdrawn: after a's true and false, b's true leaves a outstanding, and the
    /// run completes when a reports again.
    /// </summary>
    [Fact]
    public void Delegation_completes_when_the_last_delegator_reports_and_can_run_again()
    {
        var (a, b) = (Delegator("a"), Delegator("b"));

        Assert.True(_barrier.Start());
        _barrier.UpdateDelegation(a, true);
        _barrier.UpdateDelegation(a, false);
        _barrier.UpdateDelegation(b, true);
        Assert.True(_barrier.IsDelegating);
        _barrier.UpdateDelegation(a, true);
        Assert.Equal(["a begins", "b begins", "start", "a completed", "b completed", "complete", "end"], _calls);

        // Reports from the previous run must not count, so a alone does not complete this one.
        // Cancelling notifies a as well, although it has already reported.
        _barrier.Start();
        _barrier.UpdateDelegation(a, true);
        Assert.True(_barrier.IsDelegating);
        Assert.True(_barrier.Cancel());
        Assert.Equal(["a cancelled", "b cancelled", "canceled", "end"], _calls[^4..]);
    }

    /// <summary>
    /// With nobody to wait for, the run is over before Start returns, and Start still returns true.
    /// </summary>
    [Fact]
    public void Delegation_without_delegators_completes_during_Start()
    {
        Assert.True(_barrier.Start());
        Assert.False(_barrier.IsDelegating);
        Assert.Equal(["start", "complete", "end"], _calls);
    }

    /// <summary>
    /// The delegator reports and leaves while being told of the begin. The run ends right there, so
    /// "start" comes after "end", and no second completion may follow.
    /// </summary>
    [Fact]
    public void Run_that_ends_during_its_begin_notifications_ends_only_once()
    {
        Delegator("a").WhenBegun = self =>
        {
            _barrier.UpdateDelegation(self, true);
            _barrier.Unregister(self);
        };
        Assert.True(_barrier.Start());
        Assert.Equal(["a begins", "a completed", "complete", "end", "start"], _calls);
    }

    [Fact]
    public void Run_started_from_a_completion_callback_waits_for_all_delegators_again()
    {
        var (a, b) = (Delegator("a"), Delegator("b"));
        a.WhenCompleted = _ =>
        {
            // Cleared first, because the inner run also completes a and would otherwise start yet
            // another run.
            a.WhenCompleted = null;
            _barrier.Start();
            _barrier.UpdateDelegation(a, true);
        };
        _barrier.Start();
        _barrier.UpdateDelegation(a, true);
        // This ends the first run, whose callback starts the second and reports a for it. The rest
        // of the first run's completion must not touch the new run, which still waits for b.
        _barrier.UpdateDelegation(b, true);
        Assert.True(_barrier.IsDelegating);
        _barrier.UpdateDelegation(b, true);
        Assert.False(_barrier.IsDelegating);
    }

    /// <summary>
    /// The three errors come from reporting before a start, cancelling before a start, and starting
    /// twice. The running barrier keeps running and notifies nobody again.
    /// </summary>
    [Fact]
    public void Invalid_calls_log_an_error_and_change_nothing()
    {
        var a = Delegator("a");
        _barrier.UpdateDelegation(a, true);
        Assert.False(_barrier.Cancel());
        Assert.True(_barrier.Start());
        Assert.False(_barrier.Start());
        Assert.True(_barrier.IsDelegating);
        Assert.Equal(["a begins", "start"], _calls);
        Assert.Equal(3, ExpectedErrors().Length);
    }

    [Fact]
    public void Container_rejects_replacing_a_running_barrier()
    {
        var container = new EventDelegationContainer { EventDelegation = _barrier };
        var member = Authored.With(new GeneralEventDelegator(), "_eventDelegation", container);
        member.Register();
        container.Start();
        container.EventDelegation = new();
        Assert.Same(_barrier, container.EventDelegation);
        Assert.Single(ExpectedErrors());

        // The member is the sole delegator, so its report ends the run and the barrier may be
        // replaced.
        member.UpdateDelegation(true);
        container.EventDelegation = new();
        Assert.NotSame(_barrier, container.EventDelegation);
    }

    /// <summary>
    /// Delegators share one ArgVar and are told before onStart is raised, so 4 becomes 8 for the
    /// start listener and is still 8 at the end.
    /// </summary>
    [Fact]
    public void Start_argument_replaced_by_a_delegator_reaches_later_listeners()
    {
        var barrier = new EventDelegation<int>();
        barrier.Register(new Doubler());
        barrier.onStart += value => _calls.Add($"start {value}");
        barrier.onAnyFinalized += value => _calls.Add($"end {value}");
        barrier.Start(4);
        barrier.Cancel();
        Assert.Equal(["start 8", "end 8"], _calls);
    }

    /// <summary>
    /// Registers the delegator at once; the order of these calls is the order of the notifications.
    /// </summary>
    private RecordingDelegator Delegator(string name)
    {
        var delegator = new RecordingDelegator(name, _calls);
        _barrier.Register(delegator);
        return delegator;
    }

    /// <summary>
    /// Writes its line before running the hook, so whatever the hook sets off appears after it in
    /// the list.
    /// </summary>
    private sealed class RecordingDelegator(string name, List<string> calls) : IEventDelegator
    {
        public Action<RecordingDelegator>? WhenBegun;
        public Action<RecordingDelegator>? WhenCompleted;

        public void OnDelegationBegin()
        {
            calls.Add(name + " begins");
            WhenBegun?.Invoke(this);
        }

        public void OnDelegationCompleted()
        {
            calls.Add(name + " completed");
            WhenCompleted?.Invoke(this);
        }

        public void OnDelegationCancelled() => calls.Add(name + " cancelled");
    }

    private sealed class Doubler : IEventDelegator<int>
    {
        public void OnDelegationBegin(ArgVar<int> arg) => arg.value *= 2;

        public void OnDelegationCompleted(ArgVar<int> arg) { }

        public void OnDelegationCancelled(ArgVar<int> arg) { }
    }
}
