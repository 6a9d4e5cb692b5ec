/*
 * Listens to the cave flag and gives the settings button the opposite active state on each change.
 */
namespace Game;

/// <summary>Hides the settings button while the cave is open.</summary>
public sealed class DisableSettingsButtonOnCave : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> CaveSceneOpened = new();

    [Serialized]
    private SceneObject SettingsButton;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Removing the handler first keeps a repeated initialization from subscribing it twice.
        Unsubscribe();
        CaveSceneOpened.Get(null)?.onVariableValueChanged += OnCaveChanged;
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        Unsubscribe();
    }

    /// <summary>
    /// Does nothing while the variable is null, so it can run before the first subscription.
    /// </summary>
    private void Unsubscribe() => CaveSceneOpened.Variable?.onVariableValueChanged -= OnCaveChanged;

    private void OnCaveChanged(bool isOpen) => SettingsButton.SetActive(!isOpen);
}
