/*
 * Runs the states that share or copy variables between an actor's own blackboard and a global one,
 * along with a pusher, a timer and a text display. xUnit creates the class anew for each test, so
 * the constructor gives each one a fresh pair of boards. A test writes to one side, checks a state
 * out on the actor and compares the other side. Assert.Same, or a later write that shows through,
 * proves a shared variable; a value that stays behind proves a copy.
 */
namespace Tests;

public sealed class TransferStateTests : EngineTest
{
    private readonly intCVK _coins = Keys.Make<intCVK>("coins");
    private readonly intCVK _gold = Keys.Make<intCVK>("gold");
    private readonly floatCVK _left = Keys.Make<floatCVK>("left");
    private readonly ActorCVK _friend = Keys.Make<ActorCVK>("friend");
    private readonly BlackboardKey _key = new();
    private readonly ConfigurableBlackboard _global;
    private readonly MonoActor _actor;
    private readonly IVariableBlackboard _own;

    public TransferStateTests()
    {
        _global = new SceneObject("global").AddComponent<ConfigurableBlackboard>();
        // The states are given _key and not the board itself, so the board must be registered
        // before a state is checked out.
        GlobalBlackboardKeeper.Add(_key, _global);
        _actor = MakeActor("actor");
        _own = _actor.VariableBlackboard;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Exported_variable_is_the_same_instance_in_both_blackboards(bool all)
    {
        // The two boards start with different variables under the same key, so the export has to
        // replace the global one and not just fill a gap.
        _own.SetValueOrCreateNewAndSet(_coins, 3);
        _global.SetValueOrCreateNewAndSet(_coins, 5);
        var state = Authored.Make<OnEnterExportVariablesState>(
            ("_targetBlackboardKey", _key),
            ("_allVariables", all),
            ("_exposedVariableKeys", new List<CustomVariableKey> { _coins, _gold })
        );
        state.CheckoutInstant(_actor);

        Assert.Same(_own.Get(_coins, false), _global.Get(_coins, false));
        Assert.True(state.IsFinished);
        Assert.False(_global.HasKey(_gold, false));
        // _gold is on neither board. Exporting everything doesn't ask for it, but the explicit
        // list does and logs one error with its name.
        Assert.Equal(all ? [] : ["gold"], ExpectedErrors());
    }

    [Fact]
    public void Variables_are_imported_under_their_own_or_another_key()
    {
        _global.SetValueOrCreateNewAndSet(_coins, 3);
        var import = Authored.Make<OnEnterImportVariablesState>(
            ("_importedBlackboardKey", _key),
            ("_importedVariableKeys", new List<CustomVariableKey> { _coins })
        );
        import.CheckoutInstant(_actor);

        // Held as object so that the field write reaches the instance that is cast back below.
        // With a struct in a typed local, the write would land in a boxed copy.
        object setup = new EqualizeVariablesSetup { FromKey = _coins, ToKey = _gold };
        Authored.With(setup, "_importedBlackboardKey", _key);
        // This setup has no keys and a type cast from 7. It comes first to show that its error
        // doesn't stop the valid setup after it.
        var setups = new List<EqualizeVariablesSetup> { new() { Type = (EqualizeVariablesSetup.ImportType)7 } };
        setups.Add((EqualizeVariablesSetup)setup);
        Authored.Make<OnEnterEqualizeVariablesState>(("_setups", setups)).CheckoutInstant(_actor);

        // One write to the global variable must show under both own keys. Copies would still hold
        // 3.
        _global.Get(_coins, false)!.Value = 4;
        Assert.Equal((4, 4), (_own.Get(_coins, false)!.Value, _own.Get(_gold, false)!.Value));
        ExpectError("could not find the other blackboard");
    }

    [Fact]
    public void Replacer_shares_only_the_variables_that_the_other_actor_has()
    {
        var friend = MakeActor("friend");
        friend.VariableBlackboard.SetValueOrCreateNewAndSet(_coins, 8);
        _own.SetValueOrCreateNewAndSet(_friend, friend);
        var state = Authored.Make<VariableReplacerState>(
            ("_otherActorCVK", _friend),
            ("_replacedKeys", new List<CustomVariableKey> { _coins, _gold })
        );
        state.CheckoutInstant(_actor);
        // _gold is missing on the friend's board too, and that is skipped without an error.
        Assert.Same(friend.VariableBlackboard.Get(_coins, false), _own.Get(_coins, false));
        Assert.Empty(Log.Errors);

        // The key still refers to the friend, but a destroyed actor counts as null. The state logs
        // that and finishes, so a flow waiting for it isn't stuck.
        DestroyNow(friend.SceneObject);
        state.CheckoutInstant(_actor);
        Assert.Equal("OtherActor is null VariableReplacerState (VariableReplacerState)", ExpectedErrors().Single());
        Assert.True(state.IsFinished);
    }

    [Fact]
    public void Push_copies_values_without_raising_events()
    {
        var pusher = Authored.Make<VariableBlackboardPusher>(
            ("_blackboardKey", _key),
            ("_baseVariableBlackboard", _own)
        );
        _own.SetValueOrCreateNewAndSet(_coins, 3);
        pusher.Push();
        var pushed = _global.Get(_coins, false)!;
        // The variable exists on the global board only after the first push, so the handler is
        // attached here. It fails the test if the second push, which changes 3 to 4, raises the
        // event.
        pushed.onVariableValueChanged += _ => Assert.Fail("recorded");

        _own.Get(_coins, false)!.Value = 4;
        // Still 3 after the source became 4, so the push copied the value and didn't share the
        // variable.
        Assert.Equal(3, pushed.Value);
        pusher.Push();
        Assert.Equal((4, 2), (pushed.Value, pusher.PushedCount));
    }

    [Fact]
    public void Variable_timer_counts_down_to_zero_and_the_text_displays_it()
    {
        _own.SetValueOrCreateNewAndSet(_left, 0f);
        var timer = Authored.Make<VariableTimerState>(
            ("_maxDuration", new VarField<floatCVK, float>(0.05f)),
            ("_currentDuration", new VarField<floatCVK, float> { Key = _left })
        );
        var text = new SceneObject("text", Canvas.Create("canvas").Transform).AddComponent<Text>();
        var display = Authored.Make<FloatVariableTextDisplay>(
            ("_variable", new VarField<floatCVK, float> { Key = _left }),
            ("_text", text)
        );

        // The timer enters first and puts 0.05 into _left, so the display has the full duration to
        // show before a frame has run.
        timer.CheckoutEnter(_actor);
        display.CheckoutEnter(_actor);
        Assert.Equal("0.05", text.Value);
        Runtime.Frame(0.02f);
        Assert.Equal("0.03", text.Value);
        Runtime.Frame(0.02f);
        Assert.False(timer.IsFinished);
        // 0.05 less two frames of 0.02 leaves 0.01. The third frame would give -0.01, but the
        // timer stops at 0 and finishes.
        Runtime.Frame(0.02f);
        Assert.Equal(("0", true), (text.Value, timer.IsFinished));

        // The display exits before the timer starts again. The variable returns to 0.05 while the
        // text stays at "0", which shows that the display no longer follows it.
        display.CheckoutExit();
        timer.CheckoutExit();
        timer.CheckoutEnter(_actor);
        Assert.Equal("0", text.Value);
        Assert.Equal(0.05f, _own.Get(_left, false)!.Value);
    }

    /// <summary>
    /// Writes the board into the actor's field by name, because nothing else connects the two
    /// components here.
    /// </summary>
    private static MonoActor MakeActor(string name)
    {
        var sceneObject = new SceneObject(name);
        var board = sceneObject.AddComponent<ConfigurableBlackboard>();
        return Authored.With(sceneObject.AddComponent<MonoActor>(), "_vantorVariableBlackboard", board);
    }
}
