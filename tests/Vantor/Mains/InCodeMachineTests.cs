/*
 * Exercises three state machines that are built in code: one driven by the IDs its states return,
 * one by a list of transitions and one by direct calls to a director. The small state classes at
 * the end append "+" on enter and "-" on exit to a list, and each test compares that list with the
 * full expected sequence.
 */
namespace Tests;

public sealed class InCodeMachineTests : EngineTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Light_machine_follows_state_results_unless_an_any_state_switch_overrides_them()
    {
        // "stay" is the ID that means no change, as it is passed to the machine as its first
        // argument.
        var nextStates = new Dictionary<string, string> { ["a"] = "b", ["b"] = "stay" };
        // The switch reads this variable through its closure, so assigning to it later changes the
        // answer.
        var switched = "stay";
        var machine = new LightStateMachine<string>(
            "stay",
            new Light("a", _calls, nextStates),
            [new Switch(() => switched)],
            [new Light("b", _calls, nextStates)]
        );

        machine.Update();
        machine.Update();
        // Overrides the result of b, which is "stay", and sends the machine back to a.
        switched = "a";
        machine.Update();
        machine.Stop();
        switched = "nowhere";
        machine.Update();

        // Stop records no exit, and the Update after it enters a again. "nowhere" matches no
        // state, so the machine is still in a at the end.
        Assert.Equal(["+a", "-a", "+b", "-b", "+a", "+a"], _calls);
        Assert.Equal("a", machine.CurrentStateID);
    }

    [Fact]
    public void Code_machine_takes_the_first_transition_whose_condition_is_true()
    {
        var machine = new StateMachine<List<string>>(_calls);
        Step a = new(machine, "a"),
            b = new(machine, "b"),
            c = new(machine, "c");
        var back = new Transition<List<string>>(b, a, null);
        // The condition adds a transition while the machine is evaluating its transitions, then
        // returns false so that evaluation goes on to the next one.
        machine.AddTransition(new(a, c, _ => AddAnother()));
        machine.AddTransition(new(a, b, null));
        machine.AddTransition(back);
        // Has no effect before the start, as the first recorded entry is the "+a" from Start.
        machine.Update();
        machine.Initialize();
        machine.Start(a);

        machine.Update();
        machine.Update();
        machine.Update();
        machine.RemoveTransition(back);
        // With the way back removed, b has no transition left and this Update changes nothing.
        machine.Update();
        machine.EnterState(c);

        Assert.Equal(["+a", "-a", "+b", "-b", "+a", "-a", "+b", "-b", "+c"], _calls);

        bool AddAnother()
        {
            // Lands behind the transition from a to b, which has no condition and is therefore
            // taken first.
            machine.AddTransition(new(a, c, null));
            return false;
        }
    }

    [Fact]
    public void Director_rejects_calls_that_are_invalid_in_its_current_state()
    {
        var director = new SimpleStateDirector<int, List<string>>();
        var states = new Dictionary<int, SimpleState<List<string>>> { [1] = new Directed(1), [2] = new Directed(2) };
        director.Pause();
        director.Start(_calls, 1, states);
        director.EnterStateIfNotEntered(1);
        director.EnterState(2);
        director.Pause();
        director.Pause();
        director.Finish();
        director.Start(_calls, 1, states);
        // The pause from before Finish still holds after the new Start, so this call succeeds and
        // the next one is refused.
        director.Unpause();
        director.Unpause();

        Assert.Equal(["+1", "-1", "+2", "|2", "-2", "+1", ">1"], _calls);
        // The errors come from the Pause before the start, the second Pause and the second
        // Unpause.
        Assert.Equal(3, ExpectedErrors().Length);
    }

    private sealed class Light(string id, List<string> calls, Dictionary<string, string> nextStates)
        : LightState<string>(id)
    {
        public override void OnEnter() => calls.Add("+" + UniqueID);

        public override void OnExit() => calls.Add("-" + UniqueID);

        public override string EvaluateTransition() => nextStates[UniqueID];
    }

    private sealed class Switch(Func<string> answer) : LightAnyStateSwitch<string>
    {
        public override string EvaluateTransition() => answer();
    }

    private sealed class Step(StateMachine<List<string>> machine, string name) : State<List<string>>(machine, name)
    {
        /// <summary>
        /// The owner is the list of calls that the machine was constructed with.
        /// </summary>
        public override void OnEnter() => Machine.Owner.Add("+" + Name);

        public override void OnExit() => Machine.Owner.Add("-" + Name);
    }

    private sealed class Directed(int id) : SimpleState<List<string>>
    {
        public override void OnEnter(List<string> agent) => agent.Add("+" + id);

        public override void OnExit(List<string> agent) => agent.Add("-" + id);

        public override void OnPause(List<string> agent) => agent.Add("|" + id);

        public override void OnUnpause(List<string> agent) => agent.Add(">" + id);
    }
}
