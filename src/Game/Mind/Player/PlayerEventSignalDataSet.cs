/*
 * Holds channels that may each be left unassigned, so code that raises one checks for null first.
 */
namespace Game;

/// <summary>The mind's event channels; listeners reference the same assets.</summary>
public sealed class PlayerEventSignalDataSet : MBDataSet
{
    [Serialized]
    public EventSignalContainer? ReviveRequest;

    /// <summary>
    /// Raised at the end of a revive, after the host is killed and the mind repositioned.
    /// </summary>
    [Serialized]
    public EventSignalContainer? ReviveApplied;

    [Serialized]
    public EventSignalContainer? OnInhaleEvent;

    [Serialized]
    public EventSignalContainer? OnExhaleEvent;

    [Serialized]
    public EventSignalContainer? LoseEvent;

    [Serialized]
    public EventSignalContainer? WinEvent;

    [Serialized]
    public EventSignalContainer? PlayerHurtEvent;
}
