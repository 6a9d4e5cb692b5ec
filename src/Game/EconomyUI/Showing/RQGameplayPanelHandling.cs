/*
 * Entering starts a timer, and when it runs out a close request is raised for the configured
 * panel.
 */
using System.Collections;

namespace Game;

/// <summary>Closes the gameplay panel a while after the state was entered.</summary>
public sealed class RQGameplayPanelHandling : MonoStateComponent
{
    [Serialized]
    private PanelRequestSignalContainer _closeRequest;

    [Serialized]
    private UIPanelKey _gameplayKey;

    /// <summary>In seconds.</summary>
    [Serialized]
    private float _timeToClose;

    protected override void OnBBMainEnter()
    {
        base.OnBBMainEnter();
        StartRoutine(Close());
    }

    protected override void OnBBMainExit()
    {
        base.OnBBMainExit();
        // Leaving early cancels the timer; otherwise the panel would be closed during a later
        // state.
        StopAllRoutines();
    }

    private IEnumerator Close()
    {
        yield return Wait.Seconds(_timeToClose);
        _closeRequest.Raise(new PanelRequestArg { PanelKey = _gameplayKey, WaitForOtherPanelDisappear = true });
    }
}
