namespace Vantor;

/// <summary>A minimal example of a game mode behavior, which logs two phases.</summary>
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
