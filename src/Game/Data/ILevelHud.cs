namespace Game;

/// <summary>What the level flow asks of the HUD.</summary>
public interface ILevelHud
{
    SceneObject? KillHostButton { get; }

    SceneObject? KillHostButtonTutorialPointer { get; }

    bool IsJoystickPanelActive { get; }

    Image? KillHostTimerImage { get; }

    void OpenPowerUpPanel();

    void ClosePowerUpPanel();

    void ToggleJoystickPanel(bool value);

    void UpdateEnemyCountText(int newCount);
}
