using System.Collections;

namespace Game;

/// <summary>Fades each level in, and out before it unloads. The start waits for the fade-in.</summary>
public sealed class LoadContinueFlow : ListeningApplicationBehaviour, IEventDelegator
{
    private const float Duration = 0.5f;

    [Serialized]
    private EventSignalContainer _gameModeGreet;

    [Serialized]
    private EventSignalContainer _loadContinueRequestEvent;

    [Serialized]
    private EventSignalContainer _requestFinalizeGameModeEvent;

    [Serialized]
    private EventDelegationContainer? _startModeDelegation;

    [Serialized]
    private CanvasGroup _fadeCanvasGroup;

    private Routine? _fade;
    private bool _isLeaving;
    private bool _isFadingIn;

    public override void OnApplicationPrepare(bool wasPrepared)
    {
        base.OnApplicationPrepare(wasPrepared);
        _fadeCanvasGroup.BlocksRaycasts = false;
        Listen(_gameModeGreet, OnGreet);
        Listen(_loadContinueRequestEvent, OnRequest);
        // Everybody who stops now loses their pose, so nothing may show through. A restart comes without a fade-out.
        Listen(_requestFinalizeGameModeEvent, () => _fadeCanvasGroup.Alpha = 1);
        _startModeDelegation?.Register(this);
    }

    public void OnDelegationBegin()
    {
        if (!_isFadingIn)
            AllowStart();
    }

    public void OnDelegationCompleted() { }

    public void OnDelegationCancelled() { }

    protected override void OnValidDestroy()
    {
        base.OnValidDestroy();
        _startModeDelegation?.Unregister(this);
    }

    private void OnGreet()
    {
        (_isLeaving, _isFadingIn) = (false, true);
        StopRoutine(_fade);
        _fade = StartRoutine(FadeIn());
    }

    /// <summary>A second request to finalize would stay pending and end the next level as soon as it opens.</summary>
    private void OnRequest()
    {
        if (_isLeaving || !GameModeStatusProvider.IsGameModeEnded)
            return;
        _isLeaving = true;
        StopRoutine(_fade);
        _fade = StartRoutine(Leave());
    }

    /// <summary>Runs in real time: it covers the menus, and one that opens meanwhile pauses the game.</summary>
    private IEnumerator FadeIn()
    {
        for (var time = 0f; time < Duration; time += Math.Min(Time.UnscaledDelta, Time.LongestDelta))
        {
            _fadeCanvasGroup.Alpha = 1 - time / Duration;
            yield return null;
        }
        _fadeCanvasGroup.Alpha = 0;
        // The level must not start behind such a menu.
        while (Time.Delta == 0)
            yield return null;
        _isFadingIn = false;
        if (_startModeDelegation is { IsDelegating: true })
            AllowStart();
    }

    private void AllowStart() => _startModeDelegation?.UpdateDelegation(this, true);

    private IEnumerator Leave()
    {
        for (var time = 0f; time < Duration; time += Time.Delta)
        {
            _fadeCanvasGroup.Alpha = time / Duration;
            yield return null;
        }
        _requestFinalizeGameModeEvent.Raise();
    }
}
