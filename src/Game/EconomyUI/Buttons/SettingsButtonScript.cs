/*
 * Hooks the button's click for the time between initialization and finalization of the game mode,
 * and turns each click into a request that waits for the other panel to disappear.
 */
namespace Game;

/// <summary>Requests the settings panel when the button on its object is pressed.</summary>
public sealed class SettingsButtonScript : DirezizGameModeBehaviour
{
    [Serialized]
    private PanelRequestSignalContainer _openPanelRequest;

    [Serialized]
    private UIPanelKey _settingPanelKey;

    private Button? _button;

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        // Keeps a repeated initialization from leaving two listeners, which would raise two
        // requests per click. On the first run the field is null and this does nothing.
        _button?.OnClick.RemoveListener(onClick);
        _button = GetComponent<Button>();
        _button?.OnClick.AddListener(onClick);
    }

    public override void OnGameModeFinalize(bool wasFinalized)
    {
        base.OnGameModeFinalize(wasFinalized);
        _button?.OnClick.RemoveListener(onClick);
    }

    public void onClick() =>
        _openPanelRequest.Raise(new(_settingPanelKey, WaitForOtherPanelDisappear: true, OtherClosesImmediately: false));
}
