/*
 * Entering the state attaches handlers for the start and end of a run, and each turns into one
 * open request carrying a screen's name. The names are the request ids, so they have to match
 * those of the screens.
 */
namespace Game;

/// <summary>Requests the gameplay screen when a run starts, and the complete or failed screen when it ends.</summary>
public sealed class MainCanvasUIOperations : MonoStateComponent
{
    [Serialized]
    private OrdynEventField<ToggleableRequestArgs> _requestOpen = new();

    [Serialized]
    private string _levelCompletePanelName = "LevelComplete";

    [Serialized]
    private string _levelFailPanelName = "LevelFail";

    [Serialized]
    private string _gameplayPanelName = "Gameplay";

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        this.OnGameModeStarted(s => s.Request(s._gameplayPanelName));
        this.OnGameModeEnded(s => s.OnEnded());
    }

    /// <summary>
    /// The outcome is read when the run ends, so it must be decided by then.
    /// </summary>
    private void OnEnded() =>
        Request(GameModeStatusProvider.IsOutcomeWin ? _levelCompletePanelName : _levelFailPanelName);

    private void Request(string id) =>
        _requestOpen.Raise(Main, new(id, OtherToggleableGroupHandling.WaitForOtherDisappear));
}
