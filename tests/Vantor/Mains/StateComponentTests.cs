/*
 * Checks how a single state component handles entering, finishing, exiting and ticking, including
 * calls that come at the wrong moment. The constructor provides a main that is initialized and
 * running; tests enter states with it, with another main or with null. Results are read from
 * RecordingState.Calls, the state's flags and the tick counters.
 */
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
    public void State_finishes_once_per_enter_and_rejects_a_double_enter_or_exit()
    {
        var finishes = 0;
        // The state finishes itself on every accepted enter, so the number of finishes follows the
        // number of enters.
        var state = RecordingState.Named("S", self => self.FinishIfNot());
        state.onStateFinish += _ => finishes++;

        state.CheckoutEnter(_main);
        // The state has already finished in this round, so this raises no second event.
        state.FinishIfNot();
        Assert.Equal(StateFlags.Running | StateFlags.Finished, state.Flags);
        state.CheckoutEnter(_main);
        state.CheckoutExit();
        state.CheckoutExit();
        // Enters and exits in one call, which brings the second finish; the double enter and
        // double exit above add none.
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
    public void State_exited_during_an_enter_hook_skips_the_remaining_hooks()
    {
        var state = RecordingState.Named("S");
        // Exits from the first enter hook, so "+S" is never recorded although "-S" is.
        state.WhenMainEntered = state.CheckoutExit;

        state.CheckoutEnter(_main);

        Assert.Equal(["+main S", "-S"], RecordingState.Calls);
        Assert.False(state.IsRunning);
    }

    [Fact]
    public void Rejected_enter_marks_the_state_as_running_but_skips_its_hooks()
    {
        var sleeping = new SceneObject("Sleeping").AddComponent<OrdynMain>();
        var state = Authored.With(RecordingState.Named("S"), "_dontEnterBeforeInitialized", true);

        state.CheckoutEnter(sleeping);
        // The state counts as running even though its hooks were skipped, so it still needs the
        // exit below.
        Assert.True(state.IsRunning);
        Assert.Empty(RecordingState.Calls);
        state.CheckoutExit();
    }

    [Theory]
    [InlineData("_insertOnce", "First")]
    [InlineData("_insertMainManually", null)]
    [InlineData("_dontEnterOnBeingDestroyed", "Second")]
    public void State_inserts_its_main_according_to_its_settings(string option, string? expected)
    {
        var state = Authored.With(RecordingState.Named("S"), option, true);
        foreach (var name in (string[])["First", "Second"])
            state.CheckoutInstant(new SceneObject(name).AddComponent<OrdynMain>());

        // The names end in their creation numbers, First2 and Second3, because the main from the
        // constructor is number 1.
        Assert.Equal(expected, state.Main?.Name.TrimEnd('2', '3'));
    }

    [Fact]
    public void State_ticks_while_it_and_its_main_run_and_unsubscribes_even_if_its_flags_changed()
    {
        var state = new SceneObject("Ticking").AddComponent<TickingState>();
        state.CheckoutEnter(_main);
        Runtime.Frame(0.02f);
        Assert.Equal((1, 1, 1), (state.Updates, state.FixedUpdates, state.LateUpdates));

        // The state is still entered, but a frame with its main stopped must not tick it.
        _main.StopIfNot();
        Runtime.Frame(0.02f);
        _main.BeginIfNot();
        // Switched off between enter and exit: the exit has to drop the update subscription
        // anyway, or the next frame would raise the counter.
        Authored.With(state, "_updateEnabled", false);
        state.CheckoutExit();
        Runtime.Frame(0.02f);
        Assert.Equal((1, 1, 1), (state.Updates, state.FixedUpdates, state.LateUpdates));

        new SceneObject().AddComponent<StaticUpdater>();
        state.CheckoutEnter(null);
        Runtime.Frame(0.02f);
        // Without a main the state ticks on its own terms. Updates stays at 1 because
        // _updateEnabled is still false, while the other two counters go up.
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
