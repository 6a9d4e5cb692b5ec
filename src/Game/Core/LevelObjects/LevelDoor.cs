/*
 * Ties the door's animator and the end arrows to three event channels while the game mode runs.
 * Start drops earlier subscriptions before adding its own, so a repeated start does not run a
 * handler twice for one event, and the end drops them again. The animator is fetched on creation;
 * if it is null, opening and closing do nothing.
 */
namespace Game;

/// <summary>The door at the end of a level. Its arrows show once no enemy is left.</summary>
public sealed class LevelDoor : ListeningGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _openEvent;

    [Serialized]
    private EventSignalContainer _closeEvent;

    [Serialized]
    private EventSignalContainer _allEnemiesKilledEvent;

    /// <summary>
    /// Optional: with nothing assigned, the all-killed event has no effect here.
    /// </summary>
    [Serialized]
    private SceneObject? _levelEndArrows;

    private Animator? _animator;

    public void OpenDoor() => _animator?.SetTrigger("OpenDoor");

    public void CloseDoor() => _animator?.SetTrigger("CloseDoor");

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        StopListening();
        Listen(_openEvent, OpenDoor);
        Listen(_closeEvent, CloseDoor);
        Listen(_allEnemiesKilledEvent, ShowArrows);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        StopListening();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _animator = GetComponent<Animator>();
    }

    private void ShowArrows() => _levelEndArrows?.SetActive(true);
}
