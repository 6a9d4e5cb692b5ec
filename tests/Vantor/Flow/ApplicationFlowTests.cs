/*
 * Covers the flow of an application from launch to level change: counting launches, telling
 * behaviors about application and game mode phases, loading the scenes a level depends on, and
 * moving the level counters on. The states and controllers are built with their private fields
 * filled in by name, then driven by entering them, raising signals or running frames. Signal
 * handlers and listener components write to `_recorded`, so most tests check the order of
 * notifications as well as the final values. `Global` supplies the blackboard that the phase
 * controllers look up by key.
 */
namespace Tests;

public sealed class ApplicationFlowTests : EngineTest
{
    private readonly List<string> _recorded = [];

    /// <summary>
    /// `daysAgo` 1 gives yesterday at 23:59:59 and counts as 1, even if the test runs shortly after
    /// midnight; `daysAgo` 0 gives the end of today and must count as 0, not as a negative number.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0)]
    [InlineData(false, 0, 0)]
    [InlineData(false, 1, 1)]
    [InlineData(false, 40, 40)]
    public void Launches_are_counted_in_calendar_days(bool isFirstRun, int daysAgo, int counted)
    {
        // Just before midnight, so that a launch on the next day counts however few hours have passed.
        var first = new VarField<DateTimeCVK, DateTime>(DateTime.Today.AddDays(1 - daysAgo).AddSeconds(-1));
        // This is yesterday at 21:00, so its date differs from today and shows whether the old
        // value was copied to `previous` before being replaced.
        var last = new VarField<DateTimeCVK, DateTime>(DateTime.Today.AddHours(-3));
        var previous = new VarField<DateTimeCVK, DateTime>(default(DateTime));
        // Starts at -1 so that an expected 0 proves the state has written the count.
        var days = new VarField<intCVK, int>(-1);
        var isFirst = new VarField<boolCVK, bool>(isFirstRun);
        var isPrepared = new VarField<boolCVK, bool>(false);
        var (firstRun, prepared) = (new EventSignalContainer(), new EventSignalContainer());
        // The flag is read at the moment of the signal: "first run True" means the event is raised
        // before the flag is cleared, and "prepared True" means that flag is set before its event.
        firstRun.Register(() => _recorded.Add($"first run {isFirst.Value}"));
        prepared.Register(() => _recorded.Add($"prepared {isPrepared.Value}"));
        var state = Authored.Make<Main_DefaultBeginningState>(
            ("_mainSceneName", new VarField<stringCVK, string>("")),
            ("_isFirstTimeRun", isFirst),
            ("_isMainInitialized", isPrepared),
            ("_firstTimeLaunchTime", first),
            ("_previousLastLaunch", previous),
            ("_lastLaunch", last),
            ("_daysPassedSinceFirstLaunch", days),
            ("_applicationFirstTimeRunEvent", firstRun),
            ("_applicationPreparedEvent", prepared),
            ("_initializeSDKsDelegation", new EventDelegationContainer()),
            ("_applicationPrepareDelegation", new EventDelegationContainer())
        );
        // These channels need a container but no listener, as the test does not look at them.
        foreach (
            var channel in (string[])
                [
                    "_applicationLoadDataEvent",
                    "_afterApplicationLoadedDataEvent",
                    "_targetFramerateEvent",
                    "_generateMainPools",
                    "_startMainUIEvent",
                ]
        )
            Authored.With(state, channel, new EventSignalContainer());
        // Entering the state overwrites `last`, so the old value has to be kept for the comparison
        // below.
        var before = last.Value;

        state.CheckoutEnter(Actors.Make("Root"));
        Runtime.Frame(0.02f);

        Assert.True(state.IsFinished);
        Assert.Equal((counted, false), (days.Value, isFirst.Value));
        Assert.Equal(DateTime.Today, last.Value.Date);
        // A first run has no earlier launch to report, so today is stored; otherwise the former
        // last launch moves here.
        Assert.Equal(isFirstRun ? DateTime.Today : before.Date, previous.Value.Date);
        Assert.Equal(isFirstRun ? ["first run True", "prepared True"] : ["prepared True"], _recorded);
    }

