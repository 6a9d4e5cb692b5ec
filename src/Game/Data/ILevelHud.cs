namespace Game;

/// <summary>The HUD operations that the level flow depends on.</summary>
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
