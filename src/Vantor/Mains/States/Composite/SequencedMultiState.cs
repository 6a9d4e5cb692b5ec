using System.Collections;

namespace Vantor;

/// <summary>Runs the states on an object in sequence, once or in a loop.</summary>
public class SequencedMultiState : InitializedMonoStateComponent
{
    /// <summary>The object that holds the states; defaults to this one.</summary>
    [Serialized]
    private Transform? _transformToGetStates;

    [Serialized]
    private bool _looping;

    /// <summary>When looping, exits each state as it finishes instead of at the end of the iteration.</summary>
    [Serialized]
    private bool _checkoutExitStateOnStateFinished = true;

    /// <summary>Starts the next iteration without a cooldown.</summary>
    [Serialized]
    private bool _loopEveryFrame;

    /// <summary>Maximum iterations per frame when there is no cooldown.</summary>
    [Serialized]
    private int _loopLimitPerFrame = 1;

    /// <summary>Seconds between iterations.</summary>
    [Serialized]
    private float _loopCooldown = 0.5f;

    private readonly List<IActorState> _states = [];
    private readonly Action<IActorState> _onStateFinish;
    private Wait _waitForLoopCooldown;
    private Routine? _routine;
    private int _currentStateIndex;
    private int _loopCountInFrame;
    private int _lastUpdatedFrame;

    public SequencedMultiState() => _onStateFinish = OnStateFinish;

    public override string Description => "Runs the states one after another.";

    protected override void OnInitialize(IScriptableObjectPool? pool)
    {
        _states.AddRange((_transformToGetStates ?? Transform).SceneObject.StatesFor<IActorState>(this));
        foreach (var state in _states)
            state.TryInitializeIfInitializedSubState(pool);
        _waitForLoopCooldown = Wait.Seconds(MathF.Max(_loopCooldown, Time.Delta));
    }

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        var enter = EnterCount;
        // A child that exits may have made the owner enter this state again, before the others have exited.
        ExitRunning();
        if (!IsStillIn(enter))
            return;
        _currentStateIndex = 0;
        _loopCountInFrame = 0;
        _lastUpdatedFrame = Time.FrameCount;
        if (_states.Count == 0)
            FinishIfNot();
        else
            Advance();
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StopRoutine(_routine);
        _routine = null;
        foreach (var state in _states)
            state.onStateFinish -= _onStateFinish;
        ExitRunning();
    }

    protected override void OnRecursiveDataUpdate(IMainBehaviour? main)
    {
        base.OnRecursiveDataUpdate(main);
        if (!IsRunning)
            return;
        foreach (var state in _states)
            state.UpdateDataRecursively(main);
    }

    /// <summary>
    /// Enters states until one does not finish immediately, the sequence ends or the next iteration has to wait.
    /// </summary>
    private void Advance()
    {
        var enter = EnterCount;
        while (IsStillIn(enter))
        {
            if (_currentStateIndex == _states.Count && !StartIteration(enter))
                return;
            var state = _states[_currentStateIndex];
            state.CheckoutEnter(Main);
            if (!IsStillIn(enter))
                return;
            if (!state.IsFinished)
            {
                state.onStateFinish += _onStateFinish;
                return;
            }
            CompleteState(state);
        }
    }

    private bool StartIteration(int enter)
    {
        if (!_looping)
        {
            FinishIfNot();
            return false;
        }
        _currentStateIndex = 0;
        ExitRunning();
        // The exit may have made the owner exit this state, or enter it again.
        if (!IsStillIn(enter))
            return false;
        if (!_loopEveryFrame)
        {
            _routine = StartRoutine(AdvanceLater(_waitForLoopCooldown));
            return false;
        }
        if (_lastUpdatedFrame != Time.FrameCount)
            ResetLoopCount();
        else if (++_loopCountInFrame >= _loopLimitPerFrame)
        {
            _routine = StartRoutine(AdvanceLater(null));
            return false;
        }
        return true;
    }

    private IEnumerator AdvanceLater(Wait? wait)
    {
        yield return wait;
        if (_loopEveryFrame)
            ResetLoopCount();
        Advance();
    }

    private void ResetLoopCount() => (_loopCountInFrame, _lastUpdatedFrame) = (0, Time.FrameCount);

    private void OnStateFinish(IActorState state)
    {
        if (!IsRunning || !state.IsFinished)
            return;
        var enter = EnterCount;
        state.onStateFinish -= _onStateFinish;
        CompleteState(state);
        if (IsStillIn(enter))
            Advance();
    }

    private void CompleteState(IActorState state)
    {
        _currentStateIndex++;
        if (_looping && _checkoutExitStateOnStateFinished)
            state.CheckoutExit();
    }

    private void ExitRunning()
    {
        var enter = EnterCount;
        foreach (var state in _states)
            if (state.IsRunning && EnterCount == enter)
                state.CheckoutExit();
    }
}
