/*
 * Turns two level signals into interstitial requests on a shared channel. The greet signal is
 * filtered by the first-ad flag, the end signal is not, and both go through Request.
 */
using System.Collections;

namespace Game;

/// <summary>
/// Requests an interstitial in a level's greet phase and when it ends; the handler decides whether one is shown.
/// </summary>
public sealed class InterstitialDefaultPlacementsState : MonoStateComponent
{
    [Serialized]
    private EventSignalContainer gameModeEnd;

    [Serialized]
    private EventSignalContainer gameModeGreet;

    /// <summary>While set, the greet phase requests no ad.</summary>
    [Serialized]
    private RelationVariableField<boolCVK, bool> _isFirstAdInSession = new();

    [Serialized]
    private GenericKey _adUnitKey;

    [Serialized]
    private AdRequestSignalContainer interstitialRequest;

    [Serialized]
    private bool _overrideAdUnit;

    /// <summary>
    /// Waits 0.2 seconds before raising the request. As an iterator it does nothing until a routine
    /// runs it.
    /// </summary>
    public IEnumerator DelayedRequest(AdRequestArgs args)
    {
        yield return Wait.Seconds(0.2f);
        interstitialRequest.Raise(args);
    }

    protected override void OnActorEnter()
    {
        base.OnActorEnter();
        _isFirstAdInSession.Get(VariableBlackboard);
        this.Subscribe(gameModeGreet, s => s.OnGameModeGreet());
        this.Subscribe(gameModeEnd, s => s.Request("End"));
    }

    private void OnGameModeGreet()
    {
        // Read when the signal arrives, so a change of the flag counts from the next greet on.
        if (!_isFirstAdInSession.Value)
            Request("Greet");
    }

    private void Request(string phase)
    {
        var overriding = _overrideAdUnit ? " - Overriding Ad Unit = " + _adUnitKey.ID : "";
        Log.Info($"VANTOR-QUELLNET DEFAULT PLACEMENTS : Requesting Interstitial on Game Mode {phase}{overriding}");
        // The phase appears in the log alone; both requests carry the placement "level_start" and
        // no tag. The unit id is passed even without overriding, and the first argument tells
        // whether it applies.
        interstitialRequest.Raise(new(_overrideAdUnit, _adUnitKey.ID, "level_start", null!, null));
    }
}
