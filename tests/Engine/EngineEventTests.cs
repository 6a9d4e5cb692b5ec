/*
 * Tests calls that are authored as a target, a method name and an optional argument, and that an
 * EngineEvent resolves when it is invoked. Door writes down each call it receives, so the tests
 * can compare order and converted arguments. The last test runs such calls from the timed cues of
 * a Director.
 */
namespace Tests;

public sealed class EngineEventTests : EngineTest
{
    [Fact]
    public void Authored_calls_run_before_handlers_and_destroyed_targets_are_skipped()
    {
        var door = new SceneObject("Door").AddComponent<Door>();
        var changed = new EngineEvent<float>();
        // The target is the scene object, so the method has to be found on one of its components.
        changed.AddCall(new(door.SceneObject, "Open", 2));
        // Without an authored argument, a method or property setter with a parameter receives the
        // event's own value, here 1.5.
        changed.AddCall(new(door, "Height"));
        changed.AddCall(new(door, "Knock"));
        // The text has to be converted to the Side value of that name.
        changed.AddCall(new(door, "Lean", "Left"));
        changed.AddListener(door.Note);

        changed.Invoke(1.5f);
        Assert.Equal(["open 2", "height 1.5", "knock", "lean Left", "note 1.5"], door.Calls);

        DestroyNow(door.SceneObject);
        changed.Invoke(3);
        // The count stays at 5, so the listener on the destroyed door was skipped as well as the
        // four authored calls.
        Assert.Equal(5, door.Calls.Count);
    }

    [Fact]
    public void Call_without_a_matching_method_logs_an_error()
    {
        var door = new SceneObject("Door").AddComponent<Door>();
        var opened = new EngineEvent();
        // This name has no method and the next argument is not an int, which makes two errors.
        // Knock still has to run after them.
        opened.AddCall(new(door, "Opne"));
        opened.AddCall(new(door, "Open", "wide"));
        opened.AddCall(new(door, "Knock"));
        opened.Invoke();
        Assert.Equal(["knock"], door.Calls);
        Assert.Equal(2, ExpectedErrors().Length);
    }

    [Fact]
    public void ArgumentType_returns_the_parameter_type_of_the_method()
    {
        var door = new SceneObject("Door").AddComponent<Door>();
        Assert.Equal(typeof(int), AuthoredCall.ArgumentType(door.SceneObject, "Open"));
        Assert.Null(AuthoredCall.ArgumentType(door, "Knock"));
    }

    /// <summary>
    /// In the first case the stop comes before the second cue is due. In the second both are due at
    /// 0.1, so the director has to check for a stop between cues of the same moment.
    /// </summary>
    [Theory]
    [InlineData(0, 0.1f)]
    [InlineData(0.1f, 0.1f)]
    public void Cue_that_stops_its_director_is_the_last_one(float stop, float next)
    {
        var stage = InlineTemplate.Spawn(
            $$"""
            "components": { "Director": { "_playsAtStart": true, "_cues": [
                { "at": {{stop}}, "calls": [{ "on": ".:Director", "call": "Stop" }] },
                { "at": {{next}}, "calls": [{ "on": ".", "call": "Destroy" }] }
            ] } }
            """
        );
        Clock.Run(0.2f);
        Assert.True(Alive(stage));
    }

    private enum Side
    {
        Left,
        Right,
    }

    private sealed class Door : Component
    {
        public readonly List<string> Calls = [];

        public float Height
        {
            set => Calls.Add($"height {value}");
        }

        /// <summary>
        /// Returns a value to show that a method doesn't have to be void to be called by an event.
        /// </summary>
        public bool Open(int width)
        {
            Calls.Add($"open {width}");
            return true;
        }

        public void Knock() => Calls.Add("knock");

        public void Lean(Side side) => Calls.Add($"lean {side}");

        public void Note(float value) => Calls.Add($"note {value}");
    }
}
