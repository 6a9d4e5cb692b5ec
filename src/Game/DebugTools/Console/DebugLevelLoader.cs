/*
 * Registers a level option in the console for as long as the component exists, and performs the
 * jump when it is used. The variables are resolved in OnPrepared, so a jump depends on that signal
 * having come first. SetLevel then works in a fixed order: end a running game, write the level
 * variables, raise the finalize signal, and restart the panels. Listeners of the finalize signal
 * thus find the new level already in place.
 */
namespace Game;

/// <summary>Adds a console option that jumps to a level by its zero-based index.</summary>
public sealed class DebugLevelLoader : Component
{
    [Serialized]
    private LevelListConfig _levelListConfig;

    [Serialized]
    private EventSignalContainer _finalizeGameMode;

    [Serialized]
    private EventSignalContainer _stopGameMode;

    [Serialized]
    private EventSignalContainer _endGameMode;

    /// <summary>The variables are resolved when this is raised.</summary>
    [Serialized]
    private EventSignalContainer _preparedMain;

    /// <summary>Restarted after a jump.</summary>
    [Serialized]
    private PanelGroupControlActor _panelGroupControlActor;

    [Serialized]
    private PanelRequestSignalContainer _openPanel;

    /// <summary>Opened after a jump.</summary>
    [Serialized]
    private UIPanelKey? _mainPanelKey;

    [Serialized]
    private VariableField<boolCVK, bool> _isGameModeRunning = new();

    [Serialized]
    private VariableField<boolCVK, bool> _isGameModePrepared = new();

    [Serialized]
    private VariableField<intCVK, int> _loadedLevelIndex = new();

    [Serialized]
    private VariableField<intCVK, int> _currentLevelIndex = new();

    [Serialized]
    private VariableField<intCVK, int> _currentLevelCount = new();

    /// <summary>Cleared by a jump, so that an earlier win is not counted again.</summary>
    [Serialized]
    private VariableField<GenericKeyCVK, GenericKey> _outcome = new();

    /// <summary>
    /// Kept so that the very container that was added can be removed on destruction.
    /// </summary>
    private Options? _options;

    public void SetLevel(int index)
    {
        if (!_isGameModePrepared.Value)
        {
            Log.Info("You cannot debug load level, if game mode wasn't prepared!");
            return;
        }
        _outcome.Value = null;
        // A running game is stopped and ended while the level variables still describe the level
        // being left.
        if (_isGameModeRunning.Value)
        {
            _stopGameMode.Raise();
            _endGameMode.Raise();
        }
        var count = _levelListConfig.TotalLevelCount;
        // Indexes past the end of the list wrap around: with 20 levels, index 23 loads level 3,
        // while the current index stays 23 and the count becomes 24. An empty list skips the
        // remainder, which would divide by zero.
        _loadedLevelIndex.Value = count == 0 ? index : index % count;
        _currentLevelIndex.Value = index;
        _currentLevelCount.Value = index + 1;
        _finalizeGameMode.Raise();
        // Stopping before beginning makes a group that is already running start afresh, and the
        // main panel is requested only after that.
        _panelGroupControlActor.StopIfNot();
        _panelGroupControlActor.BeginIfNot();
        if (_mainPanelKey is not null)
            _openPanel.Raise(new(_mainPanelKey, WaitForOtherPanelDisappear: true, OtherClosesImmediately: false));
        DebugConsole.Close();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _preparedMain.Register(OnPrepared);
        DebugConsole.AddOptionContainer(_options = new(SetLevel));
    }

    protected override void WhenDestroyed()
    {
        _preparedMain.Unregister(OnPrepared);
        DebugConsole.RemoveOptionContainer(_options!);
        base.WhenDestroyed();
    }

    private void OnPrepared()
    {
        _isGameModeRunning.GetGlobal();
        _isGameModePrepared.GetGlobal();
        _loadedLevelIndex.GetGlobal();
        _currentLevelIndex.GetGlobal();
        _currentLevelCount.GetGlobal();
        _outcome.GetGlobal();
    }

    [DisplayName("Level")]
    private sealed class Options(Action<int> onOptionSetLevel)
    {
        /// <summary>Kept at 0 or above, because a negative index would be saved and names no level.</summary>
        public int Level
        {
            get;
            // An entry of -4 is stored as 0, and 5,000,000 as 1,000,000.
            set => field = Math.Clamp(value, 0, 1_000_000);
        }

        public void SetLevel() => onOptionSetLevel(Level);

        public string PlayerName { get; set; } = "";
    }
}
