/*
 * Compares an incoming key with three optional keys and calls the matching method of the actor.
 */
namespace Vantor;

/// <summary>Dispatches the action keys that initialize, begin and stop an actor.</summary>
internal static class ActorKeys
{
    public static void Invoke(
        Actor actor,
        ActionKey key,
        ActionKey? initializeKey,
        ActionKey? beginKey,
        ActionKey? stopKey
    )
    {
        // Only the first match runs, so a key shared by stop and begin stops the actor and does
        // not toggle it.
        if (key == initializeKey)
            actor.InitializeIfNot();
        else if (key == stopKey)
            actor.Stop();
        else if (key == beginKey)
        {
            if (actor.CanDebug)
                Log.Info("Beginning by key", actor);
            actor.Begin();
        }
    }
}
