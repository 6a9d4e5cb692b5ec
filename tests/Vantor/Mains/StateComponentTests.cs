namespace Tests;

public sealed class StateComponentTests : EngineTest
{
    private readonly OrdynMain _main;

    public StateComponentTests()
    {
        RecordingState.Calls.Clear();
        _main = new SceneObject("Main").AddComponent<OrdynMain>();
        _main.InitializeIfNot();
        _main.BeginIfNot();
    }

    [Fact]
    public void A_state_finishes_once_for_each_enter_and_refuses_to_be_entered_or_left_twice()
    {
        var finishes = 0;
        var state = RecordingState.Named("S", self => self.FinishIfNot());
        state.onStateFinish += _ => finishes++;

        state.CheckoutEnter(_main);
        state.FinishIfNot();
        Assert.Equal(StateFlags.Running | StateFlags.Finished, state.Flags);
        state.CheckoutEnter(_main);
        state.CheckoutExit();
        state.CheckoutExit();
        state.CheckoutInstant(_main);

        Assert.Equal(2, finishes);
        Assert.Equal(["+main S", "+S", "-S", "+main S", "+S", "-S"], RecordingState.Calls);
        Assert.Equal(
            [
                "You cannot enter a state that you have already entered.S-Main1-RecordingState",
                "You cannot exit a state that you haven't entered.S",
            ],
            ExpectedErrors()
        );
    }

    [Fact]
    public void A_state_that_is_left_from_inside_an_enter_hook_runs_no_further_one()
    {
        var state = RecordingState.Named("S");
        state.WhenMainEntered = state.CheckoutExit;

        state.CheckoutEnter(_main);

        Assert.Equal(["+main S", "-S"], RecordingState.Calls);
        Assert.False(state.IsRunning);
    }

    [Fact]
    public void A_refused_state_counts_as_entered_but_does_nothing()
    {
        var sleeping = new SceneObject("Sleeping").AddComponent<OrdynMain>();
        var state = Authored.With(RecordingState.Named("S"), "_dontEnterBeforeInitialized", true);

        state.CheckoutEnter(sleeping);
        Assert.True(state.IsRunning);
        Assert.Empty(RecordingState.Calls);
        state.CheckoutExit();
    }

    [Theory]
    [InlineData("_insertOnce", "First")]
    [InlineData("_insertMainManually", null)]
    [InlineData("_dontEnterOnBeingDestroyed", "Second")]
    public void A_state_takes_its_main_as_authored(string option, string? expected)
    {
        var state = Authored.With(RecordingState.Named("S"), option, true);
        foreach (var name in (string[])["First", "Second"])
            state.CheckoutInstant(new SceneObject(name).AddComponent<OrdynMain>());

        Assert.Equal(expected, state.Main?.Name.TrimEnd('2', '3'));
    }

    [Fact]
    public void Ticks_come_while_both_main_and_state_run_and_end_whatever_the_flags_say_then()
    {
        var state = new SceneObject("Ticking").AddComponent<TickingState>();
        state.CheckoutEnter(_main);
        Runtime.Frame(0.02f);
        Assert.Equal((1, 1, 1), (state.Updates, state.FixedUpdates, state.LateUpdates));

        _main.StopIfNot();
        Runtime.Frame(0.02f);
        _main.BeginIfNot();
        Authored.With(state, "_updateEnabled", false);
        state.CheckoutExit();
        Runtime.Frame(0.02f);
        Assert.Equal((1, 1, 1), (state.Updates, state.FixedUpdates, state.LateUpdates));

        new SceneObject().AddComponent<StaticUpdater>();
        state.CheckoutEnter(null);
        Runtime.Frame(0.02f);
        Assert.Equal((1, 2, 2), (state.Updates, state.FixedUpdates, state.LateUpdates));
    }

    private sealed class TickingState : UpdatedMonoStateComponent
    {
        public int Updates;
        public int FixedUpdates;
        public int LateUpdates;

        protected override void OnUpdate() => Updates++;

        protected override void OnFixedUpdate() => FixedUpdates++;

        protected override void OnLateUpdate() => LateUpdates++;
    }
}
