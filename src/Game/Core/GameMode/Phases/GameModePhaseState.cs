namespace Game;

/// <summary>Base of the game mode's phases. Each sets status flags, raises its channel and may wait for delegators.</summary>
public abstract class GameModePhaseState : MonoStateComponent
{
    private protected void Set(VarField<boolCVK, bool> flag, bool value)
    {
        flag.Get(VariableBlackboard);
        flag.Value = value;
    }

    private protected static void Raise(EventSignalContainer? channel)
    {
        if (Alive(channel))
            channel.Raise();
    }
}
