namespace Game;

/// <summary>Requests the screen that fits the run: gameplay at its start, complete or failed at its end.</summary>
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
        GameModeEventProvider.onGameModeStarted += OnStarted;
        GameModeEventProvider.onGameModeEnded += OnEnded;
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        GameModeEventProvider.onGameModeStarted -= OnStarted;
        GameModeEventProvider.onGameModeEnded -= OnEnded;
    }

    private void OnStarted() => Request(_gameplayPanelName);

    private void OnEnded() =>
        Request(GameModeStatusProvider.IsOutcomeWin ? _levelCompletePanelName : _levelFailPanelName);

    private void Request(string id) =>
        _requestOpen.Raise(Main, new(id, OtherToggleableGroupHandling.WaitForOtherDisappear));
}
