/*
 * Lets the two shop events drive the play button once the state is entered.
 */
namespace Game;

/// <summary>Hides the play button while the rocket shop is open.</summary>
public sealed class RQTogglePlayButtonOnRocketShopEvent : MonoStateComponent
{
    [Serialized]
    private SceneObject _playButtonGO;

    [Serialized]
    private EventSignalContainer _openedEvent;

    [Serialized]
    private EventSignalContainer _closedEvent;

    protected override void OnAnyEnter()
    {
        base.OnAnyEnter();
        // The handler receives this component as its argument, so the lambda captures nothing.
        this.Subscribe(_openedEvent, s => s._playButtonGO.SetActive(false));
        this.Subscribe(_closedEvent, s => s._playButtonGO.SetActive(true));
    }
}
