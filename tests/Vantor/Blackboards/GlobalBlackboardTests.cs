/*
 * Checks when a global ConfigurableBlackboard can be reached through GlobalBlackboardKeeper,
 * whether saved values win over initial ones, and when a global applier writes its values. The
 * boards come from Global, which configures them while inactive, and Runtime.Frame then advances
 * the engine so that delayed work can happen. All boards of one test share _key, whose identifier
 * is a fresh Guid for each test instance, so registrations and saves of different cases do not
 * meet.
 */
namespace Tests;

public sealed class GlobalBlackboardTests : EngineTest
{
    private readonly intCVK _coins = Keys.Make<intCVK>("coins");
    private readonly BlackboardKey _key = Authored.With(new BlackboardKey(), "_blackboardId", $"{Guid.NewGuid()}");

    [Fact]
    public void Global_blackboard_is_available_from_registration_until_destruction()
    {
        var early = Global(atAwake: true);
        Assert.Same(early, GlobalBlackboardKeeper.Get(_key));
        // A board with atAwake false registers only once a frame has run, so until then the lookup
        // still returns the early one.
        var late = Global(atAwake: false);
        Assert.Same(early, GlobalBlackboardKeeper.Get(_key.BlackboardID));

        Runtime.Frame(0.02f);
        Assert.Same(late, GlobalBlackboardKeeper.Get(_key.BlackboardID));
        // The late board has taken over the entry by now, so destroying the early one must not
        // remove it.
        DestroyNow(early.SceneObject);
        Assert.Same(late, GlobalBlackboardKeeper.Get(_key));
        DestroyNow(late.SceneObject);
        Assert.False(GlobalBlackboardKeeper.Contains(_key));
        Assert.Null(GlobalBlackboardKeeper.GetVariable(_key, _coins));
        Assert.Single(ExpectedErrors());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Saved_values_replace_initial_ones_even_if_the_blackboard_registers_late(bool atAwake)
    {
        var first = Global(atAwake);
        first.SetValueOrCreateNewAndSet(_coins, 12);
        // The frame comes first so that a late board is registered before the pause. The pause
        // then stores 12, which must happen before the object is destroyed.
        Runtime.Frame(0.02f);
        Runtime.Pause(true);
        DestroyNow(first.SceneObject);

        // The overrider installs 1, so reading 12 at the end shows that the saved value was
        // applied over the initial one.
        var initial = new SceneObject("initial").AddComponent<ObjectVariables>();
        initial.Coins = _coins;
        var next = Global(atAwake, initial);
        if (!atAwake)
            next.InitializeStandard();
        Runtime.Frame(0.02f);
        Assert.Equal(12, next.Get(_coins, false)!.Value);
    }

    [Fact]
    public void Lookup_before_creation_does_not_prevent_loading_saved_values()
    {
        var first = Global(atAwake: true);
        first.SetValueOrCreateNewAndSet(_coins, 12);
        first.SaveBlackboardToFile();
        DestroyNow(first.SceneObject);

        var next = Global(atAwake: false, isActive: false);
        Authored.With(next, "_initializeAtAwake", true);
        // The board is still inactive here and the lookup yields a variable holding 0. Activation
        // must still replace that 0 with the saved 12.
        Assert.Equal(0, next.Get(_coins, true)!.Value);
        next.SceneObject.SetActive(true);
        Runtime.Frame(0.02f);
        Assert.Equal(12, next.Get(_coins, false)!.Value);
    }

    [Fact]
    public void Global_applier_waits_for_the_first_frame_so_that_its_blackboard_may_be_created_later()
    {
        var initial = new SceneObject("initial").AddComponent<ObjectVariables>();
        initial.Coins = _coins;
        Authored.Make<GlobalVBOApplier>(("_blackboardKey", _key), ("_overriderObject", initial.SceneObject));
        var board = Global(atAwake: true);
        // The applier was created before the board and has written nothing yet, even though the
        // board is already registered.
        Assert.False(board.HasKey(_coins, false));
        Runtime.Frame(0.02f);
        Assert.True(board.HasKey(_coins, false));
    }

    private ConfigurableBlackboard Global(bool atAwake, Component? overriders = null, bool isActive = true)
    {
        var sceneObject = new SceneObject("board");
        // Deactivating the object before adding the component holds back its awake logic until the
        // fields below are set. SetActive must therefore stay the last step.
        sceneObject.SetActive(false);
        var board = sceneObject.AddComponent<ConfigurableBlackboard>();
        Authored.With(board, "_isGlobal", true);
        Authored.With(board, "_globalAtAwake", atAwake);
        Authored.With(board, "_handleSavesOnAppQuitAndPause", true);
        Authored.With(board, "_handleReadAfterInitialize", true);
        Authored.With(board, "_blackboardKey", _key);
        Authored.With(board, "_overriderLocation", overriders?.Transform);
        sceneObject.SetActive(isActive);
        return board;
    }

    private sealed class ObjectVariables : VariableBlackboardOverrider
    {
        public intCVK Coins;

        public override void ApplyOverrides(BaseVariableBlackboard blackboard) => blackboard.Install(Coins, 1);
    }
}
