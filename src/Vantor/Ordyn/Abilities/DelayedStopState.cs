using System.Collections;

namespace Vantor;

/// <summary>Stops its main after a delay that the subclass starts.</summary>
public abstract class DelayedStopState : MonoStateComponent
{
    /// <summary>Seconds.</summary>
    [Serialized]
    private float _autoStopDelay = 1;

    [Serialized]
    private bool _ensureStopOnExit = true;

    private Wait? _delay;
    private bool _isCountingDown;

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
        _isCountingDown = false;
        if (_ensureStopOnExit)
            Main.StopIfNot();
    }

    /// <summary>Deactivation, usually of the parent user, cancels the countdown, so the main would never stop.</summary>
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (_isCountingDown && IsRunning && !IsDestroyPending && !SceneObject.ActiveInHierarchy)
            Main.StopIfNot();
    }

    protected void StopAfterDelay()
    {
        _isCountingDown = SceneObject.ActiveInHierarchy;
        if (_isCountingDown)
            StartRoutine(Countdown());
        else
            Main.StopIfNot();
    }

    private IEnumerator Countdown()
    {
        yield return _delay ??= Wait.Seconds(_autoStopDelay);
        Main.StopIfNot();
    }
}
