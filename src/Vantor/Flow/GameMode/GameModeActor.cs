/*
 * Ties an actor's own lifecycle to the phases of a level. The actor registers with
 * DirezizGameModeBehaviourController when it starts, and the phase callbacks it then receives pass
 * a phase to HandlePhase, which compares it with the three configured modes and initializes,
 * begins or stops the actor on a match. Unregistering happens on finish and again on destruction.
 * The callbacks ignore their flag, so a replayed phase acts on the actor just as a live one does.
 */
namespace Vantor;

/// <summary>An actor that initializes, begins and stops itself at configured level phases.</summary>
public class GameModeActor : Actor, IDirezizGameModeBehaviour
{
    /// <summary>The phase at which the actor initializes.</summary>
    [Serialized]
    private GameModeEventType _initMode = GameModeEventType.GameModePrepare;

    /// <summary>The phase at which the actor begins.</summary>
    [Serialized]
    private GameModeEventType _beginMode = GameModeEventType.GameModeStart;

    /// <summary>The phase at which the actor stops.</summary>
    [Serialized]
    private GameModeEventType _stopMode = GameModeEventType.GameModeEnded;

    public virtual bool IsGameModeWin { get; set; }

    public virtual void Configure(IScriptableObjectPool? soPool, ISceneObjectPoolKeeper? goPool) { }

    public virtual void OnGameModeInjected(bool wasInjected) { }

    public virtual void OnGameModeInitialize(bool wasInitialized) => HandlePhase(GameModeEventType.GameModePrepare);

    public virtual void OnGameModeGreet(bool wasGreet) => HandlePhase(GameModeEventType.GameModeGreet);

    public virtual void OnGameModeStart(bool wasRunning) => HandlePhase(GameModeEventType.GameModeStart);

    public virtual void OnGameModeStopped(bool wasStopped) { }

    public virtual void OnGameModeContinue() { }

    public virtual void OnGameModeEnding(bool wasEnding) => HandlePhase(GameModeEventType.GameModeEnding);

    public virtual void OnGameModeEnd(bool wasEnded) => HandlePhase(GameModeEventType.GameModeEnded);

    /// <summary>
    /// Only the stop mode is compared here, so finalizing can stop the actor but does not
    /// initialize or begin it.
    /// </summary>
    public virtual void OnGameModeFinalize(bool wasFinalized)
    {
        if (_stopMode == GameModeEventType.GameModeFinalize)
            StopIfNot();
    }

    /// <summary>
    /// Runs at the end of WhenStarted, once the actor has been handed to the controller.
    /// </summary>
    protected virtual void OnStartAfterRegister() { }

    protected virtual void OnValidFinishAfterUnregister() { }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        DirezizGameModeBehaviourController.Register(this);
        OnStartAfterRegister();
    }

    /// <summary>
    /// The base finish runs first and the hook last, so an override of OnValidFinishAfterUnregister
    /// works on an actor that the controller has already been told to drop.
    /// </summary>
    protected override void FinishAction()
    {
        base.FinishAction();
        DirezizGameModeBehaviourController.Unregister(this);
        OnValidFinishAfterUnregister();
    }

    /// <summary>An actor that was never initialized skips FinishAction but must still unregister.</summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        DirezizGameModeBehaviourController.Unregister(this);
    }

    /// <summary>
    /// The order of the checks matters when modes share a phase: with init and begin both set to
    /// GameModeStart, one call initializes the actor and then begins it. A mode set to None matches
    /// no callback and so disables that step.
    /// </summary>
    private void HandlePhase(GameModeEventType phase)
    {
        if (_initMode == phase)
            InitializeIfNot();
        if (_beginMode == phase)
            BeginIfNot();
        if (_stopMode == phase)
            StopIfNot();
    }
}
