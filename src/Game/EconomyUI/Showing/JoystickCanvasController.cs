namespace Game;

/// <summary>Hides the stick's canvas while the cave scene is open.</summary>
public sealed class JoystickCanvasController : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> CaveSceneOpened = new();

    [Serialized]
    private SceneObject JoystickCanvasGO;

    private readonly Action<bool, bool> _onChanged;

    public JoystickCanvasController() => _onChanged = OnCaveSceneOpenedChanged;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        CaveSceneOpened.Get(null);
        CaveSceneOpened.onValueChanged += _onChanged;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        CaveSceneOpened.onValueChanged -= _onChanged;
    }

    private void OnCaveSceneOpenedChanged(bool old, bool isOpen) => JoystickCanvasGO.SetActive(!isOpen);
}
