/*
 * Checks the runner that lets a user main start, cancel and finish pooled job mains. The
 * constructor registers a job template, spawns a user and logs the runner's events in one list, so
 * tests can check results and event order together. A job applies a tag to its user while it runs,
 * stops when its use finishes and returns to its pool on stopping.
 */
namespace Tests;

public sealed class RunnerTests : LevelTest
{
    private readonly List<string> _events = [];
    private readonly IMainBehaviour _user;
    private readonly OrdynDelegatedMainRunnerDataSet _runner;
    private readonly SceneObject _job;

    public RunnerTests()
        : base(""" "Empty": {} """)
    {
        Resources.AddText(
            "Test/Job",
            """
            { "template": { "components": {
                "RQMain": { "_running": ":GOMultiState", "_poolMember": ".", "_stopActions": "ReturnPool" },
                "GOPoolMember": {},
                "OrdynCoreManifest": { "_mainUsedMainData": { "DataSet": { "_stopOnFinish": true } } },
                "GOMultiState": {},
                "OrdynApplyTagsToUserMainWhileRunning": { "_appliedTags": ["Characters/Tags/Kneeling"] }
            } } }
            """
        );
        _job = Resources.Load<SceneObject>("Test/Job")!;
        _user = InlineTemplate
            .Spawn(
                """
                "components": { "RQMain": {}, "OrdynCoreManifest": {}, "OrdynDMRManifest": {} }
                """,
                new Vector3(1, 2, 3)
            )
            .GetComponent<IMainBehaviour>()!;
        _user.InitializeIfNot();
        _runner = _user.GetDataSet<OrdynDelegatedMainRunnerDataSet>();
        _runner.onStartMainConfirmed += args => _events.Add("confirmed " + args.EventID);
        // The count is read inside the handler. The "0 left" expected below therefore proves that
        // a main is off the list before its end is announced.
        _runner.onMainFinish += args => _events.Add($"finished {args.EventID}, {Running.Count} left");
        _runner.onMainCancelled += args => _events.Add($"cancelled {args.EventID}, {Running.Count} left");
    }

    private List<IMainBehaviour> Running => _runner.RunningList.List;

    [Fact]
    public void Instances_of_one_template_run_under_their_user_and_are_cancelled_oldest_first()
    {
        var (first, second) = (_user.StartUsedMain(_job, "a")!, _user.StartUsedMain(_job, "b")!);
        Assert.Equal(_user.Transform.Position, first.Transform.Position);
        Assert.True(_user.ContainsTag("Kneeling"));

        // Cancelling by template names no instance, and the oldest one goes.
        _user.CancelUsedMainByPrefab(_job, requestID: "c");
        Assert.Equal([second], Running);
        Assert.False(first.IsRunning);
        // One instance is left, at index 0, so index 1 must be refused without an exception or an
        // event.
        Assert.False(_runner.RequestCancelMain(new("bad index", "Job", 1)));
        second.GetDataSet<VantMainUsedMainDataSet>().CheckoutMainFinished("d");

        Assert.Equal(["confirmed a", "confirmed b", "cancelled c, 1 left", "finished d, 0 left"], _events);
        // The entry for the template itself must go, not just the instances in it.
        Assert.Empty(_runner.RunningDictionary.Dictionary);
        Assert.False(_user.ContainsTag("Kneeling"));
    }

    [Fact]
    public void Veto_rejects_only_the_start_that_it_was_given_for()
    {
        var vetoes = 1;
        // With one veto, the first call evaluates 1 <= 0 and refuses, the second 0 <= 0 and
        // passes. Combining with &= keeps a refusal made by another handler.
        _runner.onValidateMainStart += args => args.DelegateObject.DelegateObject &= vetoes-- <= 0;

        Assert.Null(_user.StartUsedMain(_job, "a"));
        Assert.NotNull(_user.StartUsedMain(_job, "b"));
        Assert.Equal(["confirmed b"], _events);
    }

    [Fact]
    public void Pooled_main_that_finishes_inside_its_begin_is_reported_and_not_recorded()
    {
        var job = _user.StartUsedMain(_job, "a")!;
        var use = job.GetDataSet<VantMainUsedMainDataSet>();
        // Finishing the first run returns the job to its pool. The next start then reuses the
        // instance, so the data set held here belongs to the second run too.
        use.CheckoutMainFinished("first");
        // The job tags its user while it begins, so this handler ends the use before the start
        // call has returned.
        _user.onTagsChanged += (_, _) => use.CheckoutMainFinished("at once");

        Assert.Same(job, _user.StartUsedMain(_job, "b"));

        Assert.Equal("finished at once, 0 left", _events[^1]);
        Assert.Empty(Running);
    }
}
