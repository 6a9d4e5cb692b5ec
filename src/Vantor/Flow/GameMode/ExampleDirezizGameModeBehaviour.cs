namespace Vantor;

/// <summary>Shows the smallest game-mode behaviour: it logs two phases.</summary>
public sealed class ExampleDirezizGameModeBehaviour : DirezizGameModeBehaviour
{
    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Log.Info("Example : Game mode has started!");
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        Log.Info("Example : Game Mode has ended!");
    }
}
