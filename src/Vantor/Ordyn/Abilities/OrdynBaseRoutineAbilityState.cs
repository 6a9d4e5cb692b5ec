using System.Collections;

namespace Vantor;

/// <summary>Runs an ability as a routine on the ability's own main and reports its finish or cancellation.</summary>
public abstract class OrdynBaseRoutineAbilityState : MonoStateComponent
{
    /// <summary>Stop the ability main once the routine has finished.</summary>
    [Serialized]
    private bool _autoStop;

    /// <summary>Seconds.</summary>
    [Serialized]
    private float _autoStopDelay = 1;

    private Routine? _routine;
    private Routine? _innerRoutine;
    private bool _finishedOrCancelled = true;

    public IMainBehaviour CurrentAbilityUser => GeneralAbilityData.AbilityUser;

    /// <summary>The user's body.</summary>
    public Rigidbody Rigidbody => MovementData.Rigidbody;

    /// <summary>The user's moving root.</summary>
    public Transform MoveTransform => MovementData.MoveTransform;

    protected OrdynGeneralAbilityDataSet GeneralAbilityData { get; private set; }

    /// <summary>The user's movement data; null for a user that cannot move.</summary>
    protected OrdynMovementDataSet MovementData { get; private set; }

    private IOrdynAnimPivotOffsetDataSet? Pivots => CurrentAbilityUser.TryGetDataSet<IOrdynAnimPivotOffsetDataSet>();

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        _finishedOrCancelled = false;
        GeneralAbilityData = Main.GetDataSet<OrdynGeneralAbilityDataSet>();
        MovementData = CurrentAbilityUser.TryGetDataSet<OrdynMovementDataSet>()!;
        BeforeStartAbilityRoutine();
        if (!IsRunning)
            return;
        _routine = StartRoutine(AbilityRoutine());
        // Its first step may have stopped the ability.
        if (!IsRunning)
            StopAbilityRoutines();
        this.OnCancelRequested(GeneralAbilityData, (s, _) => s.OnRequestCancelAbility());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAbilityRoutines();
        if (!_finishedOrCancelled)
            EndAbility();
        Main.StopIfNot();
    }

    /// <summary>Shifts the user's pivots for an animation; they are restored on finish and cancel.</summary>
    public void HandleAnimPlayPivotOffsets(ClipsterPlayData playData) => Pivots?.HandleAnimPlayPivotOffsets(playData);

    /// <summary>
    /// Undoes the ability's setup. Runs on finish, cancel and external stop, and again on a cancel after the finish.
    /// </summary>
    protected virtual void OnFinishOrCancelAbility() { }

    protected abstract void BeforeStartAbilityRoutine();

    /// <summary>The ability's own steps; it is finished when they end.</summary>
    protected abstract IEnumerator AbilityDefinitionRoutine();

    private IEnumerator AbilityRoutine()
    {
        yield return _innerRoutine = StartRoutine(AbilityDefinitionRoutine());
        _innerRoutine = null;
        GeneralAbilityData.CheckoutAbilityFinished();
        Pivots?.SetPreviousPivotOffsets();
        // A listener may have stopped the main, which has run the hook.
        if (!_finishedOrCancelled)
            EndAbility();
        if (_autoStop)
        {
            yield return Wait.Seconds(_autoStopDelay);
            Main.StopIfNot();
        }
        _routine = null;
    }

    private void OnRequestCancelAbility()
    {
        StopAbilityRoutines();
        Pivots?.SetPreviousPivotOffsets();
        EndAbility();
        GeneralAbilityData.InvokeAbilityCancelled();
        Main.StopIfNot();
        if (VDebug.LogsEnabled)
            VDebug.Log("OnRequestCancelAbility-" + Main.Name, this);
    }

    private void EndAbility()
    {
        _finishedOrCancelled = true;
        OnFinishOrCancelAbility();
    }

    private void StopAbilityRoutines()
    {
        StopRoutine(_innerRoutine);
        StopRoutine(_routine);
        _innerRoutine = _routine = null;
    }
}
