/*
 * Checks the time-keeping types: a timer ticked by hand, one with pause and direction, a flow that
 * can turn back midway, and a clamped counter. The constructor runs one frame of 0.1 seconds, and
 * the later steps are measured in that frame time, so the expected numbers depend on it.
 */
namespace Tests;

public sealed class TimerTests : EngineTest
{
    public TimerTests()
    {
        // Sets the frame time to 0.1, so Tick(5) advances a timer by 0.5 and two such ticks fill a
        // duration of 1.
        Runtime.Frame(0.1f);
    }

    [Fact]
    public void Timer_finishes_at_its_duration_and_raises_its_event_once()
    {
        var timer = new Timer(1, beginFinished: false);
        var recorded = 0;
        timer.onFinishAny += _ => recorded++;

        timer.Tick(5);
        Assert.False(timer.IsFinished);
        timer.Tick(5);
        // This tick would pass the duration. The elapsed time stays at 1 and the event is not
        // raised again.
        timer.Tick(5);

        Assert.Equal((true, 1f, 1), (timer.IsFinished, timer.ElapsedTime, recorded));
        // Reading the trigger consumes it: the first read gives true, the next false.
        Assert.True(timer.IsFinishedTrigger);
        Assert.False(timer.IsFinishedTrigger);

        timer.Reset();
        timer.Tick(5);
        // Rewinding 10 × 0.1 from 0.5 would give -0.5. The time stops at 0, which counts as a
        // backward finish and raises the event a second time.
        timer.Rewind(10);
        Assert.Equal(
            (true, false, 0f, 2),
            (timer.IsFinishedBackward, timer.IsFinishedForward, timer.ElapsedTime, recorded)
        );
    }

    [Theory]
    [InlineData(2f, 1f, 1f, false)] // Elapsed time equals the duration: still running.
    [InlineData(2f, 1f, 0.5f, true)] // Duration shorter than the elapsed time.
    [InlineData(0f, 3f, 3f, false)]
    public void Changing_the_duration_finishes_or_resumes_a_timer_without_raising_events(
        float start,
        float elapsed,
        float duration,
        bool finished
    )
    {
        // The start value is set in the initializer, before the handler that fails on any event is
        // attached.
        var timer = new Timer(5, beginFinished: false) { ElapsedTime = start };
        timer.onFinishAny += _ => Assert.Fail("Setters are silent");

        timer.ElapsedTime = elapsed;
        timer.Duration = duration;
        // In each row the elapsed time ends equal to the duration, either because they already
        // match or because 1 is cut down to 0.5. Only the cut marks the timer finished.
        Assert.Equal((finished, duration), (timer.IsFinished, timer.ElapsedTime));

        timer.Duration = 10;
        Assert.False(timer.IsFinished);
    }

    [Fact]
    public void Update_timer_finishes_only_past_its_duration_and_does_not_advance_while_paused()
    {
        var recorded = new List<string>();
        var timer = new UpdateTimer(0.2f, startFromDuration: false)
        {
            OnForwardFinished = _ => recorded.Add("forward"),
            OnBackwardFinished = _ => recorded.Add("backward"),
            OnPaused = _ => recorded.Add("paused"),
        };
        timer.BeginForward();
        timer.Update();
        timer.Pause();
        // A second pause in a row is ignored, so "paused" is recorded once.
        timer.Pause();
        timer.Update();
        timer.Continue();
        timer.Update();
        // Of three updates, the one made while paused does not count, leaving 2 × 0.1 = 0.2.
        // Reaching the duration exactly keeps a forward run active, and it takes another update to
        // finish it.
        Assert.Equal((0.2f, true), (timer.ElapsedTime, timer.IsActive));
        timer.Update();
        timer.Update();
        Assert.Equal((0.2f, false, true), (timer.ElapsedTime, timer.IsActive, timer.IsFinished));

        timer.ResetAndBegin(isBackward: true);
        timer.Update();
        timer.Update();
        Assert.Equal((0f, true), (timer.ElapsedTime, timer.IsFinished));

        timer.ResetAndBegin(isBackward: false);
        // Unlike the setters of Timer, this one raises the finish callback. Repeating the
        // assignment on the finished timer adds nothing.
        timer.ElapsedTime = 9;
        timer.ElapsedTime = 9;
        Assert.Equal(["paused", "forward", "backward", "forward"], recorded);
    }

    [Fact]
    public void Progress_flow_reversed_midway_takes_the_elapsed_time_to_return()
    {
        var flow = new ProgressFlow();
        flow.Initialize();
        flow.SetToAdvancing();
        flow.Update();
        Assert.Equal(0, flow.GetValue());

        flow.SetToHindering();
        Assert.Equal((1f, 0.5f), (flow.GetValue(), flow.DynamicDuration));
        // Six updates cover 0.6 seconds, which is more than the 0.5 the way back takes.
        Update(flow, 6);
        Assert.True(flow.IsEmpty && flow.IsFinished);

        flow.SetToAdvancing();
        Assert.Equal(0.5f, flow.DynamicDuration);
        // Two updates advance the flow by 0.2 seconds, so turning back takes 0.2 rather than the
        // full 0.5, and three updates are enough to empty it.
        Update(flow, 2);
        flow.SetToHindering();
        Assert.Equal(0.2f, flow.DynamicDuration);
        Update(flow, 3);
        Assert.True(flow.IsEmpty && flow.IsFinished);
        Assert.Equal(0, flow.GetValue());
    }

    [Fact]
    public void Progresser_stays_between_zero_and_its_maximum()
    {
        var progress = new Progresser(4);

        progress.IncreaseProgress(9);
        progress.DecreaseProgress(1);
        // Adding 9 stops at the maximum of 4, and taking 1 leaves 3, so the share is 3 / 4 = 0.75.
        Assert.Equal(0.75f, progress.Percentage);

        progress.DecreaseProgress(9);
        Assert.Equal(0, progress.CurrentValue);
    }

    private static void Update(ProgressFlow flow, int times)
    {
        for (var i = 0; i < times; i++)
            flow.Update();
    }
}
