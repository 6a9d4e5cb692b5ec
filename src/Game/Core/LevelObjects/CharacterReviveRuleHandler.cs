namespace Game;

/// <summary>Allows one revival in each run of a level.</summary>
public sealed class CharacterReviveRuleHandler : DirezizGameModeBehaviour
{
    [Serialized]
    private VarField<boolCVK, bool> _canRevive = new();

    [Serialized]
    private EventSignalContainer _reviveApplied;

    private readonly ChannelSubscriptions _signals = new();

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _signals.UnsubscribeAll();
        _signals.Subscribe(_reviveApplied, () => _canRevive.Value = false);
        _canRevive.Get(null);
        _canRevive.Value = true;
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        _signals.UnsubscribeAll();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }
}
