namespace Game;

/// <summary>What lies over a running level. It decides nothing: others tell it what to show.</summary>
public sealed class UIManager : DirezizGameModeBehaviour
{
    [Serialized]
    private SceneObject? _joystickPanel;

    /// <summary>Shows the button in the level that teaches it.</summary>
    [Serialized]
    private SceneObject? _killHostButtonTutorialPointer;

    public bool IsJoystickPanelActive => _joystickPanel is { ActiveSelf: true };

    public SceneObject? KillHostButtonTutorialPointer
    {
        get => _killHostButtonTutorialPointer;
        set => _killHostButtonTutorialPointer = value;
    }

    public void ToggleJoystickPanel(bool value)
    {
        if (Alive(_joystickPanel))
            _joystickPanel.SetActive(value);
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
}
