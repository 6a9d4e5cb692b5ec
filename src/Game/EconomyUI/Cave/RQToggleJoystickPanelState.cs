/*
 * Applies a configured joystick visibility on entry and can put back on exit what it found.
 */
namespace Game;

/// <summary>Shows or hides the level's joystick.</summary>
public sealed class RQToggleJoystickPanelState : MonoStateComponent
{
    [Serialized]
    private bool _setActive;

    /// <summary>Restore the previous visibility on exit.</summary>
    [Serialized]
    private bool _returnDefaultOnExit;

    private ILevelHud? _hud;
    private bool _defaultValue;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _hud = RQMainGroups.LevelFlowData?.UIManager;
        // Read before toggling, or exit would restore this state's own setting; false without a
        // HUD.
        _defaultValue = _hud is { IsJoystickPanelActive: true };
        _hud?.ToggleJoystickPanel(_setActive);
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        // The HUD may be gone by the time the state ends.
        if (_returnDefaultOnExit && Alive(_hud))
            _hud.ToggleJoystickPanel(_defaultValue);
    }
}
