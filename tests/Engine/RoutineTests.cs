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
    public void A_routine_waits_by_game_time_and_ends_with_its_object()
    {
        var routine = _owner.StartRoutine(Steps());
        Assert.Equal("first", _recorded[^1]);
        Runtime.Frame(0.06f);
        Assert.Equal("second", _recorded[^1]);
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
    public void Every_wait_ends_when_it_should_also_while_time_stands_still()
    {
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
    public void One_that_threw_lets_all_its_waiters_go_on_and_a_stopped_one_none()
    {
        var thrower = _owner.StartRoutine(Throw());
        Start("first", thrower);
        Start("second", thrower);
        var stopped = Start("stopped", Wait.Seconds(0.01f));
        Start("for ever", stopped);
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
    public void It_may_stop_itself_and_takes_what_it_has_yielded_along()
    {
        Routine? outer = null;
        outer = _owner.StartRoutine(Outer());
        Runtime.Frame(0.02f);
        Runtime.Frame(0.02f);
        Assert.Equal(["inner"], _recorded.Drain());
        Assert.True(outer.Stopped);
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
    public void A_disabled_component_keeps_its_routines_and_an_inactive_object_loses_them()
    {
        Start("disabled", null);
        _owner.Enabled = false;
        Runtime.Frame(0.02f);
        Assert.Equal(["disabled"], _recorded.Drain());
        Start("inactive", null);
        _owner.SceneObject.SetActive(false);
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
