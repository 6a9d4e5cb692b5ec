/*
 * Shows the coin and gem counts, the enemy count, the frame rate, the joystick, the screen fade
 * and the ability choice. Initialization connects the event channels and the inventory event to
 * the public methods, which callers can also use directly. Opening the ability choice hides the
 * joystick and starts a routine that shows the buttons and pauses the game through Time.Scale.
 * Closing it brings the joystick back but leaves Time.Scale as it is. Most references are
 * optional, and a missing one skips its part of the display.
 */
using System.Collections;

namespace Game;

/// <summary>The HUD of a level. It has no logic of its own: its callers decide what it shows.</summary>
public sealed class UIManager : ListeningGameModeBehaviour, ILevelHud, IFrameTick
{
    /// <summary>Seconds of real time from the opening of the ability choice until its buttons show.</summary>
    private const float ButtonDelay = 0.05f;
    private const int MaxShownRate = 299;

    [Serialized]
    private Text? _coinText;

    [Serialized]
    private Text? _gemText;

    [Serialized]
    private ItemKeyProvider? _coinKey;

    [Serialized]
    private ItemKeyProvider? _gemKey;

    /// <summary>The ability choice.</summary>
    [Serialized]
    private SceneObject? PowerUpPanel;

    [Serialized]
    private SceneObject? ChangeSkillsButton;

    /// <summary>Never offer to change the deck during an ability choice.</summary>
    [Serialized]
    private bool DontShowChangeSkillDeckButton;

    [Serialized]
    private SceneObject? _joystickPanel;

    [Serialized]
    private SceneObject? MainCanvas;

    /// <summary>Plays the screen fade.</summary>
    [Serialized]
    private Animator? fadeAnimator;

    [Serialized]
    private Text? fpsText;

    [Serialized]
    private Text? enemyCountText;

    /// <summary>Replaces the enemy count once it reaches 0.</summary>
    [Serialized]
    private Image? completedIcon;

    [Serialized]
    public SceneObject? KillHostButton;

    [Serialized]
    private Image? _killHostTimerImage;

    [Serialized]
    private SceneObject? _killHostButtonTutorialPointer;

    [Serialized]
    private EventSignalContainer? FadeOutEvent;

    [Serialized]
    private EventSignalContainer? FadeInEvent;

    [Serialized]
    private EventSignalContainer? _openMainCanvas;

    [Serialized]
    private EventSignalContainer? _openPowerUpPanelRequest;

    [Serialized]
    private EventSignalContainer? _closePowerUpPanelRequest;

    [Serialized]
    private EventSignalContainer? _activatePowerUpButtons;

    /// <summary>
    /// Smoothed frame time in seconds, not that of the last frame. FrameTick updates it and derives
    /// the shown rate from it.
    /// </summary>
    private float deltaTime;

    /// <summary>
    /// The interface asks for a property, which a field cannot implement, so this forwards to the
    /// public field of the same name.
    /// </summary>
    SceneObject? ILevelHud.KillHostButton => KillHostButton;

    public Text? CoinText => _coinText;

    public Text? GemText => _gemText;

    /// <summary>
    /// False as well when no joystick panel is assigned.
    /// </summary>
    public bool IsJoystickPanelActive => _joystickPanel is { ActiveSelf: true };

    public Image? KillHostTimerImage
    {
        get => _killHostTimerImage;
        set => _killHostTimerImage = value;
    }

