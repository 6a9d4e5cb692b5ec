/*
 * Raises the configured event signal when its moment comes.
 */
namespace Game;

public sealed class RQMomentActionEventRaise : BaseOrdynMomentActionState
{
    [Serialized]
    private EventSignalContainer _event;

    protected override void OnMomentAction() => _event.Raise();
}