    [Fact]
    public void Application_behavior_receives_every_phase_once_even_if_registered_late()
    {
        var (injected, prepared) = (Keys.Make<boolCVK>(), Keys.Make<boolCVK>());
        var (injectedSignal, preparedSignal) = (new EventSignalContainer(), new EventSignalContainer());
        var board = Global(out var boardKey, injected, prepared);
        Authored.Make<DirezizApplicationBehaviourController>(
            ("_mainBBKey", boardKey),
            ("_isApplicationInjectedCVK", injected),
            ("_isApplicationPreparedCVK", prepared),
            ("_applicationInjected", injectedSignal),
            ("_applicationPrepared", preparedSignal)
        );

        // This one throws because it has no list to write to, which must not block the others.
        new SceneObject("failing")
            .AddComponent<ApplicationListener>()
            .Recorded = null!;
        // Registered before any phase, so it hears both phases through the signals.
        Listener("early");
        injected.Get(board)!.Value = true;
        injectedSignal.Raise();
        // Registered after the injected signal but before the prepared one, so the first phase
        // must be made up for and the second arrives live.
        Listener("between");
        prepared.Get(board)!.Value = true;
        preparedSignal.Raise();
        // Both phases have passed by now, and they are delivered in their original order during
        // the listener's first frame.
        var late = Listener("late");
        DestroyNow(late.SceneObject);
        // Raising the signal again notifies the remaining listeners again; the destroyed one must
        // be gone from the list.
        preparedSignal.Raise();

        // The argument of the prepared phase is False when delivered live and True when made up
        // for later, as with "late". The injected phase passes True in both cases.
        Assert.Equal(
            [
                "early injected True",
                "between injected True",
                "early prepared False",
                "between prepared False",
                "late injected True",
                "late prepared True",
                "early prepared False",
                "between prepared False",
            ],
            _recorded
        );
        // The failing listener throws once for the injected signal and once for each of the two
        // prepared signals.
        Assert.Equal(3, ExpectedErrors().Count(error => error.Contains(nameof(NullReferenceException))));

        ApplicationListener Listener(string name)
        {
            var listener = new SceneObject(name).AddComponent<ApplicationListener>();
            // The list must be set before the frame runs, because missed phases are delivered in
            // that frame and would otherwise go to the component's own list.
            listener.Recorded = _recorded;
            Runtime.Frame(0.02f);
            return listener;
        }
    }

    [Fact]
    public void Game_mode_behavior_registered_after_the_end_receives_past_phases_but_not_the_outcome()
    {
        // The index of a flag decides its phase through the assignments in `Begin`; 3 is the
        // running flag.
        var flags = Enumerable.Range(0, 7).Select(_ => Keys.Make<boolCVK>()).ToArray();
        var board = Global(out var boardKey, flags);
        var outcome = Keys.Make<GenericKeyCVK>();
        board.SetValueOrCreateNewAndSet(outcome, (object)new GenericKey());
        var controller = Begin();
        // The flags are set without raising any signal, so the late behavior can learn of the
        // phases only from the stored values. Flag 3 stays unset, which is why "started" is never
        // recorded.
        foreach (var passed in (int[])[0, 1, 2, 4, 5, 6])
            flags[passed].Get(board)!.Value = true;

        var late = new SceneObject("late").AddComponent<PhaseListener>();
        late.Recorded = _recorded;
        Runtime.Frame(0.02f);

        // "ending" is left out although its flag is set, and the win property stays false: a
        // behavior that comes this late is not told the outcome.
        Assert.Equal(["injected", "initialized", "greet", "stopped", "ended"], _recorded);
        Assert.False(late.IsGameModeWin);

        // A new controller replays the phases to every behavior, this time with the outcome.
        _recorded.Clear();
        DestroyNow(controller.SceneObject);
        Begin();

        // "ending" comes before "stopped", so the replay order differs from the order of the flag
        // indexes.
        Assert.Equal(["injected", "initialized", "greet", "ending", "stopped", "ended"], _recorded);
        Assert.True(late.IsGameModeWin);

        DirezizGameModeBehaviourController Begin()
        {
            // The win key is read from the outcome variable itself, so the outcome on the board
            // counts as a win.
            var made = Authored.Make<DirezizGameModeBehaviourController>(
                ("_gameModeBBKey", boardKey),
                ("_outcomeCVK", outcome),
                ("_winOutcome", outcome.Get(board)!.Value),
                ("_isGameModeInjectedCVK", flags[0]),
                ("_isGameModeInitializedCVK", flags[1]),
                ("_isGameModeGreetCVK", flags[2]),
                ("_isGameModeRunningCVK", flags[3]),
                ("_isGameModeStoppedCVK", flags[4]),
                ("_isGameModeEndingCVK", flags[5]),
                ("_isGameModeEndedCVK", flags[6])
            );
            made.Initialize();
            return made;
        }
    }

