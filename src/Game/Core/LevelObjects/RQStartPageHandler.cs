/*
 * Decides on initialization whether the rocket shop and skill card buttons show. Afterwards only
 * the rocket button changes: the icon event shows it, opening the shop or touching the joystick
 * hides it, and closing the shop applies the level rule again. Finalizing detaches both the event
 * channels and the joystick handler through StopListening.
 */
namespace Game;

/// <summary>Shows the start page's shop buttons according to the player's progress.</summary>
public sealed class RQStartPageHandler : ListeningGameModeBehaviour
{
    /// <summary>
    /// Compared with LevelNumber, which counts from 1, so 39 means index 38.
    /// </summary>
    private const int LastCaveShopLevel = 39;
    private const int FirstLevelAfterLastCave = 41;
    private const int LastLevelWithoutSkillCards = 2;

    [Serialized]
    private VarField<intCVK, int> _levelIndex = new();

    [Serialized]
    private VarField<boolCVK, bool> _isEverShownRocketShop = new();

    /// <summary>
    /// No level leads to the cave after its last visit, so the button stays available until the launch.
    /// </summary>
    [Serialized]
    private VarField<boolCVK, bool> _wasRocketLaunched = new();

    [Serialized]
    private SceneObject _rocketShopButton;

    /// <summary>Test variant; 1 shows the button.</summary>
    [Serialized]
    private VarField<intCVK, int> _skillShopButtonABTest = new();

    [Serialized]
    private SceneObject _skillCardShopButton;

    [Serialized]
    private EventSignalContainer _firstTimeAnimationIconLockedInEvent;

    [Serialized]
    private EventSignalContainer _rocketShopOpened;

    [Serialized]
    private EventSignalContainer _rocketShopClosed;

    /// <summary>
    /// Kept in a field so that the same delegate is added and removed; a new lambda at removal
    /// would not match, and the handler would stay attached.
    /// </summary>
    private readonly Action _hideRocketShop;

    public RQStartPageHandler() => _hideRocketShop = () => _rocketShopButton!.SetActive(false);

    private int LevelNumber => _levelIndex.Value + 1;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Clears earlier subscriptions, so a second initialization does not attach the joystick
        // handler twice.
        StopListening();
        Listen(_firstTimeAnimationIconLockedInEvent, () => _rocketShopButton.SetActive(true));
        Listen(_rocketShopOpened, _hideRocketShop);
        Listen(_rocketShopClosed, ShowRocketShopIfDue);
        Joystick.TouchStarted += _hideRocketShop;
        _levelIndex.Get(null);
        _isEverShownRocketShop.Get(null);
        _wasRocketLaunched.Get(null);
        _skillShopButtonABTest.Get(null);
        // Must follow the lookups above, since the rule reads three of those variables.
        ShowRocketShopIfDue();
        // Index 1 is level 2 and keeps the button hidden; index 2 is level 3, the first that can
        // show it, and then only in variant 1.
        _skillCardShopButton.SetActive(LevelNumber > LastLevelWithoutSkillCards && _skillShopButtonABTest.Value == 1);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        StopListening();
    }

    /// <summary>
    /// From level 41 on, only the launch decides. Up to level 39 the shop must have been shown
    /// before. Level 40 meets neither range, so the button is hidden there.
    /// </summary>
    private void ShowRocketShopIfDue() =>
        _rocketShopButton.SetActive(
            LevelNumber >= FirstLevelAfterLastCave
                ? !_wasRocketLaunched.Value
                : _isEverShownRocketShop.Value && LevelNumber <= LastCaveShopLevel
        );

    protected override void StopListening()
    {
        base.StopListening();
        // Removing a handler that is not attached does nothing, so the first call, before any
        // subscription, has no effect here.
        Joystick.TouchStarted -= _hideRocketShop;
    }
}
