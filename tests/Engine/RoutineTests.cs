/*
 * Checks when routines resume, and when they end, by driving the engine one frame at a time.
 * Iterators started on `_owner` append to `_recorded` as they get past their waits, and a test
 * compares that list after each `Runtime.Frame`. `Start` covers the common case of one wait
 * followed by one entry. xUnit builds a new instance for each test, so the owner and the list
 * begin fresh.
 */
using System.Collections;

namespace Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly List<string> _recorded = [];
    private readonly Scripted _owner;

    public RoutineTests()
    {
        _owner = new SceneObject("owner").AddComponent<Scripted>();
    }

    [Fact]
    public void Routine_waits_in_game_time_and_stops_when_its_object_is_deactivated()
    {
        // Starting a routine runs it up to its first yield at once, so "first" is recorded before
        // any frame.
        var routine = _owner.StartRoutine(Steps());
        Assert.Equal("first", _recorded[^1]);
        Runtime.Frame(0.06f);
        Assert.Equal("second", _recorded[^1]);
        // The wait of 0.1 s begins in the frame that recorded "second". One further frame makes
        // 0.06 s, which is too little, and the next makes 0.12 s.
        Runtime.Frame(0.06f);
        Assert.Equal("second", _recorded[^1]);
        Runtime.Frame(0.06f);
        Assert.Equal("third", _recorded[^1]);
        _owner.SceneObject.SetActive(false);
        Assert.True(routine.Stopped);

        IEnumerator Steps()
        {
            _recorded.Add("first");
            yield return null;
            _recorded.Add("second");
            yield return Wait.Seconds(0.1f);
            _recorded.Add("third");
            yield return Wait.Seconds(1);
            _recorded.Add("never");
        }
    }

    [Fact]
    public void Each_wait_resumes_at_the_right_time_including_while_paused()
    {
        // Stops game time, so the scaled wait and the physics step must stay pending, while the
        // real-time wait and the condition go on. The real wait of 0.15 s is still open after 0.1
        // s and over after 0.2 s.
        Time.Scale = 0;
        var open = false;
        Start("nothing", Wait.Seconds(0));
        Start("next", null);
        Start("frame's end", Wait.EndOfFrame);
        Start("real", Wait.RealSeconds(0.15f));
        Start("until", Wait.Until(() => open));
        Start("scaled", Wait.Seconds(0.01f));
        Start("step", Wait.PhysicsStep);
        Runtime.Frame(0.1f);
        Assert.Equal(["nothing", "next", "frame's end"], _recorded.Drain());
        open = true;
        Runtime.Frame(0.1f);
        Assert.Equal(["real", "until"], _recorded.Drain());
        Time.Scale = 1;
        Runtime.Frame(0.02f);
        Assert.Equal(["step", "scaled"], _recorded.Drain());
    }

    [Fact]
    public void Routine_that_throws_resumes_its_waiters_and_a_stopped_one_does_not()
    {
        var thrower = _owner.StartRoutine(Throw());
        Start("first", thrower);
        Start("second", thrower);
        var stopped = Start("stopped", Wait.Seconds(0.01f));
        Start("for ever", stopped);
        // A stopped routine never finishes, so "for ever" stays suspended, whereas the exception
        // in `Throw` counts as an end and releases both of its waiters.
        _owner.StopRoutine(stopped);
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        Assert.Equal(["first", "second"], _recorded.Drain());
        Assert.Single(ExpectedErrors());

        static IEnumerator Throw()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void Routine_can_stop_itself_together_with_its_nested_routine()
    {
        Routine? outer = null;
        outer = _owner.StartRoutine(Outer());
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        Assert.Equal(["inner"], _recorded.Drain());
        Assert.True(outer.Stopped);
        // Stopping a routine that has already stopped, or null, must do nothing and log no error.
        _owner.StopRoutine(outer);
        _owner.StopRoutine((Routine?)null);
        Assert.Empty(Log.Errors);

        IEnumerator Outer()
        {
            yield return Inner();
            _recorded.Add("never");
        }

        IEnumerator Inner()
        {
            yield return null;
            _recorded.Add("inner");
            _owner.StopRoutine(outer);
            yield return null;
            _recorded.Add("never");
        }
    }

    [Fact]
    public void Routine_stopped_during_the_first_stretch_of_its_nested_routine_stops_both()
    {
        Routine? outer = null;
        outer = _owner.StartRoutine(Outer());
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        Assert.True(outer.Stopped);
        Assert.Equal(["inner"], _recorded.Drain());

        IEnumerator Outer()
        {
            // Waits one frame so that `outer` is assigned before `Inner` reads it; without this,
            // `Inner` would run inside `StartRoutine` and pass null.
            yield return null;
            yield return Inner();
        }

        IEnumerator Inner()
        {
            _recorded.Add("inner");
            _owner.StopRoutine(outer);
            yield return null;
            _recorded.Add("never");
        }
    }

    [Fact]
    public void Routines_survive_disabling_the_component_but_not_deactivating_the_object()
    {
        Start("disabled", null);
        _owner.Enabled = false;
        Runtime.Frame(0.02f);
        Assert.Equal(["disabled"], _recorded.Drain());
        Start("inactive", null);
        _owner.SceneObject.SetActive(false);
        // No frame runs between the two calls, so deactivation itself has to end the routine.
        _owner.SceneObject.SetActive(true);
        Runtime.Frame(0.02f);
        Assert.Empty(_recorded.Drain());
    }

    private Routine Start(string name, object? wait)
    {
        return _owner.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return wait;
            _recorded.Add(name);
        }
    }
}
