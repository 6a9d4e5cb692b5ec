namespace Game;

/// <summary>Base of the phases that a level runs through. Each sets the run's flags, tells of itself and waits for others.</summary>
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
