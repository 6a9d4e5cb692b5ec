namespace Game;

/// <summary>The door at the end of a level. Its arrows show once no enemy is left.</summary>
public sealed class LevelDoor : DirezizGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _openEvent;

    [Serialized]
    private EventSignalContainer _closeEvent;

    [Serialized]
    private EventSignalContainer _allEnemiesKilledEvent;

    [Serialized]
    private SceneObject? _levelEndArrows;

    private readonly ChannelSubscriptions _signals = new();
    private Animator? _animator;

    public void OpenDoor() => _animator?.SetTrigger("OpenDoor");

    public void CloseDoor() => _animator?.SetTrigger("CloseDoor");

    public override void OnGameModeStart(bool wasRunning)
    {
        base.OnGameModeStart(wasRunning);
        _signals.UnsubscribeAll();
        _signals.Subscribe(_openEvent, OpenDoor);
        _signals.Subscribe(_closeEvent, CloseDoor);
        _signals.Subscribe(_allEnemiesKilledEvent, ShowArrows);
    }

    public override void OnGameModeEnd(bool wasEnded)
    {
        base.OnGameModeEnd(wasEnded);
        _signals.UnsubscribeAll();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _animator = GetComponent<Animator>();
    }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _signals.UnsubscribeAll();
    }

    private void ShowArrows() => _levelEndArrows?.SetActive(true);
}
