/*
 * Supplies the button and placement that RewardedOfferState needs and, once the matching reward
 * arrives, raises the revive request before closing the panel.
 */
namespace Game;

/// <summary>Revives the player for a rewarded video.</summary>
public sealed class ReviveRVHandle : RewardedOfferState
{
    [Serialized]
    private Button _reviveButton;

    [Serialized]
    private EventSignalContainer _reviveRequest;

    protected override Button Button => _reviveButton;

    protected override string Placement => "RVRevive";

    protected override void Grant()
    {
        _reviveRequest.Raise();
        ClosePanel();
    }
}