    [Fact]
    public void Standalone_level_gets_a_root_and_keeps_its_scene_dependencies_loaded_while_open()
    {
        // Both prefabs exist, so the checks below show which one is chosen for a level opened on
        // its own: the mock one.
        Resources.AddText("Prefab/Main/P_Main", """{ "template": {} }""");
        Resources.AddText("Prefab/Main/P_Main_Mock", """{ "template": {} }""");
        Resources.AddText(
            "Test/Level",
            """
            { "scene": { "Needs": { "components": { "SceneDependencyHandler": {
                "_sceneDependencyList": [{ "SceneName": "Test/Lights" }, { "SceneName": "Test/Sounds" }] } } } } }
            """
        );
        Resources.AddText("Test/Sounds", """{ "scene": { "Sounds": {} } }""");
        // The registry component gives this scene the name "Lamps", so the test asks for it by
        // that name and not by "Test/Lights".
        Resources.AddText(
            "Test/Lights",
            """
            { "scene": { "Name": { "components": { "SceneRegistry": { "_isMockScene": true, "_realSceneName": "Lamps" } } } } }
            """
        );
        new SceneObject("Updater").AddComponent<StaticUpdater>();

        // The second round shows that unloading left nothing behind that would stop the level or
        // its dependencies from loading again.
        for (var i = 0; i < 2; i++)
        {
            Scenes.LoadAdditive("Test/Level");
            Frames(8);
            Assert.True(GlobalPrefabs.Contains(Resources.Load<SceneObject>("Prefab/Main/P_Main_Mock")!));
            Assert.False(GlobalPrefabs.Contains(Resources.Load<SceneObject>("Prefab/Main/P_Main")!));
            Assert.True(Scenes.IsLoaded("Test/Sounds") && SceneRegistry.ContainsScene("Lamps"));

            Scenes.Unload("Test/Level");
            Frames(8);
            // Both dependencies must be gone; the negated "or" fails if either remains.
            Assert.False(Scenes.IsLoaded("Test/Sounds") || SceneRegistry.ContainsScene("Lamps"));
        }
    }

    [Fact]
    public void Consecutive_levels_each_load_their_shared_scene_dependency()
    {
        Resources.AddText("Prefab/Main/P_Main_Mock", """{ "template": {} }""");
        Resources.AddText("Test/Lights", """{ "scene": { "Name": { "components": { "SceneRegistry": {} } } } }""");
        Resources.AddText(
            "Test/Level",
            """
            { "scene": { "Needs": { "components": { "SceneDependencyHandler": {
                "_sceneDependencyList": [{ "SceneName": "Test/Lights" }] } } } } }
            """
        );
        var updater = new SceneObject("Updater");
        updater.AddComponent<StaticUpdater>();
        // The levels below are not loaded additively, so the updater has to be kept across the
        // scene change.
        Scenes.Keep(updater);

        for (var level = 0; level < 3; level++)
        {
            Scenes.Load("Test/Level");
            Frames(5);
            // The exact list shows that the shared scene is present once after every change,
            // neither lost with the previous level nor left over as a second copy.
            Assert.Equal(["Test/Level", "Test/Lights"], Scenes.Loaded.Select(scene => scene.Name));
            Assert.True(SceneRegistry.ContainsScene("Test/Lights"));
        }
    }

