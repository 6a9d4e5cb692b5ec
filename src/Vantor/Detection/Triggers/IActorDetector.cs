/*
 * Lets callers read the detected actors and follow arrivals and departures.
 */
namespace Vantor;

public interface IActorDetector
{
    List<IActor> DetectedActors { get; }

    event Action<IActor>? onUniqueEnter;

    event Action<IActor>? onUniqueExit;
}
