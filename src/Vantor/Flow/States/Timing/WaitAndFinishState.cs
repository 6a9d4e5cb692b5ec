using System.Collections;

namespace Vantor;

/// <summary>Finishes after a delay.</summary>
public sealed class WaitAndFinishState : MonoStateComponent
{
    /// <summary>The time from enter to finish.</summary>
    [Serialized]
    private float _waitTimeInSeconds = 1;

    /// <summary>When false, the time scale is applied twice, because the frame time is already scaled.</summary>
    [Serialized]
    private bool _ignoreTimeScale;

    private Routine? _wait;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        _wait = StartRoutine(Wait());
    }

    protected override void OnAnyExit()
    {
        base.OnAnyExit();
        StopRoutine(_wait);
    }

    private IEnumerator Wait()
    {
        var timer = new Timer(_waitTimeInSeconds, false);
        while (!timer.IsFinished)
        {
            timer.Tick(_ignoreTimeScale ? 1 : Time.Scale);
            yield return null;
        }
        FinishIfNot();
    }
}
