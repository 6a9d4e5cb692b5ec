namespace Game;

/// <summary>What lies over a running level. It decides nothing: others tell it what to show.</summary>
public sealed class UIManager : ListeningGameModeBehaviour, IFrameTick
{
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

    private float deltaTime;
    private int _shownRate = -1;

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
        StopListening();
        Listen(_openMainCanvas, OpenMainCanvas);
        Listen(FadeOutEvent, DoFadeOut);
        Listen(FadeInEvent, DoFadeIn);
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
    }

    public override void OnGameModeContinue()
    {
        base.OnGameModeContinue();
        ToggleJoystickPanel(true);
    }

    public void ToggleJoystickPanel(bool value) => _joystickPanel?.SetActive(value);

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

    /// <summary>Loads the level anew; for a button in content.</summary>
    public void TryAgain()
    {
        Time.Scale = 1;
        Scenes.Load(Scenes.Active.Name);
    }

    public void FrameTick()
    {
        deltaTime += (Time.Delta - deltaTime) * 0.1f;
        if (fpsText is null || deltaTime <= 0)
            return;
        var rate = (int)MathF.Ceiling(1 / deltaTime);
        if (rate != _shownRate)
            fpsText.Value = (_shownRate = rate).ToString();
    }
}