    public SceneObject? KillHostButtonTutorialPointer
    {
        get => _killHostButtonTutorialPointer;
        set => _killHostButtonTutorialPointer = value;
    }

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Comes before the registrations, so that initializing again does not leave OnItemChanged
        // subscribed twice. On the first run there is nothing to remove, and removing an absent
        // handler does nothing.
        StopListening();
        Listen(_openPowerUpPanelRequest, OpenPowerUpPanel);
        Listen(_closePowerUpPanelRequest, ClosePowerUpPanel);
        Listen(_activatePowerUpButtons, OnActivatePowerUpButtons);
        DefaultPlayerInventory.onItemChanged += OnItemChanged;
        Listen(_openMainCanvas, OpenMainCanvas);
        Listen(FadeOutEvent, DoFadeOut);
        Listen(FadeInEvent, DoFadeIn);
        // Fills in both counts at once instead of waiting for the first change. The arguments do
        // not matter, because the handler ignores them.
        OnItemChanged("", 0);
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        ToggleJoystickPanel(true);
    }

    public override void OnGameModeStopped(bool wasStopped)
    {
        base.OnGameModeStopped(wasStopped);
        ToggleJoystickPanel(false);
        // Also keeps a waiting ActivateButtons from pausing the game, since it checks the panel
        // after its delay.
        PowerUpPanel?.SetActive(false);
    }

    public override void OnGameModeContinue()
    {
        base.OnGameModeContinue();
        ToggleJoystickPanel(true);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        PowerUpPanel?.SetActive(false);
    }

    public void OpenPowerUpPanel()
    {
        // The button is offered only if there are more abilities than deck slots, so that there is
        // something to swap. Without a DeckManager the pattern fails and the button is left as it
        // was.
        if (DeckManager.instance is { AbilityCount: > DeckManager.Slots } && !DontShowChangeSkillDeckButton)
            ChangeSkillsButton?.SetActive(true);
        PowerUpPanel?.SetActive(true);
        // Must follow the activation of the panel: the routine gives up if it finds the panel
        // inactive after its delay.
        OnActivatePowerUpButtons();
        ToggleJoystickPanel(false);
    }

    public void ClosePowerUpPanel()
    {
        PowerUpPanel?.SetActive(false);
        ChangeSkillsButton?.SetActive(false);
        ToggleJoystickPanel(true);
    }

    /// <summary>
    /// Each call starts a routine of its own. Overlapping ones do no harm, as they only repeat the
    /// same activations and the same pause.
    /// </summary>
    public void OnActivatePowerUpButtons() => StartRoutine(ActivateButtons());

    /// <summary>
    /// Reads both counts from the inventory again, whichever item changed, and so needs neither
    /// argument.
    /// </summary>
    public void OnItemChanged(string key, int count)
    {
        ShowCount(_coinText, _coinKey);
        ShowCount(_gemText, _gemKey);
    }

    public void ToggleJoystickPanel(bool value) => _joystickPanel?.SetActive(value);

    /// <summary>
    /// Counts of 1 or more are only written. At 0 or below, the text is hidden and the icon takes
    /// its place. Without a count text the method returns first, so the icon is not touched either.
    /// </summary>
    public void UpdateEnemyCountText(int newCount)
    {
        if (enemyCountText is null)
            return;
        enemyCountText.Value = newCount.ToString();
        if (newCount >= 1)
            return;
        enemyCountText.Enabled = false;
        if (completedIcon is not null)
            completedIcon.Enabled = true;
    }

    public void OpenMainCanvas() => MainCanvas?.SetActive(true);

    public void DoFadeOut() => fadeAnimator?.SetTrigger("FadeOut");

    public void DoFadeIn()
    {
        fadeAnimator?.SetTrigger("FadeIn");
        Log.Info("fadeIn");
    }

    /// <summary>Reloads the level; meant for a button in content.</summary>
    public void TryAgain()
    {
        // The ability choice may have set the scale to 0, so it is restored before the level loads
        // again.
        Time.Scale = 1;
        Scenes.Load(Scenes.Active.Name);
    }

    public void FrameTick()
    {
        // Moves a tenth of the way to the latest frame time, which keeps the number from
        // flickering. With steady frames of 0.02 s it goes from 0 to 0.002, then 0.0038, and
        // settles near 0.02, so the shown rate starts at the cap of 299, drops to 264 and ends at
        // about 50.
        deltaTime += (Time.Delta - deltaTime) * 0.1f;
        // The average is still 0 if no time has passed yet, and dividing by it would give no
        // usable rate.
        if (fpsText is null || deltaTime <= 0)
            return;
        // Capped, because it grows without bound while the game is paused. The runtime caches the strings of small
        // integers.
        fpsText.Value = ((int)MathF.Min(MathF.Ceiling(1 / deltaTime), MaxShownRate)).ToString();
    }

    /// <summary>
    /// The inventory event is subscribed to without Listen, so it has to be removed here by hand.
    /// </summary>
    protected override void StopListening()
    {
        base.StopListening();
        DefaultPlayerInventory.onItemChanged -= OnItemChanged;
    }

    private IEnumerator ActivateButtons()
    {
        // Waits in real time, so that the delay also ends while Time.Scale is 0.
        yield return Yielders.GetRealtime(ButtonDelay);
        // With the panel closed, the game would never be unpaused.
        if (PowerUpPanel is not { ActiveSelf: true })
            yield break;
        foreach (var child in PowerUpPanel.Transform.Children)
        {
            child.SceneObject.SetActive(true);
            // Set inside the loop, so the game pauses only if the panel has at least one child to
            // show.
            Time.Scale = 0;
        }
    }

    private static void ShowCount(Text? text, ItemKeyProvider? item)
    {
        if (text is not null && item is not null)
            text.Value = DefaultPlayerInventory.GetItemCount(item).ToString();
    }
}
