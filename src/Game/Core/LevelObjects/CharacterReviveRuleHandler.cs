namespace Game;

/// <summary>Allows one revival in each run of a level.</summary>
public sealed class CharacterReviveRuleHandler : ListeningGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _canRevive = new();

    [Serialized]
    private EventSignalContainer _reviveApplied;

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        StopListening();
        Listen(_reviveApplied, () => _canRevive.Value = false);
        _canRevive.Get(null);
        _canRevive.Value = true;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        // The next level may not allow a revival.
        _canRevive.Variable?.Value = false;
        StopListening();
    }
}
