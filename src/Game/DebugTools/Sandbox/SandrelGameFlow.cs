/*
 * Passes three lifecycle callbacks of the game mode on to the registered mains of the listed
 * archetypes. Each callback collects the mains afresh, so those created since the previous
 * callback are included.
 */
namespace Game;

/// <summary>Initializes, begins and stops the sandbox mains of some archetypes with the level.</summary>
public sealed class SandrelGameFlow : DirezizGameModeBehaviour
{
    [Serialized]
    private List<GenericKey> _initializedArchetypes = [];

    /// <summary>
    /// Builds a new list at each read, so a main that registers or is destroyed during a ForEach
    /// doesn't change the list being walked. An id without mains adds nothing.
    /// </summary>
    private List<SandrelMain> Mains =>
        [
            .. _initializedArchetypes.SelectMany(key =>
                SandrelMain.ExistingSandrelMainBehaviours.GetValueOrDefault(key.ID) ?? []
            ),
        ];

    public override void OnGameModeInitialize(bool wasInitialized)
    {
        base.OnGameModeInitialize(wasInitialized);
        Mains.ForEach(main => main.InitializeIfNot());
    }

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        Mains.ForEach(main => main.BeginIfNot());
    }

    public override void OnGameModeStopped(bool wasStopped)
    {
        base.OnGameModeStopped(wasStopped);
        Mains.ForEach(main => main.StopIfNot());
    }
}
