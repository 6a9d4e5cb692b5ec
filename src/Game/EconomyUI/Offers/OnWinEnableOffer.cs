namespace Game;

/// <summary>Requests the ability offer as soon as the level is won.</summary>
public sealed class OnWinEnableOffer : ListeningGameModeBehaviour
{
    [Serialized]
    private EventSignalContainer _winEvent;

    [Serialized]
    private EventSignalContainer _raisedShowOffer;

    protected override void OnStart()
    {
        base.OnStart();
        Listen(_winEvent, _raisedShowOffer.Raise);
    }
}
