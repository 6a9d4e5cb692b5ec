/*
 * Subscribes at the start of a run and unsubscribes at its end or on destruction. Only changes are
 * acted on, so the canvas keeps its state until the flag first changes.
 */
namespace Game;

/// <summary>Hides the joystick's canvas while the cave scene is open, from the first change during a run.</summary>
public sealed class JoystickCanvasController : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> CaveSceneOpened = new();

    [Serialized]
    private SceneObject JoystickCanvasGO;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        // Prevents a double subscription if a start comes without an end.
        Unsubscribe();
        CaveSceneOpened.Get(null)?.onVariableValueChanged += OnCaveChanged;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        Unsubscribe();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
    }

    /// <summary>
    /// On the first start this runs before Get, hence the null check.
    /// </summary>
    private void Unsubscribe() => CaveSceneOpened.Variable?.onVariableValueChanged -= OnCaveChanged;

    private void OnCaveChanged(bool isOpen) => JoystickCanvasGO.SetActive(!isOpen);
}
