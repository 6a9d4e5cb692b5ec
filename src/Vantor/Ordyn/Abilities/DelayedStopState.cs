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

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        StopAllRoutines();
        if (_ensureStopOnExit)
            Main.StopIfNot();
    }

    /// <summary>Deactivation, usually of the parent user, cancels the countdown, so the main would never stop.</summary>
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        if (IsRunning && !IsDestroyPending && !SceneObject.ActiveInHierarchy)
            Main.StopIfNot();
    }

    protected void StopAfterDelay()
    {
        if (SceneObject.ActiveInHierarchy)
            StartRoutine(Countdown());
    }

    private IEnumerator Countdown()
    {
        yield return _delay ??= Wait.Seconds(_autoStopDelay);
        Main.StopIfNot();
    }
}