    [Theory]
    [InlineData(true, false, false, "0 3 4 2 7 0", true)] // Decided by the keyed event.
    [InlineData(true, false, false, "0 3 4 2 7 0")] // Wraps around to the first level.
    [InlineData(false, false, false, "2 2 3 0 0 7")] // Lost.
    [InlineData(true, true, false, "2 2 3 0 0 7", true)] // Restart requested.
    [InlineData(true, false, true, "2 2 3 0 0 7")] // The level change is delegated.
    public void Completing_a_level_advances_the_counters(
        bool isWin,
        bool isRestart,
        bool isDelegated,
        string after,
        bool isDecision = false
    )
    {
        var win = new GenericKey();
        var levels = Authored.With(new LevelListConfig(), "_levelScenes", new List<string> { "A", "B", "C" });
        // The order is loaded index, current index, level count, latest completed index, attempts
        // of that completed level, and current attempts. A win turns "2 2 3 0 0 7" into "0 3 4 2 7
        // 0": the loaded index wraps from 2 to 0 in a list of three, the index and count rise by
        // one, level 2 is noted as completed with its 7 attempts, and the attempts restart at 0.
        var counters = (int[])[2, 2, 3, 0, 0, 7];
        var fields = counters.Select(value => new VarField<intCVK, int>(value)).ToArray();
        var (request, completed, changed) = (
            new EventSignalContainer(),
            new EventSignalContainer(),
            new EventSignalContainer()
        );
        completed.Register(() => _recorded.Add("completed"));
        changed.Register(() => _recorded.Add("change"));
        var decision = Authored.With(
            new OrdynEventField(),
            "_eventKey",
            Authored.With(new OrdynEventKey(), "_id", "Decide")
        );
        var state = Authored.Make<Main_DefaultLevelIncrementState>(
            ("_levelIncrementRequest", request),
            ("_levelIncrementCompletedEvent", completed),
            ("_levelChangeDelegate", isDelegated ? changed : null),
            ("_winKey", win),
            ("_outcome", new VarField<GenericKeyCVK, GenericKey>(isWin ? win : new GenericKey())),
            ("_isDesireRestart", new VarField<boolCVK, bool>(isRestart)),
            ("_notifyCompleteLevelDecision", decision),
            ("_levelListConfig", new VarField<ILevelListConfigCVK, ILevelListConfig>(levels)),
            ("_loadedLevelIndex", fields[0]),
            ("_currentLevelIndex", fields[1]),
            ("_currentLevelCount", fields[2]),
            ("_latestCompletedLevelIndex", fields[3]),
            ("_latestCompletedLevelAttemptCount", fields[4]),
            ("_currentAttemptCount", fields[5])
        );
        var root = Actors.Make("Root");

        // The state listens only between entering and exiting, so the request or decision has to
        // be raised in between.
        state.CheckoutEnter(root);
        if (isDecision)
            decision.Raise(root);
        else
            request.Raise();
        state.CheckoutExit();
        // A request after the exit must have no effect; otherwise the counters would move twice or
        // "completed" would be recorded again.
        request.Raise();

        Assert.Equal(after, string.Join(' ', fields.Select(field => field.Value)));
        // A restart raises nothing, a delegated change is announced before completion, and a lost
        // level still reports completion although its counters stay as they were.
        Assert.Equal(
            isRestart ? []
                : isDelegated ? ["change", "completed"]
                : ["completed"],
            _recorded
        );
    }

    [Theory]
    [InlineData(int.MaxValue, 1_000_000_002)]
    [InlineData(int.MinValue, 2)]
    public void Level_counters_from_a_corrupt_save_are_clamped(int saved, int nextNumber)
    {
        var fields = Enumerable.Range(0, 6).Select(_ => new VarField<intCVK, int>(saved)).ToArray();
        var counters = new LevelCounters(fields[0], fields[1], fields[2], fields[3], fields[4], fields[5]);
        counters.MoveOn(new LevelListConfig { LevelScenes = ["A", "B", "C"] });
        // The results match a number first held between 1 and 1,000,000,001 and then raised by
        // one. Adding one to `int.MaxValue` directly would overflow.
        Assert.Equal(nextNumber, counters.Number.Value);
        // Whatever was saved, the index must point into the list of three scenes.
        Assert.InRange(counters.LoadedIndex.Value, 0, 2);
    }

    /// <summary>
    /// Creates a board and registers it under a new key, so controllers that are given only the key
    /// can find it. Each flag gets a variable on the board up front, because the tests read those
    /// variables without a null check.
    /// </summary>
    private static ConfigurableBlackboard Global(out BlackboardKey key, params boolCVK[] flags)
    {
        key = new BlackboardKey();
        var board = new SceneObject("Board").AddComponent<ConfigurableBlackboard>();
        GlobalBlackboardKeeper.Add(key, board);
        foreach (var flag in flags)
            board.CreateAdd(flag);
        return board;
    }

    /// <summary>
    /// Records its own name and the argument, so the log shows who was told and whether the phase
    /// counted as already passed.
    /// </summary>
    private sealed class ApplicationListener : DirezizApplicationBehaviour
    {
        public List<string> Recorded = [];

        public override void OnApplicationInjected(bool wasInjected) => Recorded.Add($"{Name} injected {wasInjected}");

        public override void OnApplicationPrepare(bool wasPrepared) => Recorded.Add($"{Name} prepared {wasPrepared}");
    }

    /// <summary>
    /// Records only the phase names and ignores the arguments; the win property is checked
    /// separately.
    /// </summary>
    private sealed class PhaseListener : DirezizGameModeBehaviour
    {
        public List<string> Recorded = [];

        public override void OnGameModeInjected(bool wasInjected) => Recorded.Add("injected");

        public override void OnGameModeInitialize(bool wasInitialized) => Recorded.Add("initialized");

        public override void OnGameModeGreet(bool wasGreet) => Recorded.Add("greet");

        public override void OnGameModeStart(bool wasRunning) => Recorded.Add("started");

        public override void OnGameModeStopped(bool wasStopped) => Recorded.Add("stopped");

        public override void OnGameModeEnding(bool wasEnding) => Recorded.Add("ending");

        public override void OnGameModeEnd(bool wasEnded) => Recorded.Add("ended");
    }
}
