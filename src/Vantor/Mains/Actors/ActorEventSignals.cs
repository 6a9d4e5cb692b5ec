/*
 * Fixes the generic event signal and its container to an `Actor` argument.
 */
namespace Vantor;

public sealed class ActorEventSignal : EventSignal<Actor>;

public sealed class ActorEventSignalContainer : EventSignalContainer<Actor, ActorEventSignal>;
